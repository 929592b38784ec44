import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import type { ContentRecord } from '../../../api/contentTypes';
import { sameMember } from '../../../api/memberSession';
import { streamApi } from '../../../api/streamApi';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { useToastFoot } from '../../../baseComponents/Toast/toastFoot';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { IconButtonComponent } from '../../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { ShadowView } from '../../../baseComponents/v4.5/Shadow/ShadowView';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { showAlertCreateArticleNotSupported } from '../../../components/alerts/showAlertCreateArticleNotSupported';
import { showSheet } from '../../../components/Content/showSheet';
import { RescheduleModal } from '../../../components/Schedule/RescheduleModal';
import { TimeView } from '../../../components/Time/TimeView';
import { useT } from '../../../locales/i18n';
import { currentScreen, rootNavigation } from '../../../navigation/navigation';
import { handleSeriesTagsError } from '../../../store/content/compose/validateSeriesTags';
import { getContentDetail } from '../../../store/content/contentDetail';
import { usePostsStore } from '../../../store/content/postsStore';
import { publishArticle } from '../../../store/content/publishArticle';
import { saveSeriesTags } from '../../../store/content/saveSeriesTags';
import { relistScheduled } from '../../../store/content/yourContentManagementStore';
import { useUserIdAuth } from '../../../store/session/authSelectors';
import { showFailure } from '../../../store/showFailure';
import { isRefusal } from '../../../utils/isRefusal';
import { scheduledErrorMessage } from './scheduledErrorMessage';

const idsOf = (items?: { id: string }[] | null) => (items ?? []).map(({ id }) => id);

/** What the author can do with a content that waits for its time. */
function useContentScheduleView(content: ContentRecord) {
  const { id, type, audience, series, tags } = content;
  const t = useT();
  const [isRescheduling, setRescheduling] = useState(false);
  const [isPublishing, setPublishing] = useState(false);
  const [failure, setFailure] = useState('');

  const askToFit = (error: unknown, onNext: () => void) =>
    handleSeriesTagsError({
      error,
      held: { series: series ?? [], tags: tags ?? [] },
      keep: (fitting) => saveSeriesTags(content, fitting),
      onNext,
    });

  const reschedule = async () => {
    const isInFront = currentScreen();
    const open = () => isInFront() && showSheet(<RescheduleModal content={content} />);
    setRescheduling(true);
    try {
      // What no longer fits its groups would keep it from going out.
      const groups = idsOf(audience?.groups);
      await streamApi.validateSeriesTags({ groups, series: idsOf(series), tags: idsOf(tags) });
      open();
    } catch (error) {
      if (isInFront()) askToFit(error, open);
    } finally {
      setRescheduling(false);
    }
  };
  const publishNow = async () => {
    const isSame = sameMember();
    setPublishing(true);
    let isUnanswered = false;
    if (type === 'ARTICLE') {
      await publishArticle(id, (error) => {
        isUnanswered = !isRefusal(error);
        askToFit(error, () => void publishNow());
      });
    } else {
      await usePostsStore.getState().actions.putEditPost({
        id,
        isHandleSeriesTagsError: false,
        errorMessageHandler: (message, error) => {
          isUnanswered = Boolean(error) && !isRefusal(error);
          if (isUnanswered) showFailure(error);
          else setFailure(message);
        },
      });
    }
    if (isUnanswered && isSame()) {
      // It may be out all the same. Otherwise another try may do.
      relistScheduled(id);
      await getContentDetail(id, type);
    }
    setPublishing(false);
  };
  const editPost = () =>
    type === 'ARTICLE'
      ? showAlertCreateArticleNotSupported(true)
      : rootNavigation.navigate('create-post', { postId: id, replaceWithDetail: false });
  const displayErrorMessage = scheduledErrorMessage(content, t) || failure;
  return { editPost, reschedule, publishNow, isRescheduling, isPublishing, displayErrorMessage };
}

/** At the foot of a content that waits for its time: when that is, or why it did not go out. */
export function ContentScheduleView({
  content,
  style,
}: {
  content: ContentRecord;
  style?: StyleProp<ViewStyle>;
}) {
  const t = useT();
  const foot = useToastFoot();
  const userId = useUserIdAuth();
  // Whoever looks after the group reads it only.
  const isMine = content.actor?.id === userId;
  const { isRescheduling, isPublishing, displayErrorMessage, ...act } = useContentScheduleView(content);
  const isBusy = isRescheduling || isPublishing;
  return (
    <ShadowView variant="shadow4" className="bg-colorBackgroundPrimary" style={style}>
      <View ref={foot} testID="content_schedule" style={tw('p-large gap-base')}>
        <View style={tw('flex-row items-center gap-small')}>
          <Icon icon="iconCalendar" size={32} tintColor={colorTokens.colorIconDefault} />
          <View style={tw('flex-1')}>
            <TextComponentV45 variant="bodyMSemiBold" useI18n>
              post:scheduled_content
            </TextComponentV45>
            <TimeView
              time={content.scheduledAt ?? undefined}
              textProps={{ variant: 'bodySRegular', color: colorTokens.colorTextSubtitle }}
            />
          </View>
          {isMine && displayErrorMessage !== '' && (
            <IconButtonComponent.Tertiary
              size="large"
              icon="iconEdit"
              aria-label={t('post:post_menu_edit')}
              onPress={act.editPost}
            />
          )}
        </View>
        {displayErrorMessage !== '' ? (
          <View
            role="alert"
            style={tw(
              'flex-row items-center gap-tiny rounded-lg px-small py-tiny bg-colorNotificationDestructiveShade',
            )}
          >
            <Icon icon="iconInfo" size={16} tintColor={colorTokens.colorIconDestructive} />
            <TextComponentV45
              variant="bodySMedium"
              color={colorTokens.colorTextBodyDestructive}
              className="flex-1"
            >
              {displayErrorMessage}
            </TextComponentV45>
          </View>
        ) : (
          isMine && (
            <View style={tw('flex-row gap-large')}>
              <ButtonV45.Primary
                type="ghost"
                size="large"
                useI18n
                loading={isRescheduling}
                disabled={isBusy}
                onPress={() => void act.reschedule()}
                className="flex-1"
              >
                post:reschedule
              </ButtonV45.Primary>
              <ButtonV45.Primary
                size="large"
                useI18n
                loading={isPublishing}
                disabled={isBusy}
                onPress={() => void act.publishNow()}
                className="flex-1"
              >
                post:publish_now
              </ButtonV45.Primary>
            </View>
          )
        )}
      </View>
    </ShadowView>
  );
}
