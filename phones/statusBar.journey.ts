import { phoneJourney, signIn } from './journey.ts';

phoneJourney(
  'Read the clock on every ground',
  async ({ see, open, screen, until, ...phone }) => {
    /** The system asks the screens for it, the innermost one first. */
    const clockIs = (style: string) => {
      const styles = () =>
        [...screen.shown()].map(({ name, props }) => name === 'RNSScreen' && props.statusBarStyle);
      return until(() => styles().findLast(Boolean) === style, `The clock is not ${style}.`);
    };
    await see('Log in');
    await clockIs('light');
    await signIn({ ...phone, see, open, screen, until }, 'ann@example.com');
    await clockIs('dark');
    await open('lucky-wheel-webview');
    await clockIs('light');
  },
  { as: null },
);
