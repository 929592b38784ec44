import { phoneJourney } from './journey.ts';

phoneJourney(
  'Redeem the vouchers of a week',
  async ({ press, type, see }) => {
    await press('tab_menus');
    await see('TVM'); // the wallet is there
    await press('menu.wallet');
    await press('portfolio.redemption');
    await press('Redeem', await see('redemption.main'));
    await type('form_confirm_transaction.password', 'Wallet-1');
    await press('Redeem', await see('redemption.confirm_week'));
    await see("You've redeemed successfully!");
  },
  { as: 'uma@example.com', hasWalletOf: 'uma.castell' },
);

phoneJourney(
  'Ask for a wallet outside the app',
  async ({ press, see }) => {
    await press('tab_menus');
    await see('TVM'); // the wallet is there
    await press('menu.wallet');
    await press('portfolio.redemption');
    await press('Connect with MetaMask');
    await see('connect_metamask_guide'); // its kit has started
  },
  { as: 'grace@example.com', hasWalletOf: 'grace.okafor' },
);
