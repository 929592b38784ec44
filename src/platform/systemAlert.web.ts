export const systemAlert = (text: string) => globalThis.alert(text);
