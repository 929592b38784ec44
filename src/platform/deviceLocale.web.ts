export const getDeviceLocale = () => globalThis.navigator?.language ?? '';
