import type { saveTextFile as save } from './textFile';

/** The browser finds a free name itself. */
export const saveTextFile: typeof save = (text, name) => {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(new Blob([text], { type: 'text/plain' }));
  link.download = name;
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000); // the browser may still read it
  return Promise.resolve(name);
};
