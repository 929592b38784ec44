import type { ContentActor } from '../../api/contentTypes';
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
    'login-with-recovery-key': { isReplaceLinkNFTsUser?: boolean; isForPayment?: boolean } | undefined;
    'scan-qr-code': { isSendToken?: boolean } | undefined;
    'forgot-wallet-password': undefined;
    'reset-wallet-password': undefined;
    'donate-with-message': { actor?: ContentActor; contentId: string };
    'confirm-transaction-donate': undefined;
    'result-transaction-donate': { isSuccess?: boolean } | undefined;
    'lucky-wheel-webview': undefined;
  }
}

/** The member's wallet: tokens and names that are owned. */
export const walletScreens = {
  'activate-wallet': () => import('./activate/ActivateWallet').then((file) => file.ActivateWallet),
  'result-activate-wallet': () =>
    import('./activate/ResultActivateWallet').then((file) => file.ResultActivateWallet),
  'login-with-recovery-key': () =>
    import('./security/LoginWithRecoveryKey').then((file) => file.LoginWithRecoveryKey),
  'forgot-wallet-password': () =>
    import('./security/ForgotWalletPassword').then((file) => file.ForgotWalletPassword),
  'reset-wallet-password': () =>
    import('./security/ResetWalletPassword').then((file) => file.ResetWalletPassword),
  'wallet-settings': () => import('./security/WalletMenu').then((file) => file.WalletSettings),
  security: () => import('./security/WalletMenu').then((file) => file.Security),
  'change-wallet-password': () =>
    import('./security/ChangeWalletPassword').then((file) => file.ChangeWalletPassword),
  'reveal-recovery-key': () => import('./security/RevealRecoveryKey').then((file) => file.RevealRecoveryKey),
  'wallet-portfolio': () => import('./portfolio/WalletPortfolio').then((file) => file.WalletPortfolio),
  'send-token': () => import('./send/SendToken').then((file) => file.SendToken),
  'confirm-transaction': () => import('./send/ConfirmTransaction').then((file) => file.ConfirmTransaction),
  'result-transaction': () => import('./send/ResultTransaction').then((file) => file.ResultTransaction),
  'receive-token': () => import('./receive/ReceiveToken').then((file) => file.ReceiveToken),
  claim: () => import('./claim/Claim').then((file) => file.Claim),
  'scan-qr-code': () => import('./scan/ScanQRCode').then((file) => file.ScanQRCode),
  'lucky-wheel-webview': () => import('./wheel/LuckyWheelWebview').then((file) => file.LuckyWheelWebview),
} satisfies Screens;
