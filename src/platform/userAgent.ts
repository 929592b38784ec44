import Bowser from 'bowser';

/** The browser and system that a user agent names. Unknown ones have no name. */
export function convertName(getUA = '') {
  if (!getUA) return { browserName: '', osName: '', getUA };
  const { browser, os } = Bowser.parse(getUA);
  return { browserName: browser.name ?? '', osName: os.name ?? '', getUA };
}
