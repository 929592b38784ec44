/** The first run of letters that could be a scheme and has a colon behind it, wherever it stands. */
export const getScheme = (url: string) => /([a-z0-9+.-]+):/i.exec(url)?.[1];

export const removeProtocol = (url = '') => url.replace(/(^\w+:|^)\/\//, '');

/** The scheme in small letters; the rest as it was written. */
export function normalizeProtocol(url: string) {
  const colon = url.indexOf(':');
  return colon < 0 ? url : url.slice(0, colon).toLowerCase() + url.slice(colon);
}

const imageTypes = ['jpg', 'gif', 'bmp', 'png', 'jpeg', 'tiff', 'tif'];
export const isImageLink = (url: string) =>
  new RegExp(`[.=](${imageTypes.join('|')})$`).test(url.split('?')[0] ?? '');

export const isValidUrl = (url = '') => /^https?:\/\//i.test(url);

export const stripTrailingSlashes = (url = '') => url.replaceAll(' ', '').replace(/^\/+|\/+$/g, '');

/** A link that begins with its host, maybe with a port, opens in the web. */
export const withScheme = (url: string) => (/^([a-z][a-z\d+-]*:|\/)/i.test(url) ? url : `http://${url}`);
