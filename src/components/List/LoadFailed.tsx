import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { ButtonComponentV45 } from '../../baseComponents/v4.5/Button/ButtonComponentV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';

interface LoadFailedProps {
  onRetry: () => void;
  /** Below rows that are there: only the way on. */
  isFooter?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Stands where a list or a page could not be loaded, which is not the same as an empty one. */
export const LoadFailed = ({ onRetry, isFooter, style }: LoadFailedProps) => (
  <View style={[tw('items-center justify-center p-large gap-small'), style]}>
    {!isFooter && <Image source={imageRegistry.img_error} style={{ width: 80, height: 80 }} />}
    <TextComponentV45 variant={isFooter ? 'bodyMRegular' : 'h5SemiBold'} useI18n className="text-center">
      common:text_error_message
    </TextComponentV45>
    <ButtonComponentV45
      size={isFooter ? 'medium' : 'large'}
      useI18n
      onPress={onRetry}
      testID="load_failed.retry"
    >
      common:btn_try_again
    </ButtonComponentV45>
  </View>
);
