/** The page itself holds the launch screen, so that it shows before any script has come. */
export const splash = {
  keep: () => {},
  hide: () => {
    const screen = globalThis.document?.getElementById('splash');
    if (screen) {
      screen.classList.add('leaving');
      setTimeout(() => screen.remove(), 150);
    }
    return Promise.resolve();
  },
};
