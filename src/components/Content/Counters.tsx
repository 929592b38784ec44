import { Platform, ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';

import { reachOf } from '../../baseComponents/Button/Touchables';
import { Icon } from '../../baseComponents/Icon/Icon';
import { lazyPart } from '../../baseComponents/lazyPart';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { postsSelector } from '../../store/content/postsSelector';
import { usePostsStore } from '../../store/content/postsStore';
import { getTotalReactionsByNumber } from '../../store/content/reactions';
import { useReactionsStore } from '../../store/content/reactionsStore';
import { useFeatureIsOn } from '../../store/featureFlags';
import { useUserIdAuth } from '../../store/session/authSelectors';
import { formatLargeNumber } from '../../utils/formatLargeNumber';
import { ReactionCounter } from '../Reaction/ReactionCounter';
import { Tooltip } from '../User/Tooltip';
import { openContent } from './openContent';
import { showReaders } from './showReaders';
import { showSheet } from './showSheet';
import { useRouteName } from './useRouteName';

const DonationContentHistory = lazyPart(
  async () => (await import('./DonationContentHistory')).DonationContentHistory,
);

/** Who reads and who gives is for the author alone. */
function useIsAuthor(contentId: string) {
  const author = usePostsStore(postsSelector.getActor(contentId));
  const userId = useUserIdAuth();
  return Boolean(userId) && userId === author?.id;
}

interface ItemProps {
  icon: string;
  label: string;
  onPress?: () => void;
  disabled?: boolean;
  'aria-label'?: string;
}

const row = 'flex-row items-center gap-tiny';

export function ContentInteractionCounterItem({ icon, label, disabled, onPress, ...rest }: ItemProps) {
  const content = (
    <>
      <Icon icon={icon} size={16} tintColor={colorTokens.colorIconDefault} />
      <TextComponentV45 variant="bodySRegular" color={colorTokens.colorTextSubtitle}>
        {label}
      </TextComponentV45>
    </>
  );
  // What can't be pressed is no button: it may stand in one.
  if (disabled || !onPress) return <View style={tw(row)}>{content}</View>;
  return (
    <ButtonV45 hitSlop={reachOf(18)} {...rest} onPress={onPress} className={row}>
      {content}
    </ButtonV45>
  );
}

export function CommentCounter({
  contentId,
  hasReactPermission = true,
}: {
  contentId: string;
  hasReactPermission?: boolean;
}) {
  const t = useT();
  const route = useRouteName();
  const type = usePostsStore(postsSelector.getType(contentId));
  const count = usePostsStore(postsSelector.getCommentsCount(contentId));
  if (!count) return null;
  const open = () => {
    if (route === 'post-detail' || route === 'article-detail') {
      usePostsStore.getState().actions.setScrollToLatestItem(true);
    } else openContent({ id: contentId, type }, { scrollToBottom: true });
  };
  return (
    <ContentInteractionCounterItem
      icon="iconCommentCloud"
      label={formatLargeNumber(count)}
      aria-label={`${count} ${t(count > 1 ? 'post:label_comments' : 'post:label_comment')}`}
      disabled={!hasReactPermission}
      onPress={open}
    />
  );
}

export function InterestedCounter({ contentId }: { contentId: string }) {
  const count = usePostsStore(postsSelector.getTotalUsersSeen(contentId));
  const isAuthor = useIsAuthor(contentId);
  const t = useT();
  if (!count) return null;
  return (
    <ContentInteractionCounterItem
      icon="iconEyeOutlinedAlternate"
      label={formatLargeNumber(count)}
      aria-label={`${t('post:label_seen_by')}${count}`}
      disabled={!isAuthor}
      onPress={() => showReaders(contentId)}
    />
  );
}

export function DonationCounter({ contentId }: { contentId: string }) {
  const t = useT();
  const count = usePostsStore(postsSelector.getDonorsCount(contentId));
  const isAuthor = useIsAuthor(contentId);
  if (!count) return null;
  const look = { icon: 'iconDonateOutlined', label: formatLargeNumber(count) };
  const contributors = t('donation:x_contributors', { count });
  if (isAuthor) {
    const showHistory = () => showSheet(<DonationContentHistory contentId={contentId} />);
    return <ContentInteractionCounterItem {...look} aria-label={contributors} onPress={showHistory} />;
  }
  return (
    <Tooltip
      content={
        <TextComponentV45 variant="bodyMRegular" color={colorTokens.colorTextBodyReversed}>
          {contributors}
        </TextComponentV45>
      }
    >
      <ContentInteractionCounterItem {...look} />
    </Tooltip>
  );
}

const Dot = () => (
  <View style={[{ width: 2, height: 2, backgroundColor: '#797979' }, tw('mx-xSmall rounded-pill')]} />
);

/** How many have reacted, commented, seen and donated. */
export function ContentInteractionCounter({
  contentId,
  hasReactPermission = true,
}: {
  contentId: string;
  hasReactPermission?: boolean;
}) {
  const reactions = useReactionsStore((state) =>
    getTotalReactionsByNumber(state.reactionsCountByTargetId[contentId]),
  );
  const type = usePostsStore(postsSelector.getType(contentId));
  const comments = usePostsStore(postsSelector.getCommentsCount(contentId));
  const seen = usePostsStore(postsSelector.getTotalUsersSeen(contentId));
  const donors = usePostsStore(postsSelector.getDonorsCount(contentId));
  const hasDonations = useFeatureIsOn('donation-content');
  if (!reactions && !comments && !seen && !donors) {
    return (
      <TextComponentV45
        variant="bodySRegular"
        useI18n
        color={colorTokens.colorTextDisable}
        className="flex-1"
      >
        common:be_the_first_one_to_react_on_this_content
      </TextComponentV45>
    );
  }
  const counters = (
    <>
      <ReactionCounter targetId={contentId} target={type === 'POST' ? 'POST' : 'ARTICLE'} />
      {Boolean(reactions && comments) && <Dot />}
      <CommentCounter contentId={contentId} hasReactPermission={hasReactPermission} />
      {Boolean((reactions || comments) && seen) && <Dot />}
      <InterestedCounter contentId={contentId} />
      {hasDonations && Boolean((reactions || comments || seen) && donors) && <Dot />}
      {hasDonations && <DonationCounter contentId={contentId} />}
    </>
  );
  // Fewer always fit, and a list of cards scrolls better without rows that scroll themselves.
  const mayBeLong = hasDonations && Boolean(reactions && comments && seen && donors);
  if (!mayBeLong) return <View style={tw('flex-1 flex-row items-center')}>{counters}</View>;
  return (
    <View style={tw('flex-1')}>
      <ScrollView
        horizontal
        bounces={false}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.scrolled}
      >
        {counters}
      </ScrollView>
      <View style={styles.fade} />
    </View>
  );
}

const fadeWidth = 24;
const gradient =
  'linear-gradient(90deg, rgba(255, 255, 255, 0) 0%, rgba(255, 255, 255, 0.8) 49%, #FFFFFF 100%)';

const styles = StyleSheet.create({
  /** The last counter can be scrolled clear of the fade. */
  scrolled: { alignItems: 'center', paddingRight: fadeWidth },
  fade: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    width: fadeWidth,
    pointerEvents: 'none',
    ...Platform.select<ViewStyle>({
      web: { backgroundImage: gradient },
      default: { experimental_backgroundImage: gradient },
    }),
  },
});
