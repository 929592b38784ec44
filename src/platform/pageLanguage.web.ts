export function setPageLanguage(language: string) {
  document.documentElement.lang = language;
}
