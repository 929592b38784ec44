import type { Screens } from '../../navigation/routeParams';

declare module '../../navigation/routeParams' {
  interface RouteParams {
    'activate-wallet': { isFromLuckyWheelWebview?: boolean } | undefined;
    'result-activate-wallet': undefined;
    'wallet-portfolio': undefined;
    'send-token': undefined;
    'confirm-transaction': undefined;
    'result-transaction': { isSuccess?: boolean } | undefined;
    'wallet-settings': undefined;
    security: undefined;
    'change-wallet-password': undefined;
    'reveal-recovery-key': undefined;
    'receive-token': undefined;
    claim: undefined;
    'all-nfts': { type: string; entity: string };
    'nft-detail': { type: string; entity: string; hash: string };
    'login-with-recovery-key': { isReplaceLinkNFTsUser?: boolean } | undefined;
    'send-nft': { hash: string; type: string; entity: string };
    'confirm-transaction-nft': { hash: string; type: string; entity: string };
    'result-transaction-nft': { hash: string; isSuccess?: boolean };
    'scan-qr-code': { isSendToken?: boolean } | undefined;
    'forgot-wallet-password': undefined;
    'reset-wallet-password': undefined;
    'donate-with-message': { actor?: object; contentId: string };
    'confirm-transaction-donate': undefined;
    'result-transaction-donate': { isSuccess?: boolean } | undefined;
    'lucky-wheel-webview': undefined;
  }
}

/** The member's wallet: tokens and names that are owned. */
export const walletScreens = {} satisfies Screens;
