import { createStore, putInto, resetStore, type Set } from '../../../store/createStore';
import { latestRequest } from '../../../store/latestRequest';
import { ofMember } from '../../../store/ofMember';
import { WALLET_STEP, type WalletStep } from '../../../store/wallet/walletConstants';
import { showWalletFailure } from '../../../store/wallet/walletFailure';
import { getSigner } from '../../../store/wallet/walletSession';

const initialState = {
  currentStep: WALLET_STEP.WALLET_INTRO as WalletStep,
  checkTerms: false,
  /** The member says that the recovery key is in a safe place. */
  checkSecuredRKey: false,
  recoveryKey: '',
};

interface ActivateWalletStore {
  currentStep: WalletStep;
  checkTerms: boolean;
  checkSecuredRKey: boolean;
  recoveryKey: string;
  actions: {
    updateStep: (step: WalletStep) => void;
    updateCheckTerms: (isChecked: boolean) => void;
    updateCheckSecuredRKey: (isChecked: boolean) => void;
    /** Makes another recovery key. */
    getRecoveryKey: () => Promise<void>;
  };
  reset: () => void;
}

const activateWalletStore = (set: Set<ActivateWalletStore>): ActivateWalletStore => {
  const put = putInto(set);
  const requests = latestRequest();
  return {
    ...initialState,
    actions: {
      updateStep: (currentStep) => put({ currentStep }),
      updateCheckTerms: (checkTerms) => put({ checkTerms }),
      updateCheckSecuredRKey: (checkSecuredRKey) => put({ checkSecuredRKey }),
      getRecoveryKey: () =>
        requests.send({
          ask: getSigner,
          take: (signer) => put({ recoveryKey: signer.generateRecoveryCode() }),
          fail: showWalletFailure, // its code could not be fetched
        }),
    },
    reset: () => {
      requests.drop();
      resetStore(initialState, set);
    },
  };
};

/** The steps towards a wallet, while their screen is open. */
export const useActivateWalletStore = ofMember('activateWalletStore', createStore(activateWalletStore));
