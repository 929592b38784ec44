import { walletOf } from '../backend/chain/wallets.ts';
import type { Backend } from '../backend/server.ts';
import { walletPassword } from '../backend/world/people.ts';
import { qrCode } from './camera.ts';
import { phoneJourney } from './journey.ts';

async function addressOf({ state }: Backend, username: string) {
  const member = [...state.members.values()].find((one) => one.username === username)!;
  return (await walletOf(state, member))!.smartAccountAddress;
}

phoneJourney(
  'Pay by the picture of a code',
  async ({ press, type, see, gone, backend }) => {
    qrCode.text = await addressOf(backend, 'uma.castell');
    await press('tab_menus');
    await press('Your wallet');
    await press('portfolio.receive');
    await press('receive_token.download');
    await see('Downloaded!');
    await press('header.back');
    await press('portfolio.send');
    await press('form_recipient.scan');
    await press('scan_qr_code.upload');
    await gone('scan_qr_code');
    await type('input_token.amount', '100');
    await press('send_token.next');
    await see('form_recipient.member');
    await press('send_token.next');
    await type('form_confirm_transaction.password', walletPassword);
    await press('confirm_payment.confirm');
    await see('Transaction successful!');
    await press('payment_result.leave');
    await press('History');
    await see(/-100.00 TVM/);
  },
  { as: 'grace@example.com', hasWalletOf: 'grace.okafor' },
);

phoneJourney(
  'Pay to a typed address where the camera is refused',
  async ({ press, type, see, gone, backend }) => {
    await press('tab_menus');
    await press('Your wallet');
    await press('portfolio.send');
    await press('form_recipient.scan');
    await see('Camera access needed');
    await press('alert_modal.cancel');
    await gone('Camera access needed');
    await type('form_recipient', await addressOf(backend, 'uma.castell'));
    await type('input_token.amount', '100');
    await press('send_token.next');
    await see('form_recipient.member');
  },
  { as: 'grace@example.com', hasWalletOf: 'grace.okafor', refuses: ['CAMERA'] },
);
