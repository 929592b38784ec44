import { View } from 'react-native';

import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';

/** Stands where a content was. */
export const PlaceHolderRemoveContent = ({ label }: { label: string }) => (
  <View style={tw('flex-row items-center p-large bg-colorBackgroundPrimary')}>
    <Image source={imageRegistry.img_delete} style={{ width: 35, height: 35, marginRight: 16 }} />
    <TextComponentV45 testID="post_view.label_deleted" variant="bodyMSemiBold" useI18n className="flex-1">
      {label}
    </TextComponentV45>
  </View>
);
