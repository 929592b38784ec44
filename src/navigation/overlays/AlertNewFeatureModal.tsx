import { StyleSheet, View } from 'react-native';

import { Button } from '../../baseComponents/Button/Button';
import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { layerLevels } from '../../baseComponents/layer/Layer';
import { TextComponent } from '../../baseComponents/Text/TextComponent';
import { useTheme } from '../../baseComponents/theme';
import { useModalStore } from '../../store/modalStore';
import { NoticeCard } from './NoticeCard';

const title = 'Upcoming Features';

/** Says that a feature is still to come. A press anywhere closes it. */
export function AlertNewFeatureModal() {
  const { colors } = useTheme();
  const isShown = useModalStore((state) => state.alertNewFeature?.visible);
  const { hideAlertNewFeature } = useModalStore((state) => state.actions);
  if (!isShown) return null;
  return (
    <NoticeCard level={layerLevels.alert} label={title} onClose={hideAlertNewFeature}>
      <View style={[styles.header, { borderBottomColor: colors.neutral5 }]}>
        <TextComponent.BodyMSemiBold role="heading">{title}</TextComponent.BodyMSemiBold>
      </View>
      <View style={styles.content}>
        <Image source={imageRegistry.img_growth_chart} contentFit="contain" style={styles.picture} />
        <TextComponent.BodyMSemiBold useI18n style={styles.text}>
          new_feature:text_we_are_developing_this_feature
        </TextComponent.BodyMSemiBold>
        <TextComponent.BodyMRegular useI18n style={styles.text}>
          new_feature:text_we_will_notify_you
        </TextComponent.BodyMRegular>
        <Button.Primary type="ghost" useI18n onPress={hideAlertNewFeature}>
          common:text_got_it
        </Button.Primary>
      </View>
    </NoticeCard>
  );
}

const styles = StyleSheet.create({
  header: { paddingHorizontal: 16, paddingVertical: 12, borderBottomWidth: 1 },
  content: { alignItems: 'center', gap: 12, padding: 16 },
  picture: { width: 250, height: 200 },
  text: { textAlign: 'center' },
});
