import { setStringAsync } from 'expo-clipboard';

/** Nobody waits for it, and a clipboard that refuses is no reason to fail. */
export const copyText = (text: string) => void setStringAsync(text).catch(() => undefined);
