import { ResponseCode } from '../config/responseCode';
import { ToastType } from '../config/toastType';
import { createStore, type Get, putInto, resetStore, type Set } from './createStore';
import type {
  AlertOptions,
  BottomListOptions,
  ModalOptions,
  ReactionDetailSheet,
  ReactionSheet,
  ToastOptions,
} from './modalTypes';
import { whenMemberGoes } from './ofMember';

type Timer = ReturnType<typeof setTimeout>;

const toastDuration = 5000;

const initialAlert: AlertOptions & { visible: boolean } = {
  visible: false,
  isDismissible: true,
  title: '',
  content: '',
  cancelBtn: false,
  cancelLabel: '',
  confirmLabel: '',
  style: {},
  children: undefined,
  onConfirm: () => {},
  onCancel: () => {},
  useV45: false,
};

const initialState = {
  toast: undefined as (ToastOptions & { timeout: Timer }) | undefined,
  modal: undefined as ModalOptions | undefined,
  alertNewFeature: undefined as { visible: boolean } | undefined,
  bottomList: undefined as BottomListOptions | undefined,
  reactionBottomSheet: undefined as ReactionSheet | undefined,
  reactionDetailBottomSheet: undefined as ReactionDetailSheet | undefined,
  loadingModal: false,
  alert: initialAlert,
  updateRequiredAlert: { visible: false },
};

type State = typeof initialState;
export interface ModalStore extends State {
  actions: ReturnType<typeof modalActions>;
  reset: () => void;
}

const modalActions = (set: Set<State>, get: Get<State>) => {
  const put = putInto(set);
  const clearToast = () => {
    clearTimeout(get().toast?.timeout);
    put({ toast: undefined }, 'setClearToast');
  };
  return {
    showToast: (options: ToastOptions) => {
      clearTimeout(get().toast?.timeout);
      const timeout = setTimeout(clearToast, options.duration || toastDuration);
      put({ toast: { ...options, timeout } }, 'setShowToast');
    },
    clearToast,
    /** The labels and looks of an alert that is still up stay, unless these options replace them; its handlers go. */
    showAlert: (options: AlertOptions) => {
      if (get().alert.isFinal) return;
      const { onConfirm, onCancel } = initialAlert;
      const handlers = { onConfirm, onCancel, onDismiss: undefined };
      put({ alert: { ...get().alert, ...handlers, ...options, visible: true } }, 'setShowAlert');
    },
    hideAlert: () => {
      if (!get().alert.isFinal) put({ alert: initialAlert }, 'setHideAlert');
    },
    showModal: (modal: ModalOptions) => put({ modal }, 'setShowModal'),
    hideModal: () => put({ modal: undefined }, 'setHideModal'),
    showAlertNewFeature: () => put({ alertNewFeature: { visible: true } }, 'setShowAlertNewFeature'),
    hideAlertNewFeature: () => put({ alertNewFeature: undefined }, 'setHideAlertNewFeature'),
    showBottomList: (options: BottomListOptions) =>
      put({ bottomList: { ...options, isOpen: true } }, 'setShowBottomList'),
    hideBottomList: () => put({ bottomList: undefined }, 'setHideBottomList'),
    setShowReactionBottomSheet: (reactionBottomSheet?: ReactionSheet) =>
      put({ reactionBottomSheet }, 'setShowReactionBottomSheet'),
    showReactionDetailBottomSheet: (sheet: ReactionDetailSheet) =>
      put({ reactionDetailBottomSheet: { ...sheet, isOpen: true } }, 'setShowReactionDetailBottomSheet'),
    clearReactionDetailBottomSheet: () =>
      put({ reactionDetailBottomSheet: undefined }, 'setClearReactionDetailBottomSheet'),
    /**
     * Everything that features have raised for this member. A toast goes by itself, unless it offers something or names
     * the member's profile.
     */
    lowerAll: () => {
      const { toast, updateRequiredAlert, ...ofMember } = initialState;
      const { alert, toast: shown } = get();
      if (shown?.onButtonPress ?? shown?.profileParams) clearToast();
      put({ ...ofMember, ...(alert.isFinal && { alert }) }, 'lowerAll');
    },
    /**
     * What lies over a screen is about that one: who follows a link would take it for the next. Only questions that do
     * something when they are closed wait for their answer, and so does what an alert has to tell.
     */
    makeWay: () => {
      const { bottomList, reactionBottomSheet, reactionDetailBottomSheet } = initialState;
      const { modal, alert } = get();
      const kept = modal?.closeOutSide === false ? modal : undefined;
      put({ modal: kept, bottomList, reactionBottomSheet, reactionDetailBottomSheet }, 'makeWay');
      if (alert.cancelBtn && alert.onConfirm && !alert.onDismiss) put({ alert: initialAlert }, 'makeWay');
    },
    setLoadingModal: (loadingModal: boolean) => put({ loadingModal }, 'setLoadingModal'),
    showUpdateRequiredAlert: () =>
      put({ updateRequiredAlert: { visible: true } }, 'setShowUpdateRequiredAlert'),
    hideUpdateRequiredAlert: () =>
      put({ updateRequiredAlert: { visible: false } }, 'setHideUpdateRequiredAlert'),
  };
};

const modalStore = (set: Set<ModalStore>, get: Get<ModalStore>): ModalStore => ({
  ...initialState,
  actions: modalActions(set as Set<State>, get),
  reset: () => resetStore(initialState, set),
});

/** What lies over every screen: toast, alert, modal, menu, reaction sheets and the loading state. */
export const useModalStore = createStore(modalStore);
whenMemberGoes('surfaces', () => useModalStore.getState().actions.lowerAll());

export const showAlert = (options: AlertOptions) => useModalStore.getState().actions.showAlert(options);
export const showToast = (options: ToastOptions) => useModalStore.getState().actions.showToast(options);

/** What the last attempt came to is old news once there is a new one. */
export function clearLastError() {
  const { toast, actions } = useModalStore.getState();
  if (toast?.type === ToastType.ERROR) actions.clearToast();
}

interface Failure {
  code?: unknown;
  meta?: { message?: string; errors?: { message?: string }[] };
  error?: { meta?: { message?: string } };
  hasLostSession?: boolean;
}

/** Shows what a rejected request says. One that got no answer, or ended with the session, says nothing. */
export function showToastError(failure: unknown, type: ToastType = ToastType.ERROR) {
  const { code, meta, error, hasLostSession } = (failure ?? {}) as Failure;
  if (code === ResponseCode.Common.SYSTEM_ISSUE || hasLostSession) return;
  const content =
    meta?.errors?.[0]?.message || meta?.message || error?.meta?.message || 'common:text_error_message';
  showToast({ content, type });
}
