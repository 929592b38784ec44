import { View } from 'react-native';

import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { showToast, useModalStore } from '../../store/modalStore';

const { showModal, showBottomList, hideBottomList } = useModalStore.getState().actions;
const content = <TextComponentV45 className="p-large">Nguyễn Hoàng Phương Khánh Linh</TextComponentV45>;
const rows = ['post:post_menu_copy', 'common:share_content', 'common:btn_cancel', 'common:btn_close'].map(
  (title) => ({ title, leftIcon: 'iconCopy', onPress: hideBottomList }),
);

const raise: Record<string, () => void> = {
  'success toast': () => showToast({ content: 'toast:success', type: 'success' }),
  'plain toast': () => showToast({ content: 'common:text_error_message', buttonText: 'common:btn_cancel' }),
  'sheet modal': () => showModal({ isOpen: true, ContentComponent: content }),
  'full screen': () =>
    showModal({
      isOpen: true,
      isFullScreen: true,
      titleFullScreen: 'common:share_content',
      ContentComponent: content,
    }),
  'with a header': () =>
    showModal({
      isOpen: true,
      isFullScreen: true,
      headerFullScreenProps: { title: 'Header' },
      ContentComponent: content,
    }),
  'in the middle': () =>
    showModal({
      isOpen: true,
      useAppBottomSheet: false,
      animationType: 'fade',
      ContentComponent: <View style={tw('bg-colorBackgroundPrimary m-large rounded-lg')}>{content}</View>,
    }),
  'plain menu': () => showBottomList({ data: rows }),
  'menu of cards': () =>
    showBottomList({
      data: rows,
      isV45: true,
      isShowPartTwo: true,
      modalStyle: { backgroundColor: colorTokens.colorBackgroundSurface },
    }),
};

export const Raised = () => (
  <View style={tw('gap-small')}>
    {Object.entries(raise).map(([name, show]) => (
      <ButtonV45.Primary key={name} type="ghost" size="large" onPress={show}>
        {name}
      </ButtonV45.Primary>
    ))}
  </View>
);
