import { StyleSheet, View } from 'react-native';

import { Image } from '../Image/Image';
import { imageRegistry } from '../images';
import { TextComponent } from '../Text/TextComponent';
import { useTheme } from '../theme';

/** Stands where a content was. The label is a key of the texts. */
export const PlaceHolderRemoveContent = ({ label }: { label: string }) => (
  <View style={[styles.row, { backgroundColor: useTheme().colors.white }]}>
    <Image source={imageRegistry.img_delete} style={styles.picture} />
    <TextComponent.BodyMSemiBold testID="post_view.label_deleted" useI18n style={styles.label}>
      {label}
    </TextComponent.BodyMSemiBold>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', padding: 16 },
  picture: { width: 35, height: 35, marginRight: 16 },
  label: { flex: 1 },
});
