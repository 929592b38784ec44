import { phoneJourney } from './journey.ts';
import type { View } from './screen.ts';

const isMask = ({ name, props }: View) => name === 'SmartlookSensitiveView' && props.isSensitive;

phoneJourney(
  'Keep codes, keys, papers and money out of recordings',
  async ({ screen, system, press, see, gone, open, until }) => {
    /** Android masks what a mask holds, and iOS what lies below it. */
    const isHidden = (view: View) =>
      [...screen.all()].some(
        (above) =>
          (system === 'ios' ? above.children.some(isMask) : isMask(above)) &&
          [...screen.all(above.children)].some(({ tag }) => tag === view.tag),
      );
    const seeHidden = async (name: string | RegExp, within?: View) => {
      if (!isHidden(await see(name, within))) throw new Error(`A recording shows ${name}.`);
    };

    await press('tab_menus');
    await seeHidden(/\d/, await see('menu.wallet')); // what is in it
    await press('menu.wallet');
    await seeHidden(/^portfolio\.token/);
    await press('header.back');

    await press('menu.settings');
    await press('menu.settings.security');
    await press('security.two_factor');
    await press('two_factor.DEDICATED_APP.enable');
    await seeHidden('two_factor.key');
    await press('two_factor.next');
    await seeHidden('forgot_password.input_code');
    await press('bottom_sheet.handle');
    await gone('forgot_password.input_code');

    await open('verify-profile');
    await press('ekyc.start');
    await press('ekyc.next');
    const findCamera = () => screen.all().find(({ name }) => name.includes('ExpoCamera'));
    if (!isHidden(await until(findCamera, 'There is no camera.'))) throw new Error('A recording shows it.');
  },
  { as: 'grace@example.com', hasWalletOf: 'grace.okafor' },
);
