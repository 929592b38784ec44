import { View } from 'react-native';

import { Button } from '../../baseComponents/Button/Button';
import { TextComponent } from '../../baseComponents/Text/TextComponent';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { showToast, useModalStore } from '../../store/modalStore';
import type { BottomListOptions, ModalOptions } from '../../store/modalTypes';
import { useNetworkStore } from '../../store/networkStore';
import { getStoryComponent } from '../../storybook/getStoryComponent';
import type { StoryMeta } from '../../storybook/storyFormat';

export default { title: 'more/Overlays' } satisfies StoryMeta;

const modals = () => useModalStore.getState().actions;
const content = (
  <View style={tw('p-large m-large bg-colorBackgroundPrimary rounded-lg gap-base')}>
    <TextComponent.BodyMRegular useI18n>common:text_maintenance_content</TextComponent.BodyMRegular>
    <Button.Primary useI18n onPress={() => modals().hideModal()}>
      common:text_got_it
    </Button.Primary>
  </View>
);
const rows: BottomListOptions['data'] = [
  { title: 'common:btn_edit', leftIcon: 'iconEdit', onPress: () => modals().hideBottomList() },
  { title: 'common:text_refresh', leftIcon: 'iconSearch', loading: true, onPress: () => {} },
  { title: 'common:btn_cancel', leftIcon: 'iconClose', onPress: () => modals().hideBottomList() },
];
const briefly = (show: (isShown: boolean) => void) => () => {
  show(true);
  setTimeout(() => show(false), 3000);
};
const setOnline = (isOnline: boolean) =>
  useNetworkStore.setState((state) => void (state.isInternetReachable = isOnline));

const modal = (options: ModalOptions) => () =>
  modals().showModal({ isOpen: true, ContentComponent: content, ...options });
const raise: Record<string, () => void> = {
  'success toast': () => showToast({ content: 'toast:success', type: 'success' }),
  'plain toast': () => showToast({ content: 'common:text_error_message', buttonText: 'common:btn_cancel' }),
  sheet: modal({}),
  'sheet that stays': modal({ closeOutSide: false }),
  'in the middle': modal({ useAppBottomSheet: false, animationType: 'fade' }),
  'full screen': modal({ isFullScreen: true, titleFullScreen: 'common:text_answer_title' }),
  'full screen with header': modal({
    isFullScreen: true,
    headerFullScreenProps: { title: 'common:text_answer_title', useI18n: true },
  }),
  menu: () => modals().showBottomList({ data: rows }),
  'menu of cards': () =>
    modals().showBottomList({
      data: rows,
      isV45: true,
      isShowPartTwo: true,
      modalStyle: { backgroundColor: colorTokens.colorBackgroundSurface },
    }),
  loading: briefly((isShown) => modals().setLoadingModal(isShown)),
  'new feature': () => modals().showAlertNewFeature(),
  'system issue': briefly((isShown) => useNetworkStore.getState().actions.setIsShowSystemIssue(isShown)),
  'connection lost': briefly((isLost) => setOnline(!isLost)),
};

export const Raised = getStoryComponent(() => (
  <View style={tw('gap-small')}>
    {Object.entries(raise).map(([name, onPress]) => (
      <Button.Primary key={name} type="ghost" onPress={onPress}>
        {name}
      </Button.Primary>
    ))}
  </View>
));
