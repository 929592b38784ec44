import Bowser from 'bowser';

/** What a client has said of itself. An unknown browser or system has no name. */
export function convertName(getUA = '') {
  if (!getUA) return { browserName: '', osName: '', getUA };
  const { browser, os } = Bowser.parse(getUA);
  return { browserName: browser.name ?? '', osName: os.name ?? '', getUA };
}
