import type { Screens } from '../../navigation/routeParams';
import type { NFTKind } from '../../store/wallet/nftsStore';
import type { SwapPairItem } from '../../store/wallet/swapRecords';

declare module '../../navigation/routeParams' {
  interface RouteParams {
    'swap-token-main': undefined;
    'swap-token-review': undefined;
    'swap-token-result': { isSuccess?: boolean; data?: SwapPairItem[] } | undefined;
    'swap-token-settings': undefined;
    'redeem-token-welcome': undefined;
    'redeem-token-select-wallets': undefined;
    'redeem-token-fill-wallet': undefined;
    'redeem-token-preview-info': undefined;
    'redeem-token-main': undefined;
    'connect-metamask': undefined;
    'confirm-redeem-info': { isProcessingConfirm?: boolean } | undefined;
    'confirm-redeem-token': undefined;
    'all-nfts': Partial<NFTKind> | undefined;
    'nft-detail': NFTKind & { hash: string };
    'send-nft': NFTKind & { hash: string };
    'confirm-transaction-nft': NFTKind & { hash: string };
    'result-transaction-nft': { hash: string; isSuccess?: boolean };
  }
}

/** Tokens for other tokens and for authors, and the names that members own. */
export const exchangeScreens = {
  'swap-token-main': () => import('./swap/SwapTokenMain').then((file) => file.SwapTokenMain),
  'swap-token-review': () => import('./swap/SwapTokenReview').then((file) => file.SwapTokenReview),
  'swap-token-result': () => import('./swap/SwapTokenResult').then((file) => file.SwapTokenResult),
  'swap-token-settings': () => import('./swap/SwapTokenSettings').then((file) => file.SwapTokenSettings),
  'redeem-token-welcome': () =>
    import('./redemption/RedeemTokenWelcome').then((file) => file.RedeemTokenWelcome),
  'redeem-token-select-wallets': () =>
    import('./redemption/RedeemTokenSelectWallets').then((file) => file.RedeemTokenSelectWallets),
  'redeem-token-fill-wallet': () =>
    import('./redemption/RedeemTokenFillWallet').then((file) => file.RedeemTokenFillWallet),
  'redeem-token-preview-info': () =>
    import('./redemption/RedeemTokenPreviewInfo').then((file) => file.RedeemTokenPreviewInfo),
  'redeem-token-main': () => import('./redemption/RedeemTokenMain').then((file) => file.RedeemTokenMain),
  'connect-metamask': () => import('./externalWallets/ConnectMetamask').then((file) => file.ConnectMetamask),
  'confirm-redeem-info': () =>
    import('./redemption/ConfirmRedeemInfo').then((file) => file.ConfirmRedeemInfo),
  'confirm-redeem-token': () =>
    import('./redemption/ConfirmRedeemToken').then((file) => file.ConfirmRedeemToken),
  'all-nfts': () => import('./nft/AllNFTs').then((file) => file.AllNFTs),
  'nft-detail': () => import('./nft/NFTDetail').then((file) => file.NFTDetail),
  'send-nft': () => import('./nft/SendNFT').then((file) => file.SendNFT),
  'confirm-transaction-nft': () =>
    import('./nft/ConfirmTransactionNFT').then((file) => file.ConfirmTransactionNFT),
  'result-transaction-nft': () =>
    import('./nft/ResultTransactionNFT').then((file) => file.ResultTransactionNFT),
  'donate-with-message': () => import('./donation/DonateWithMessage').then((file) => file.DonateWithMessage),
  'confirm-transaction-donate': () =>
    import('./donation/ConfirmTransactionDonate').then((file) => file.ConfirmTransactionDonate),
  'result-transaction-donate': () =>
    import('./donation/ResultTransactionDonate').then((file) => file.ResultTransactionDonate),
} satisfies Screens;
