import { View } from 'react-native';

import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';

/** Stands where a series or an article was. */
export const DeletedItem = ({ title = 'series:text_delete_series_success' }: { title?: string }) => (
  <View testID="series.delete_item" style={tw('flex-row items-center gap-large p-large bg-white')}>
    <Image source={imageRegistry.img_delete} style={{ width: 35, height: 35 }} />
    <TextComponentV45 testID="series.label_deleted" variant="bodyMSemiBold" useI18n className="flex-1">
      {title}
    </TextComponentV45>
  </View>
);
