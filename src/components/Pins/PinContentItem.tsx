import { Pressable, StyleSheet, View } from 'react-native';

import type { ContentRecord } from '../../api/contentTypes';
import { Icon } from '../../baseComponents/Icon/Icon';
import { through } from '../../baseComponents/through';
import { boxedTextScale } from '../../baseComponents/typography';
import { IconButtonComponent } from '../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { DividerV45 } from '../../baseComponents/v4.5/Divider/DividerV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { postsSelector } from '../../store/content/postsSelector';
import { usePostsStore } from '../../store/content/postsStore';
import { getTotalReactionsByNumber } from '../../store/content/reactions';
import { useReactionsStore } from '../../store/content/reactionsStore';
import { isShowGradientUserAvatarNFT, isUserLinkedNFT } from '../../store/session/profileHelpers';
import { cutText } from '../../utils/cutText';
import { escapeMarkDown } from '../../utils/escapeMarkDown';
import { formatLargeNumber } from '../../utils/formatLargeNumber';
import { estimateReadingTimeArticle } from '../../utils/readingTime';
import { ContentAvatar } from '../Content/ContentAvatar';
import { GroupName } from '../Content/GroupName';
import { openContent } from '../Content/openContent';
import { trackContentRead } from '../Content/trackContentRead';
import { Username } from '../Content/Username';
import { TimeView } from '../Time/TimeView';
import { PinPostBody } from './PinPostBody';
import { showPinMenu } from './showPinMenu';

export const PIN_CONTENT_HEIGHT = 309;

const boxed = { maxFontSizeMultiplier: boxedTextScale };
const quiet = { ...boxed, variant: 'bodySRegular', color: colorTokens.colorTextSubtitle } as const;

/** Facts with dots between them. */
const Facts = ({ facts }: { facts: (string | false)[] }) => (
  <TextComponentV45 {...quiet} numberOfLines={2}>
    {facts.filter(Boolean).join('  ·  ')}
  </TextComponentV45>
);

function HeaderPinContentItem({ data }: { data: ContentRecord }) {
  const { scope, actor, audience, publishedAt, createdAt } = data;
  const [group] = audience?.groups ?? [];
  const isByGroup = scope === 'GROUP_ADMIN';
  return (
    <View style={tw('flex-row items-center gap-small')}>
      <ContentAvatar
        source={isByGroup ? group?.icon : actor?.avatar}
        isCircle={!isByGroup}
        isNFT={!isByGroup && isUserLinkedNFT(actor?.userNft)}
        showGradient={isShowGradientUserAvatarNFT(actor?.userNft)}
      />
      <View style={tw('flex-1')}>
        {isByGroup ? (
          <GroupName group={group} />
        ) : (
          <Username actor={actor} isShowBadges isShowUserBadge={false} />
        )}
        <TimeView time={publishedAt ?? createdAt} textProps={quiet} />
      </View>
    </View>
  );
}

function Body({ data }: { data: ContentRecord }) {
  const t = useT();
  const { type, title, summary, wordCount, updatedAt, items = [] } = data;
  if (type !== 'ARTICLE' && type !== 'SERIES') return <PinPostBody data={data} />;
  const isSeries = type === 'SERIES';
  return (
    <View style={tw('flex-1 p-base gap-small rounded-lg overflow-hidden bg-colorBackgroundSurface')}>
      {isSeries ? (
        <View style={tw('flex-row')}>
          <TextComponentV45
            {...quiet}
          >{`${t('pin:series')}  ·  ${t('common:last_updated')} `}</TextComponentV45>
          <TimeView type="long" time={updatedAt ?? undefined} textProps={quiet} />
        </View>
      ) : (
        <Facts
          facts={[t('pin:article'), `${estimateReadingTimeArticle(wordCount)} ${t('article:min_read')}`]}
        />
      )}
      <TextComponentV45
        {...boxed}
        variant="bodyMSemiBold"
        numberOfLines={isSeries ? 2 : 5}
        className="shrink-0"
      >
        {title}
      </TextComponentV45>
      <View style={tw('flex-1 overflow-hidden')}>
        <TextComponentV45 {...boxed} variant="bodyMRegular" numberOfLines={isSeries ? 3 : 5}>
          {summary ?? ''}
        </TextComponentV45>
      </View>
      {isSeries && (
        <>
          <DividerV45 />
          <View style={tw('flex-row items-center gap-tiny')}>
            <Icon icon="iconContent" size={16} tintColor={colorTokens.colorIconSecondary} />
            <TextComponentV45 {...quiet}>
              {`${items.length} ${t(items.length > 1 ? 'pin:contents_inside' : 'pin:content_inside')}`}
            </TextComponentV45>
          </View>
        </>
      )}
    </View>
  );
}

function FooterPinContentItem({ data: { id, setting, commentsCount = 0 } }: { data: ContentRecord }) {
  const t = useT();
  const reactions = getTotalReactionsByNumber(
    useReactionsStore((state) => state.reactionsCountByTargetId[id]),
  );
  const { canReact, canComment } = setting ?? {};
  if (!canReact && !canComment) return null;
  const counted = (count: number, one: 'pin:reaction' | 'pin:comment') =>
    `${formatLargeNumber(count)} ${t(count > 1 ? `${one}s` : one)}`;
  return (
    <View style={[{ minHeight: 20 }, tw('justify-center')]}>
      <Facts
        facts={[
          Boolean(canReact) && counted(reactions, 'pin:reaction'),
          Boolean(canComment) && counted(commentsCount, 'pin:comment'),
        ]}
      />
    </View>
  );
}

/** How a content is called where it can't be seen. */
export const nameOfContent = ({ title, content }: Partial<ContentRecord> = {}) =>
  title ?? cutText(escapeMarkDown(content), 80);

interface PinContentItemProps {
  contentId: string;
  /** The group in which it is pinned. */
  id: string;
  /** May unpin it and put the pins in order. */
  isAdmin?: boolean;
  /** A row to drag: a press does not open it. */
  isDraggable?: boolean;
}

/** The beginning of a pinned content. */
export function PinContentItem({ contentId, id, isAdmin = false, isDraggable = false }: PinContentItemProps) {
  const t = useT();
  const data = usePostsStore(postsSelector.getPost(contentId));
  if (!data || data.deleted || data.reported) return null;
  const { type = 'POST' } = data;
  return (
    <View
      testID="pin_content_item"
      style={[
        { height: PIN_CONTENT_HEIGHT },
        tw('rounded-lg border border-colorBorderDivider bg-colorBackgroundPrimary overflow-hidden'),
      ]}
    >
      {!isDraggable && (
        <Pressable
          role="link"
          aria-label={nameOfContent(data)}
          onPress={() => {
            openContent({ id: contentId, type });
            trackContentRead(type, 'PIN');
          }}
          style={({ pressed }) => [StyleSheet.absoluteFill, pressed && tw('bg-colorBackgroundSurface')]}
        />
      )}
      <View style={[through, tw('flex-1 p-base gap-base')]}>
        <View style={[styles.still, isDraggable || isAdmin ? { paddingRight: 36 } : undefined]}>
          <HeaderPinContentItem data={data} />
        </View>
        <View style={[type === 'POST' ? through : styles.still, tw('flex-1')]}>
          <Body data={data} />
        </View>
        <View style={styles.still}>
          <FooterPinContentItem data={data} />
        </View>
      </View>
      {isDraggable ? (
        <View style={styles.corner}>
          <Icon icon="Bars" size={14} tintColor={colorTokens.colorIconSecondary} />
        </View>
      ) : (
        isAdmin && (
          <IconButtonComponent.Quaternary
            icon="Ellipsis"
            aria-label={t('tabs:menus')}
            onPress={() => showPinMenu(contentId, id)}
            style={styles.corner}
          />
        )
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // What lies in the card leaves the press to it, but for what has one of its own.
  still: { pointerEvents: 'none' },
  corner: {
    position: 'absolute',
    top: 12,
    right: 8,
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
