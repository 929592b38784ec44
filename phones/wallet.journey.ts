import { phoneJourney } from './journey.ts';

phoneJourney('Activate a wallet', async ({ press, type, see, back, open, hold }) => {
  await press('tab_menus');
  await press('menu.wallet.activate');
  await press('activate_wallet.start');
  await type('wallet.newPassword', 'Secret-1');
  await press('activate_wallet.terms');
  await press('activate_wallet.next');
  await type('wallet.confirmPassword', 'Secret-1');
  // One step back, with all that was typed.
  await back();
  await see('wallet.newPassword');
  await press('activate_wallet.next');
  await press('activate_wallet.next');
  await see('activate_wallet.recovery_key');
  await press('activate_wallet.download');
  await see(/^recoverykey.* downloaded$/);
  await press('activate_wallet.secured');
  await press('activate_wallet.confirm');
  await see('activate_wallet.claim');

  await open('reveal-recovery-key');
  await type('form_confirm_transaction.password', 'Secret-1');
  await press('reveal_recovery_key.next');
  await hold('reveal_recovery_key.hold');
  await see('reveal_recovery_key.key');
});
