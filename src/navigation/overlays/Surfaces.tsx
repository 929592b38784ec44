import { AlertModal } from '../../baseComponents/AlertModal/AlertModal';
import { BottomList } from './BottomList';
import { CommonModal } from './CommonModal';
import { Toast } from './Toast';

/** What any feature may raise through the modal store. */
export const Surfaces = () => (
  <>
    <CommonModal />
    <BottomList />
    <AlertModal />
    <Toast />
  </>
);
