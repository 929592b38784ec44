import { type ReactNode, useState } from 'react';
import { View, type ViewStyle } from 'react-native';

import { Icon } from '../../baseComponents/Icon/Icon';
import { boxedTextScale } from '../../baseComponents/typography';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { DividerV45 } from '../../baseComponents/v4.5/Divider/DividerV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { cx, tw } from '../../baseComponents/v4.5/tw';
import { postsSelector } from '../../store/content/postsSelector';
import { usePostsStore } from '../../store/content/postsStore';
import { useFeatureIsOn } from '../../store/featureFlags';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { ReactionButton } from '../Reaction/ReactionButton';
import { ButtonMarkAsRead } from './ButtonMarkAsRead';
import { ContentInteractionCounter } from './Counters';
import { getLocationTracking } from './getLocationTracking';
import { useRouteName } from './useRouteName';
import { useShareContentService } from './useShareContentService';

export interface ContentFooterProps {
  targetId: string;
  canReact?: boolean;
  canComment?: boolean;
  hasReactPermission?: boolean;
  onAddReaction?: (name: string) => void;
  onRemoveReaction?: (name: string) => void;
  onPressComment?: () => void;
  onPressDonation?: () => void;
  reactTestID?: string;
  commentTestID?: string;
}

const slot = 'h-full items-center justify-center rounded-md';

const Label = ({ icon, children }: { icon: string; children: string }) => (
  <View style={tw('flex-row items-center gap-tiny')}>
    <Icon icon={icon} size={16} tintColor={colorTokens.colorIconDefault} />
    <TextComponentV45
      variant="bodySMedium"
      useI18n
      numberOfLines={1}
      maxFontSizeMultiplier={boxedTextScale}
      color={colorTokens.colorTextButtonLabelSecondary}
    >
      {children}
    </TextComponentV45>
  </View>
);

const ActionItem = ({
  onPress,
  testID,
  children,
}: {
  onPress?: () => void;
  testID?: string;
  children: ReactNode;
}) => (
  <ButtonV45 testID={testID} onPress={onPress && (() => onPress())} className={cx(slot, 'flex-1')}>
    {children}
  </ButtonV45>
);

const notices = {
  both: 'post:admin_turned_off_reaction_comment_for_this_content',
  reaction: 'post:admin_turned_off_reaction_for_this_content',
  comment: 'post:admin_turned_off_comment_for_this_content',
} as const;

/** Says that an administrator has switched reactions or comments off. */
function NoticeCannotInteract({ canReact, canComment }: Pick<ContentFooterProps, 'canReact' | 'canComment'>) {
  if (canReact && canComment) return null;
  const notice = canReact ? notices.comment : canComment ? notices.reaction : notices.both;
  return (
    <View style={[{ minHeight: 34 }, tw('items-center justify-center bg-colorBackgroundPlaceholder')]}>
      <TextComponentV45 variant="bodyXSRegular" useI18n color={colorTokens.colorTextSubtitle}>
        {notice}
      </TextComponentV45>
    </View>
  );
}

/** The counts of a content and what a member can do with it. */
export function ContentFooter({
  targetId,
  canReact,
  canComment,
  hasReactPermission = true,
  onAddReaction,
  onRemoveReaction,
  onPressComment,
  onPressDonation,
  reactTestID,
  commentTestID,
}: ContentFooterProps) {
  const route = useRouteName();
  const { showSharingBottomModal } = useShareContentService(targetId);
  const isEnableDonation = usePostsStore(postsSelector.getIsEnableDonation(targetId));
  const hasDonations = useFeatureIsOn('donation-content');
  const shares = useFeatureIsOn('share_content');
  const reacts = hasReactPermission && canReact;
  const comments = hasReactPermission && canComment;
  const donates = hasReactPermission && isEnableDonation && hasDonations;

  const [isReacting, setReacting] = useState(false);
  // As wide as the others, and wider when the reaction's name needs it.
  const buttons = [reacts, comments, shares, donates].filter(Boolean).length;
  const reactionWidth: ViewStyle = { minWidth: `${100 / buttons}%` };

  const donate = () => {
    trackEvent({
      event: TrackingEvent.DONATION_BUTTON_CLICKED,
      properties: {
        content_type: usePostsStore.getState().posts[targetId]?.type,
        location: getLocationTracking(route),
      },
    });
    onPressDonation?.();
  };

  return (
    <View>
      <View style={[{ minHeight: 32 }, tw('flex-row items-center px-large pb-small')]}>
        <ContentInteractionCounter contentId={targetId} hasReactPermission={hasReactPermission} />
        <ButtonMarkAsRead postId={targetId} isLite />
      </View>
      {(reacts || comments || donates || shares) && (
        <>
          <DividerV45 className="mx-large" />
          <View style={[{ height: 44 }, tw('flex-row items-center px-small')]}>
            {reacts && (
              <ReactionButton
                targetId={targetId}
                onAdd={onAddReaction}
                onRemove={onRemoveReaction}
                testID={reactTestID}
                onReactionBarStateChange={setReacting}
                style={[reactionWidth, tw(slot, isReacting && 'bg-colorBackgroundStatePressed')]}
              >
                <Label icon="iconLike">reaction:like</Label>
              </ReactionButton>
            )}
            {comments && (
              <ActionItem onPress={onPressComment} testID={commentTestID}>
                <Label icon="iconCommentCloud">post:button_comment</Label>
              </ActionItem>
            )}
            {shares && (
              <ActionItem onPress={showSharingBottomModal}>
                <Label icon="iconShare2">common:text_share</Label>
              </ActionItem>
            )}
            {donates && (
              <ActionItem onPress={donate} testID="content_footer.donate">
                <Label icon="iconDonateOutlined">donation:donate</Label>
              </ActionItem>
            )}
          </View>
        </>
      )}
      {hasReactPermission && <NoticeCannotInteract canReact={canReact} canComment={canComment} />}
    </View>
  );
}
