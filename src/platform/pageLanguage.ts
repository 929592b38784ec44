/** Only a browser has to be told in which language its page is. */
export const setPageLanguage = (_: string) => {};
