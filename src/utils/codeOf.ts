/** The code by which a service refused; nothing for failures of other kinds. */
export const codeOf = (failure: unknown) => (failure as { code?: string | number } | undefined | null)?.code;
