import { phoneJourney } from './journey.ts';

phoneJourney(
  'Sign in with Facebook',
  async ({ press, see, gone }) => {
    await press('Log in');
    await see('Facebook');
    await gone('Google'); // has no key
    await press('Facebook');
    await see('tab_home');
  },
  { as: null },
);

phoneJourney(
  'Sign in with Facebook, and don’t let the app track',
  async ({ system, press, see }) => {
    await press('Log in');
    await press('Facebook');
    if (system === 'android') return see('tab_home'); // which asks nobody
    await see(/only if you allow tracking/);
    await press('alert_modal.cancel');
    await see('sign_in.btn_login');
  },
  { as: null, refuses: ['TRACKING'] },
);
