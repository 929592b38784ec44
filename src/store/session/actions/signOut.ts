import { authApi } from '../../../api/authApi';
import { makeRemovePushTokenRequest } from '../../../api/pushToken';
import { ResponseCode } from '../../../config/responseCode';
import { ToastType } from '../../../config/toastType';
import { rootNavigation } from '../../../navigation/navigation';
import { codeOf } from '../../../utils/codeOf';
import { MixPanelManager } from '../../../utils/tracking/mixPanelManager';
import { useAppStore } from '../../appStore';
import { showToastError, useModalStore } from '../../modalStore';
import { resetAllStores } from '../../ofMember';
import { rootSwitch, useAuthController } from '../authController';
import { sessionPorts } from '../ports';
import { clearSharedStorage } from '../sharedStorage';

const guarded = async (step: () => unknown) => {
  try {
    await step();
  } catch {
    // the other steps matter more
  }
};

/** Refusals that say that the session had ended before, as when its account or device was taken off. */
const ended: unknown[] = [ResponseCode.Auth.SESSION_TIME_OUT, ResponseCode.Auth.TOKEN_EXPIRED];
async function endSession(refreshToken: string) {
  try {
    await authApi.postSignOut(refreshToken);
  } catch (failure) {
    if (!ended.includes(codeOf(failure))) throw failure;
  }
}

/** Ends the session on this device, whatever the service says to it. */
export async function signOut() {
  const { authUser, signingOut, actions, reset } = useAuthController.getState();
  if (signingOut) return;
  actions.setSigningOut(true); // before the first wait: several refusals may ask for it at once
  const { setLoadingModal, clearToast } = useModalStore.getState().actions;
  // What went wrong in this session says nothing to whoever signs in next.
  if (useModalStore.getState().toast?.type === ToastType.ERROR) clearToast();
  const appActions = useAppStore.getState().actions;
  let pushEnded = Promise.resolve(false);
  try {
    await appActions.initDefaultLanguage();
    setLoadingModal(true);
    // First of all: the logout ends the token that shows whose device this is.
    pushEnded = makeRemovePushTokenRequest().then(
      () => true,
      () => false,
    );
    if (authUser?.session.refreshToken) await endSession(authUser.session.refreshToken);
    await clearSharedStorage();
    await sessionPorts.deletePushToken();
  } catch (failure) {
    showToastError(failure);
  }
  // Nothing of this member stays, also when the service could not be reached.
  await guarded(sessionPorts.lockWallet);
  await guarded(MixPanelManager.resetUser);
  resetAllStores();
  reset();
  void guarded(async () => {
    // The service also takes it from nobody. Whoever signed in meanwhile wants pushes here.
    if (!(await pushEnded) && !useAuthController.getState().authUser) await makeRemovePushTokenRequest();
  });
  setLoadingModal(false);
  rootNavigation.replace(rootSwitch.authStack);
}
