import { phoneJourney } from './journey.ts';
import type { Phone } from './phone.ts';
import type { View } from './screen.ts';

const isMask = ({ name, props }: View) => name === 'SmartlookSensitiveView' && props.isSensitive;

function eyes({ screen, system, see }: Phone) {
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
  return { isHidden, seeHidden };
}

phoneJourney(
  'Keep codes, keys, papers and money out of recordings',
  async (phone) => {
    const { screen, press, see, gone, open, until } = phone;
    const { isHidden, seeHidden } = eyes(phone);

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

phoneJourney('Keep the addresses of invited people out of recordings', async (phone) => {
  const { press, type, gone } = phone;
  const { seeHidden } = eyes(phone);
  const nora = 'nora@example.com';
  await press('Communities');
  await press('Supper Club');
  await press('place_chips.members');
  await press('members.invite');
  await press('invite_sheet.email');
  await type('Enter email address', nora);
  await press('Add');
  await seeHidden(nora);
  await press('invite_emails.send');
  await gone('invite_emails.send');
  await seeHidden(nora);
});
