import { useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { dimension } from '../../baseComponents/dimension';
import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { ButtonComponentV45 } from '../../baseComponents/v4.5/Button/ButtonComponentV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { HomeAttributeFeed } from '../../config/feedFilters';
import { rootNavigation } from '../../navigation/navigation';

/** Points between the header and what a feed shows. */
export const aboveRows = 16;

/** What stands in place of a feed without contents. */
export function FeedEmpty({ attribute }: { attribute: HomeAttributeFeed }) {
  const { height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const around = top + dimension.homeHeaderHeight + aboveRows + dimension.bottomBarHeight + bottom;
  const isSaved = attribute === HomeAttributeFeed.SAVED;
  return (
    <View style={[{ minHeight: height - around }, tw('items-center justify-center p-large gap-small')]}>
      <Image source={imageRegistry.img_box_empty} style={{ width: 80, height: 80 }} />
      <TextComponentV45 variant="h5SemiBold" useI18n className="text-center">
        {isSaved ? 'home:no_saved_contents_found' : 'post:newsfeed.title_empty_no_post'}
      </TextComponentV45>
      {!isSaved && (
        <>
          <TextComponentV45
            variant="bodyMRegular"
            useI18n
            color={colorTokens.colorTextSubtitle}
            className="text-center"
          >
            post:newsfeed.text_empty_no_post
          </TextComponentV45>
          <ButtonComponentV45
            size="large"
            useI18n
            className="mt-small"
            onPress={() => rootNavigation.navigate('communities', { tab: 'discover' })}
          >
            menu:title_discover
          </ButtonComponentV45>
        </>
      )}
    </View>
  );
}
