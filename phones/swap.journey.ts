import { phoneJourney } from './journey.ts';

phoneJourney(
  'Swap tokens',
  async ({ backend, press, type, see }) => {
    await backend.chain.open();
    await press('tab_menus');
    await press('menu.wallet');
    await press('portfolio.swap');
    await press('swap.sell');
    await press('swap.key.1');
    await press('swap.key.0');
    await press('swap.fee');
    await see('Receive at least');
    await press('Close');
    await press('swap.submit');
    await type('form_confirm_transaction.password', 'Wallet-1');
    await press('swap.confirm');
    await see('Swap submitted!');
    await press('swap.go_to_wallet');
    await see('portfolio.swap');
  },
  { as: 'grace@example.com', hasWalletOf: 'grace.okafor' },
);
