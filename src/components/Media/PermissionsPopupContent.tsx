import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { ButtonComponent } from '../../baseComponents/Button/ButtonComponent';
import { TextComponent, type TextComponentProps } from '../../baseComponents/Text/TextComponent';
import { type TextKey, useT } from '../../locales/i18n';
import { permissions } from '../../platform/permissions';
import { useModalStore } from '../../store/modalStore';
import { PrimaryItem, type PrimaryItemProps } from '../User/PrimaryItem';

type Step = Pick<PrimaryItemProps, 'title' | 'leftIcon' | 'leftIconProps'>;

interface PermissionsPopupContentProps {
  title?: string;
  titleProps?: TextComponentProps;
  description?: string;
  descriptionProps?: TextComponentProps;
  /** The way through the settings; for photos and videos when left out. */
  steps?: Step[];
  goToSetting?: () => void;
  onClose?: () => void;
  style?: StyleProp<ViewStyle>;
}

const stepsOnIos: TextKey[] = [
  'common:permission_photo_list:ios:step_1',
  'common:permission_photo_list:ios:step_2',
  'common:permission_photo_list:ios:step_3',
  'common:permission_photo_list:ios:step_4',
];
const stepsOnAndroid: TextKey[] = [
  'common:permission_photo_list:android:step_1',
  'common:permission_photo_list:android:step_2',
  'common:permission_photo_list:android:step_3',
  'common:permission_photo_list:android:step_4',
];

function usePhotoSteps(): Step[] {
  const t = useT();
  const isIos = Platform.OS === 'ios';
  return (isIos ? stepsOnIos : stepsOnAndroid).map((text, place) => {
    const icon = `iconPermissionGuide${place + 1}${isIos ? 'Ios' : 'Android'}`;
    return {
      title: t(text),
      leftIcon: icon,
      leftIconProps: { icon, size: 20 },
    };
  });
}

/** Says how a permission that was refused for good is given back. */
export function PermissionsPopupContent(props: PermissionsPopupContentProps) {
  const { titleProps, descriptionProps, goToSetting, onClose, style } = props;
  const t = useT();
  const photoSteps = usePhotoSteps();
  const { hideModal } = useModalStore((state) => state.actions);
  return (
    <View style={[styles.card, style]}>
      <View style={styles.head}>
        <TextComponent variant="h5SemiBold" {...titleProps}>
          {props.title ?? t('common:permission_photo_title')}
        </TextComponent>
        <TextComponent variant="bodyMRegular" {...descriptionProps}>
          {props.description ?? t('common:permission_photo_description')}
        </TextComponent>
      </View>
      {(props.steps ?? photoSteps).map((step) => (
        <PrimaryItem
          key={step.title}
          {...step}
          titleProps={{ variant: 'bodyMRegular' }}
          style={styles.step}
        />
      ))}
      <View style={styles.buttons}>
        <ButtonComponent
          variant="primary"
          onPress={() => {
            permissions.openSettings();
            goToSetting?.();
          }}
        >
          {t('common:text_go_to_settings')}
        </ButtonComponent>
        <ButtonComponent
          variant="primary"
          type="ghost"
          onPress={() => {
            hideModal();
            onClose?.();
          }}
        >
          {t('common:text_not_now')}
        </ButtonComponent>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: 24, borderRadius: 4, backgroundColor: 'white' },
  head: { padding: 24, paddingBottom: 16, gap: 4 },
  step: { gap: 8, paddingHorizontal: 24 },
  buttons: { padding: 16, gap: 8 },
});
