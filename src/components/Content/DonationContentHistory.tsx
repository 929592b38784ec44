import { useState } from 'react';
import {
  ActivityIndicator,
  Platform,
  ScrollView,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';

import type { ContentActor, CursorPage } from '../../api/contentTypes';
import { streamApi } from '../../api/streamApi';
import { Icon } from '../../baseComponents/Icon/Icon';
import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { TextBadge } from '../../baseComponents/v4.5/Badge/TextBadge/TextBadge';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { AppConfig } from '../../config/appConfig';
import { rootNavigation } from '../../navigation/navigation';
import { usePostsStore } from '../../store/content/postsStore';
import { useModalStore } from '../../store/modalStore';
import { isShowGradientUserAvatarNFT, isUserLinkedNFT } from '../../store/session/profileHelpers';
import { LoadFailed } from '../List/LoadFailed';
import { TimeView } from '../Time/TimeView';
import { usePages } from '../User/usePages';
import { ContentAvatar } from './ContentAvatar';
import { Username } from './Username';

interface DonationHistoryRecord {
  id: string;
  contributor?: ContentActor;
  /** Shown as it is sent. */
  amount: string;
  message?: string;
  createdAt?: string;
}

type History = CursorPage<DonationHistoryRecord> & {
  meta?: { total?: number; metadata?: { totalAmount?: string } };
};

/** The card may show fewer donors than there are by now. */
function raiseDonors(contentId: string, total: number) {
  const { posts, actions } = usePostsStore.getState();
  if ((posts[contentId]?.donorsCount ?? total) < total)
    actions.updatePostById(contentId, { donorsCount: total });
}

const gradient = 'linear-gradient(88deg, #F8F0FE, #ECDAFF)';
const amountBox = Platform.select<ViewStyle>({
  web: { backgroundImage: gradient } as ViewStyle,
  default: { experimental_backgroundImage: gradient },
});

const Dot = () => (
  <View
    style={[{ width: 2, height: 2, backgroundColor: colorTokens.colorIconDisable }, tw('rounded-pill')]}
  />
);

const TotalAmount = ({ totalAmount }: { totalAmount: string }) => (
  <View
    style={[
      amountBox,
      tw('mx-large mt-small mb-base rounded-lg px-large py-base flex-row items-center gap-small'),
      { borderWidth: 2, borderColor: colorTokens.colorBackgroundPrimary },
    ]}
  >
    <Image source={imageRegistry.img_total_amount} contentFit="contain" style={{ width: 39, height: 40 }} />
    <View>
      <TextComponentV45 variant="bodySMedium" useI18n color={colorTokens.colorTextSubtitle}>
        donation:total_amount
      </TextComponentV45>
      <View style={tw('flex-row items-center gap-tiny')}>
        <TextComponentV45 variant="bodyMMedium" color={colorTokens.colorTextBodyPurple}>
          {`+${totalAmount}`}
        </TextComponentV45>
        <Icon icon="iconQavToken" size={20} />
      </View>
    </View>
  </View>
);

function HistoryItem({ item: { contributor, amount, createdAt, message } }: { item: DonationHistoryRecord }) {
  const { id, isDeactivated, avatar, userNft } = contributor ?? {};
  const open =
    id && !isDeactivated
      ? () => {
          useModalStore.getState().actions.hideModal();
          rootNavigation.navigate('user-profile', { userId: id });
        }
      : undefined;
  return (
    <View style={tw('gap-small')}>
      <View style={tw('flex-row items-center gap-small')}>
        <ContentAvatar
          source={avatar}
          isNFT={isUserLinkedNFT(userNft)}
          showGradient={isShowGradientUserAvatarNFT(userNft)}
          onPress={open}
        />
        <View style={tw('flex-1 gap-tiny')}>
          <Username actor={contributor} variant="bodySMedium" isShowBadges onPress={open} />
          <View style={tw('flex-row items-center gap-small')}>
            <TextBadge type="primary" icon="iconQavToken" text={`+${amount}`} />
            <Dot />
            <TimeView
              type="short"
              time={createdAt}
              textProps={{ variant: 'bodySRegular', color: colorTokens.colorTextSubtitle }}
            />
          </View>
        </View>
      </View>
      {Boolean(message) && (
        <View style={tw('rounded-lg px-large py-small bg-colorBackgroundSurface')}>
          <TextComponentV45 variant="bodyMRegular">{message}</TextComponentV45>
        </View>
      )}
    </View>
  );
}

/** Who gave something for a content, and how much it was in all. */
export function DonationContentHistory({ contentId }: { contentId: string }) {
  const { height } = useWindowDimensions();
  const [{ total, totalAmount }, setTotals] = useState({ total: 0, totalAmount: '0' });
  const { list, isLoading, hasFailed, loadMore, reload } = usePages<DonationHistoryRecord, string>(
    contentId,
    async (after) => {
      const { data } = await streamApi.getDonationContentHistory(contentId, {
        after,
        limit: AppConfig.recordsPerPage,
      });
      const { list: gifts = [], meta = {} } = (data ?? {}) as History;
      setTotals({ total: meta.total ?? 0, totalAmount: meta.metadata?.totalAmount ?? '0' });
      raiseDonors(contentId, meta.total ?? 0);
      return { list: gifts, next: (meta.hasNextPage && meta.endCursor) || undefined };
    },
  );
  if (!list.length) {
    if (isLoading) return <ActivityIndicator style={{ height: 100 }} />;
    return hasFailed && <LoadFailed onRetry={reload} />;
  }
  return (
    <View style={{ maxHeight: 0.8 * height }}>
      <View style={tw('flex-row items-center gap-small px-large py-small')}>
        <TextComponentV45 variant="h5SemiBold" useI18n>
          donation:contributors
        </TextComponentV45>
        <Dot />
        <TextComponentV45 variant="bodyMRegular" color={colorTokens.colorTextSubtitle}>
          {`${total}`}
        </TextComponentV45>
      </View>
      <TotalAmount totalAmount={totalAmount} />
      <ScrollView
        nestedScrollEnabled
        bounces={false}
        scrollEventThrottle={100}
        onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
          if (contentSize.height - contentOffset.y < 3 * layoutMeasurement.height) loadMore();
        }}
      >
        <View style={tw('mx-large p-large gap-extraLarge rounded-lg bg-colorBackgroundPrimary')}>
          {list.map((item) => (
            <HistoryItem key={item.id} item={item} />
          ))}
          {isLoading ? <ActivityIndicator /> : hasFailed && <LoadFailed isFooter onRetry={loadMore} />}
        </View>
      </ScrollView>
    </View>
  );
}
