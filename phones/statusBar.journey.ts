import { phoneJourney, signIn } from './journey.ts';

phoneJourney(
  'Read the clock on every ground',
  async ({ see, open, press, screen, until, ...phone }) => {
    /** The system asks the screens for it, the innermost one first. */
    const clockIs = (style: string) => {
      const styles = () =>
        [...screen.shown()].map(({ name, props }) => name === 'RNSScreen' && props.statusBarStyle);
      return until(() => styles().findLast(Boolean) === style, `The clock is not ${style}.`);
    };
    await see('Log in');
    await clockIs('light');
    await signIn({ ...phone, see, open, press, screen, until }, 'lan@example.com');
    await clockIs('dark');
    await press('tab_menus');
    await press('menu.verify');
    await press('ekyc.start');
    await press('ekyc.next');
    await see('ekyc.capture');
    await clockIs('light');
    await press('ekyc.capture.close');
    await clockIs('dark');
    await open('lucky-wheel-webview');
    await clockIs('light');
  },
  { as: null },
);
