import { Image } from 'expo-image';

/** Fetches pictures into the device's cache before they are drawn. */
export const prefetchImages = (addresses: string[]) => void Image.prefetch(addresses).catch(() => undefined);
