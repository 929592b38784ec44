import { useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { dimension } from '../../baseComponents/dimension';
import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { ButtonComponentV45 } from '../../baseComponents/v4.5/Button/ButtonComponentV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { LoadFailed } from '../../components/List/LoadFailed';
import { HomeAttributeFeed } from '../../config/feedFilters';
import { rootNavigation } from '../../navigation/navigation';
import { INDEX_TAB, useCommunitiesStore } from '../../store/groups/communitiesStore';
import { currentSlot, useHomeStore } from './homeStore';

/** Points between the header and what a feed shows. */
export const aboveRows = 16;

const texts = {
  saved: { title: 'home:no_saved_contents_found' },
  empty: { title: 'post:newsfeed.title_empty_no_post', subtitle: 'post:newsfeed.text_empty_no_post' },
} as const;

/** What stands in place of a feed without contents, or of one that could not be loaded. */
export function FeedEmpty({ attribute }: { attribute: HomeAttributeFeed }) {
  const hasFailed = useHomeStore((state) => currentSlot(state).hasFailed);
  const { height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const around = top + dimension.homeHeaderHeight + aboveRows + dimension.bottomBarHeight + bottom;
  if (hasFailed) {
    const retry = () => void useHomeStore.getState().actions.getDataFeed(true);
    return <LoadFailed onRetry={retry} style={{ minHeight: height - around }} />;
  }
  const kind = attribute === HomeAttributeFeed.SAVED ? 'saved' : 'empty';
  const { title, subtitle } = { subtitle: undefined, ...texts[kind] };
  return (
    <View style={[{ minHeight: height - around }, tw('items-center justify-center p-large gap-small')]}>
      <Image source={imageRegistry.img_box_empty} contentFit="contain" style={{ width: 80, height: 80 }} />
      <TextComponentV45 variant="h5SemiBold" useI18n className="text-center">
        {title}
      </TextComponentV45>
      {subtitle && (
        <TextComponentV45
          variant="bodyMRegular"
          useI18n
          color={colorTokens.colorTextSubtitle}
          className="text-center"
        >
          {subtitle}
        </TextComponentV45>
      )}
      {kind === 'empty' && (
        <ButtonComponentV45
          size="large"
          useI18n
          className="mt-small"
          onPress={() => {
            rootNavigation.navigate('communities');
            useCommunitiesStore.getState().actions.setSelectedIndex(INDEX_TAB.DISCOVER);
          }}
        >
          menu:title_discover
        </ButtonComponentV45>
      )}
    </View>
  );
}
