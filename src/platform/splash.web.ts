/** The page itself holds the launch screen, so that it shows before any script has come. */
export const splash = {
  keep: () => {},
  hide: () => {
    const screen = globalThis.document?.getElementById('splash');
    if (screen) {
      screen.style.opacity = '0';
      setTimeout(() => screen.remove(), 200);
    }
    return Promise.resolve();
  },
};
