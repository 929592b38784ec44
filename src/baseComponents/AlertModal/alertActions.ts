import { useModalStore } from '../../store/modalStore';

const hide = () => useModalStore.getState().actions.hideAlert();

export function dismissAlert() {
  useModalStore.getState().alert.onDismiss?.();
  hide();
}

export function cancelAlert() {
  const { onCancel } = useModalStore.getState().alert;
  if (!onCancel) return dismissAlert();
  onCancel();
  hide();
}

/** What follows the first generation's alert may raise another one at once. */
export function hideThenConfirm() {
  const { onConfirm } = useModalStore.getState().alert;
  hide();
  onConfirm?.();
}

/** An alert that the second generation's callback raises is cleared with its own: it has to wait a turn. */
export function confirmThenHide() {
  useModalStore.getState().alert.onConfirm?.();
  hide();
}
