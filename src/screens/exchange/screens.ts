import type { Screens } from '../../navigation/routeParams';

declare module '../../navigation/routeParams' {
  interface RouteParams {
    'swap-token-main': undefined;
    'swap-token-review': undefined;
    'swap-token-result': { isSuccess?: boolean; data?: object };
    'swap-token-settings': undefined;
    'redeem-token-welcome': undefined;
    'redeem-token-select-wallets': undefined;
    'redeem-token-fill-wallet': undefined;
    'redeem-token-preview-info': undefined;
    'redeem-token-main': undefined;
    'connect-metamask': undefined;
    'confirm-redeem-info': { isProcessingConfirm?: boolean } | undefined;
    'confirm-redeem-token': undefined;
  }
}

/** Tokens for other tokens: swap and redemption. */
export const exchangeScreens = {} satisfies Screens;
