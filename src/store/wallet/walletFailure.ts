import { ToastType } from '../../config/toastType';
import { bundlerCodeOf, HighFeeError, WalletAPIError, WalletError } from '../../wallet-core/account/errors';
import { FetcherError, MissingDeviceShardError, SignerError } from '../../wallet-core/signer/errors';
import { showToast } from '../modalStore';

const general = 'common:text_error_message';
const needsRecovery = 'chain:wallet_recovery_key:login_with_recovery:description';

/** The answer of the wallet service that refused, if it was one. Some of its messages are known by heart. */
export const refusalOf = (failure: unknown) =>
  failure instanceof WalletAPIError ? failure.response : ({} as Partial<WalletAPIError['response']>);

/** A key of the texts, or a text. What a member is told: the words of the wallet or its service, but not those of a broken connection. */
export function walletFailureText(failure: unknown) {
  // Only the bundler's refusals say in their own message why.
  if (bundlerCodeOf(failure) !== undefined) return (failure as Error).message || general;
  if (failure instanceof WalletAPIError) return refusalOf(failure).message || general;
  if (failure instanceof MissingDeviceShardError) return needsRecovery;
  if (failure instanceof HighFeeError) return 'chain:text_high_fee';
  const isOwn = [WalletError, FetcherError, SignerError].some((kind) => failure instanceof kind);
  return (isOwn && (failure as Error).message) || general;
}

export function showWalletFailure(failure: unknown, content = walletFailureText(failure)) {
  if (failure instanceof WalletAPIError && failure.hasLostSession) return; // the member is told once for all
  showToast({ content, type: ToastType.ERROR });
}

export const idOf = (failure: unknown) =>
  failure instanceof SignerError || failure instanceof FetcherError ? failure.id : undefined;
