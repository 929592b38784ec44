/** Keeps a page from being zoomed. */
export const CUSTOM_META = `
  const meta = document.createElement('meta');
  meta.setAttribute('content', 'width=device-width, initial-scale=1, maximum-scale=0.99, user-scalable=0');
  meta.setAttribute('name', 'viewport');
  document.getElementsByTagName('head')[0].appendChild(meta);
`;

/** Pages that know no phones show their full form to it. */
export const USER_AGENT_DESKTOP =
  'Mozilla/5.0 (X11; U; Linux i686; en-US; rv:1.9.0.4) Gecko/20100101 Firefox/4.0';

/** The characters that could end a script, or a line of it, from within a text. */
const unsafe = /[<\u2028\u2029]/g;
const escaped = (character: string) => `\\u${character.charCodeAt(0).toString(16).padStart(4, '0')}`;

/** A script that hands a value to the page in which it runs, as a "message" event. */
export const getInjectableJSMessage = (message: unknown) =>
  `document.dispatchEvent(new MessageEvent('message', { data: ${(JSON.stringify(message) ?? 'null').replace(unsafe, escaped)} }));`;
