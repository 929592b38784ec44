import { Header } from '../../baseComponents/Header/Header';
import type { HeaderProps } from '../../baseComponents/Header/headerTypes';
import { useModalStore } from '../../store/modalStore';

/** The header of a modal that fills the screen. Its arrow closes it. */
export const ModalHeader = (props: HeaderProps) => (
  <Header disableInsetTop onPressBack={useModalStore.getState().actions.hideModal} {...props} />
);
