import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { Header } from '../../baseComponents/Header/Header';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { askToDiscardChanges, useLeaveQuestion } from '../../components/alerts/useLeaveQuestion';
import { type ReportReason, ReportReasons } from '../../components/Content/ReportContent';
import { PageScroll } from '../../components/frame/PageScroll';
import { getPreviousRoute, rootNavigation } from '../../navigation/navigation';
import type { ScreenProps } from '../../navigation/routeParams';
import { usePostsStore } from '../../store/content/postsStore';
import { useTimelineStore } from '../../store/content/timelineStore';
import { useHomeStore } from '../home/homeStore';
import { isChosen, isHiddenEverywhere, useHiddenContent } from './hiddenContentStore';

/** Why a content is to be hidden. */
export function SelectReasonHideContentScreen({ navigation }: ScreenProps<'select-reason-hide-content'>) {
  const { contentId, groupsCanHide, isLoading } = useHiddenContent();
  const [reason, setReason] = useState<ReportReason>();
  const groupIds = groupsCanHide.filter(isChosen).map(({ id }) => id);
  const finish = useLeaveQuestion(isLoading || reason !== undefined, (leave) => {
    const isSending = useHiddenContent.getState().isLoading;
    if (!isSending) askToDiscardChanges(leave);
  });
  // Reloaded, or left to another profile: the groups are chosen first.
  useEffect(() => {
    if (!contentId) rootNavigation.goBack();
  }, [contentId]);

  const hide = async () => {
    if (!reason) return;
    const { allGroups, actions } = useHiddenContent.getState();
    if (!(await actions.hideContent({ reasonType: reason.id, groupIds }))) return;
    const isGone = isHiddenEverywhere(allGroups, groupIds);
    if (isGone) useHomeStore.getState().actions.removeContentFeedActive(contentId);
    else void usePostsStore.getState().actions.getContentDetail(contentId, undefined, false);
    useTimelineStore.getState().actions.removeContentFeedActiveByGroupIds(groupIds, contentId);
    const { name = '' } = getPreviousRoute(navigation, 2);
    // The content's own page goes, too, when nobody reads it any more.
    const isOnItsPage = ['post-detail', 'article-detail'].includes(name);
    finish(() => rootNavigation.pop(isGone && isOnItsPage ? 3 : 2));
  };
  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <Header
        useI18n
        title="common:hide_content"
        buttonText="common:btn_save"
        buttonProps={{ disabled: !groupIds.length || !reason || isLoading, loading: isLoading }}
        onPressButton={() => void hide()}
      />
      <PageScroll contentContainerStyle={tw('p-large gap-small')}>
        <TextComponentV45 variant="bodyMMedium" useI18n>
          common:pick_reason_what_you_want_to_hide_this_content
        </TextComponentV45>
        <ReportReasons reasonState={reason} setReasonState={setReason} />
      </PageScroll>
    </View>
  );
}
