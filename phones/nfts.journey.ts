import { walletOf } from '../backend/chain/wallets.ts';
import { phoneJourney } from './journey.ts';

phoneJourney(
  'Send an NFT',
  async ({ backend, press, type, see }) => {
    const grace = [...backend.state.members.values()].find(({ username }) => username === 'grace.okafor')!;
    const wallet = await walletOf(backend.state, grace);
    await backend.chain.open();
    await press('tab_menus');
    await press('menu.wallet');
    await press('bNFTs');
    await press('nft_section.epnft.more');
    await press('paper.valley');
    await press('nft_detail.send');
    await type('form_recipient', wallet!.smartAccountAddress);
    await press('send_nft.next');
    await see('Grace Okafor');
    await press('send_nft.next');
    await type('form_confirm_transaction.password', 'Wallet-1');
    await press('confirm_payment.confirm');
    await see('Transaction successful!');
    await press('Go to My wallet');
    await see('portfolio.swap');
  },
  { as: 'uma@example.com', hasWalletOf: 'uma.castell' },
);
