export const copyText = (text: string) => void navigator.clipboard?.writeText(text).catch(() => undefined);
