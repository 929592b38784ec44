import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import type { TextKey } from '../../../locales/i18n';
import { STEPS_ID, UnlockState } from '../../../store/wallet/walletConstants';
import type { Voucher } from '../../../wallet-core/records';

export interface RedemptionStepRecord {
  id: (typeof STEPS_ID)[keyof typeof STEPS_ID];
  icon: string;
  labelStep: TextKey;
  detail: { isDone: boolean; isActive: boolean; needWalletUpdate?: boolean; viewDetailWallet?: boolean };
}

const confirmed: unknown[] = [UnlockState.CONFIRMED_WALLET, UnlockState.COMPLETED];

/** What lies before a member's first redemption, and how far it is done. */
export function prepareDataForSteps(
  isVerified?: boolean,
  state?: string,
  vouchers?: Voucher[],
): RedemptionStepRecord[] {
  const isKnown = Boolean(isVerified);
  const isRegistered = isKnown && Boolean(state);
  const hasConfirmed = isRegistered && confirmed.includes(state);
  return [
    {
      id: STEPS_ID.STEP_1,
      icon: 'iconUserId',
      labelStep: 'chain:token_swap:label_comple_ekyc',
      detail: { isDone: isKnown, isActive: !isKnown },
    },
    {
      id: STEPS_ID.STEP_2,
      icon: 'iconPen',
      labelStep: 'chain:token_swap:label_register_white_list',
      detail: { isDone: isRegistered, isActive: isKnown && !isRegistered },
    },
    {
      id: STEPS_ID.STEP_3,
      icon: 'iconWalletUnFilled',
      labelStep: 'chain:token_swap:label_confirm_swap_rate',
      detail: {
        isDone: hasConfirmed,
        isActive: isRegistered && !hasConfirmed,
        needWalletUpdate: isRegistered && state === UnlockState.UPDATING_WALLET && Boolean(vouchers?.length),
        viewDetailWallet: isRegistered && state === UnlockState.CONFIRMED_WALLET,
      },
    },
    {
      id: STEPS_ID.STEP_4,
      icon: 'iconRocket',
      labelStep: 'chain:token_swap:label_swap_weekly',
      detail: { isDone: isRegistered && state === UnlockState.COMPLETED, isActive: hasConfirmed },
    },
  ];
}

export const getTintColorIconStep = (isActive: boolean) =>
  isActive ? colorTokens.colorIconBlue : colorTokens.colorIconDisable;
