import { useModalStore } from './modalStore';

/** Returns how to close the modal that is open now, which tells whether it was still there: a late answer may find another. */
export function currentModal() {
  const { modal } = useModalStore.getState();
  return () => {
    const { modal: current, actions } = useModalStore.getState();
    if (!modal || current !== modal) return false;
    actions.hideModal();
    return true;
  };
}
