import { View } from 'react-native';

import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { TextComponent } from '../../baseComponents/Text/TextComponent';
import { useTheme } from '../../baseComponents/theme';
import { tw } from '../../baseComponents/v4.5/tw';

/** Nothing has happened that concerns the member. */
export function NoNotificationFound() {
  const { colors } = useTheme();
  return (
    <View testID="no_notification_found" style={[{ paddingTop: 24 }, tw('items-center')]}>
      <Image source={imageRegistry.img_empty_data} contentFit="contain" style={{ width: 145, height: 150 }} />
      <TextComponent variant="h4SemiBold" useI18n color={colors.neutral60} style={{ textAlign: 'center' }}>
        notification:no_notification_found
      </TextComponent>
    </View>
  );
}
