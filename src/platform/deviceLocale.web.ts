export const getDeviceLocale = () => globalThis.navigator?.language ?? '';

export const getDecimalSign = () =>
  new Intl.NumberFormat(getDeviceLocale() || undefined).format(0.5).includes(',') ? ',' : '.';
