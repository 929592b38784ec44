import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Icon } from '../../baseComponents/Icon/Icon';
import { TextComponent } from '../../baseComponents/Text/TextComponent';
import { useTheme } from '../../baseComponents/theme';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { useSpoken } from '../../locales/spoken';
import { useModalStore } from '../../store/modalStore';
import type { ModalOptions } from '../../store/modalTypes';
import { ModalHeader } from './ModalHeader';

function TitleRow({ titleFullScreen, shouldShowCloseIcon = true, closeOutSide = true }: ModalOptions) {
  const spoken = useSpoken();
  const { hideModal } = useModalStore((state) => state.actions);
  return (
    <View style={tw('flex-row items-center justify-between p-large')}>
      <TextComponent variant="h4SemiBold" useI18n role="heading" numberOfLines={2} style={{ flex: 1 }}>
        {titleFullScreen}
      </TextComponent>
      {shouldShowCloseIcon && (
        <Icon
          icon="iconCloseSmall"
          size={24}
          aria-label={spoken('close')}
          ignoreInternet
          onPress={() => {
            if (closeOutSide) hideModal();
          }}
        />
      )}
    </View>
  );
}

/** A modal that fills the screen. */
export function FullScreenModal({ modal }: { modal: ModalOptions }) {
  const insets = useSafeAreaInsets();
  const { colors } = useTheme();
  const t = useT();
  const spoken = useSpoken();
  const { title, useI18n } = modal.headerFullScreenProps ?? { title: modal.titleFullScreen, useI18n: true };
  return (
    <View
      role="dialog"
      aria-label={title ? (useI18n ? t(title as never) : String(title)) : spoken('details')}
      aria-modal
      style={[
        {
          flex: 1,
          backgroundColor: colors.neutral,
          paddingTop: insets.top, // the app draws to all edges
          paddingBottom: insets.bottom + 8,
        },
        modal.fullScreenStyle,
      ]}
    >
      {!modal.hideHeaderInFullScreen &&
        (modal.headerFullScreenProps ? (
          <ModalHeader {...modal.headerFullScreenProps} />
        ) : (
          <TitleRow {...modal} />
        ))}
      <View style={{ flex: 1 }}>{modal.ContentComponent}</View>
    </View>
  );
}
