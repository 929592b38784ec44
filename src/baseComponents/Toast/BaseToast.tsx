import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { ToastType } from '../../config/toastType';
import { type TextKey, useT } from '../../locales/i18n';
import { useSpoken } from '../../locales/spoken';
import { useAnnounced } from '../../platform/useAnnounced';
import type { ToastOptions } from '../../store/modalTypes';
import { TouchableFade } from '../Button/Touchables';
import { Icon } from '../Icon/Icon';
import { shadowStyle } from '../shadow';
import { useTheme } from '../theme';
import { TextComponentV45 } from '../v4.5/Text/TextComponentV45';
import { ToastV45, type ToastV45Props } from '../v4.5/Toast/ToastV45';
import { shadowTokens } from '../v4.5/tokens';
import { tw } from '../v4.5/tw';
import { ToastAvatar } from './ToastAvatar';
import { ToastMessage } from './ToastMessage';

export type BaseToastProps = Omit<ToastOptions, 'duration'>;

const cards: readonly string[] = [ToastType.SUCCESS, ToastType.ERROR, ToastType.WARNING, ToastType.INFO];

function Controls({ buttonText, onButtonPress, shouldShowCloseIcon = true, onClose }: BaseToastProps) {
  const { colors } = useTheme();
  const spoken = useSpoken();
  return (
    <View style={tw('flex-row items-center pl-base')}>
      {Boolean(buttonText) && (
        <TouchableFade
          testID="toast_button_action"
          hitSlop={10}
          onPress={onButtonPress}
          style={[tw('px-small py-tiny rounded-sm mr-large'), { backgroundColor: colors.neutral2 }]}
        >
          <TextComponentV45.BodyMMedium testID="base_toast.button_text" useI18n>
            {buttonText}
          </TextComponentV45.BodyMMedium>
        </TouchableFade>
      )}
      {shouldShowCloseIcon && (
        <Icon
          buttonTestID="base_toast.close"
          icon="iconClose"
          size={12}
          tintColor={colors.neutral20}
          aria-label={spoken('close')}
          ignoreInternet
          hitSlop={{ top: 16, bottom: 16, left: 16, right: 16 }}
          onPress={onClose ?? (() => {})}
        />
      )}
    </View>
  );
}

/** A short message over the screens, wherever its host puts it. */
export function BaseToast({ style, ...toast }: BaseToastProps & { style?: StyleProp<ViewStyle> }) {
  const { colors, elevations } = useTheme();
  const { type = ToastType.NEUTRAL, content, icon, profileParams: { fullName, username } = {} } = toast;
  const t = useT();
  const name = type === ToastType.USERNAME_NFT ? username : fullName;
  useAnnounced(content && [t(content as TextKey), name].filter(Boolean).join(' '));
  if (!content) return null;
  const announced = { role: type === ToastType.ERROR ? 'alert' : 'status', 'aria-live': 'polite' } as const;
  if (cards.includes(type)) {
    return (
      <View {...announced} style={[styles.card, shadowStyle(shadowTokens.shadow4), style]}>
        <ToastV45
          type={type as ToastV45Props['type']}
          content={content}
          buttonText={toast.buttonText}
          onButtonPress={toast.onButtonPress}
        />
      </View>
    );
  }
  return (
    <View
      {...announced}
      style={[styles.bar, { backgroundColor: colors.neutral80 }, shadowStyle(elevations.e3), style]}
    >
      <View style={tw('flex-1 flex-row items-center')}>
        {Boolean(icon) && <Icon icon={icon} size={20} tintColor={colors.neutral20} style={tw('mr-small')} />}
        {type === ToastType.SWITCHED_PROFILE && <ToastAvatar {...toast.profileParams} />}
        <ToastMessage {...toast} type={type} />
      </View>
      <Controls {...toast} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { left: 16, right: 16, zIndex: 1, borderRadius: 8 },
  bar: {
    left: 0,
    right: 0,
    marginHorizontal: 16,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 4,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
});
