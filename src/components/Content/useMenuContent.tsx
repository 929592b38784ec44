import type { ContentRecord, PostType } from '../../api/contentTypes';
import { currentScreen, rootNavigation } from '../../navigation/navigation';
import { editNotificationSettings } from '../../store/content/contentNotifications';
import { deleteContent } from '../../store/content/deleteContent';
import { usePostsStore } from '../../store/content/postsStore';
import { savePost, unsavePost } from '../../store/content/savedContents';
import { showAlert, useModalStore } from '../../store/modalStore';
import { showAlertCreateArticleNotSupported } from '../alerts/showAlertCreateArticleNotSupported';
import { openContentSettingsModal } from '../ContentSettings/openContentSettingsModal';
import { askToDeleteQuiz, askToEditQuiz } from '../Quiz/quizActions';
import { EditDonation } from './EditDonation';
import { ReportContent } from './ReportContent';
import { SeriesContentModal } from './SeriesContentModal';
import { showSheet } from './showSheet';

export interface MenuContentProps {
  data: ContentRecord;
  contentType: PostType;
  /** The content's own page has opened the menu. */
  isFromDetail?: boolean;
  handleDeletePostSuccess?: () => void;
  /** Is told the groups that refused the deletion of a post. */
  handleDeletePostError?: (groupIds: unknown[]) => void;
}

const deletions = {
  POST: ['post:title_delete_post', 'post:content_delete_post'],
  ARTICLE: ['article:title.delete', 'post:content_delete_article'],
  SERIES: ['series:title.delete', 'series:content_delete_series'],
} as const satisfies Record<PostType, unknown>;

const hideModal = () => useModalStore.getState().actions.hideModal();

/** The actions behind the rows of a content's menu. The menu makes way first. */
export function useMenuContent({
  data: { id, actor, quiz },
  contentType: type,
  isFromDetail = false,
  handleDeletePostSuccess,
  handleDeletePostError,
}: MenuContentProps) {
  const edit = {
    POST: () => rootNavigation.navigate('create-post', { postId: id, replaceWithDetail: !isFromDetail }),
    ARTICLE: () => showAlertCreateArticleNotSupported(true),
    SERIES: () => rootNavigation.navigate('create-series', { seriesId: id, isFromDetail }),
  };
  const [title, content] = deletions[type];
  const deletion = {
    id,
    callbackSuccess: handleDeletePostSuccess,
    callbackError: type === 'POST' ? handleDeletePostError : undefined,
  };

  /** The sheet moves away first: screens and alerts take the place that it had. */
  const closing =
    <Values extends unknown[]>(act: (...values: Values) => unknown) =>
    (...values: Values) => {
      hideModal();
      void act(...values);
    };
  return {
    onPressEdit: closing(edit[type]),
    onPressEditSettings: () => openContentSettingsModal(id, type),
    onPressSave: closing((isSaved: boolean) => (isSaved ? unsavePost : savePost)(id, type)),
    onPressSEOContent: closing(async () => {
      const isInFront = currentScreen();
      // That page begins with what the service has now.
      await usePostsStore.getState().actions.getContentDetail(id, type, false);
      if (isInFront()) rootNavigation.navigate('seo-content', { contentId: id });
    }),
    onPressPin: closing(() => rootNavigation.navigate('pin-content', { postId: id })),
    onPressNotificationSettingContent: closing((isEnabled: boolean) =>
      editNotificationSettings(id, !isEnabled, type === 'ARTICLE' ? 'article' : 'post'),
    ),
    onPressViewSeries: () =>
      useModalStore.getState().actions.showModal({
        isOpen: true,
        isFullScreen: true,
        titleFullScreen: 'common:btn_view_series',
        ContentComponent: <SeriesContentModal id={id} />,
      }),
    onPressCUDQuiz: closing(() => rootNavigation.navigate('entry-quiz', { postId: id })),
    onPressEditQuiz: closing(() => quiz && askToEditQuiz(quiz.id)),
    onPressDeleteQuiz: closing(() => quiz && askToDeleteQuiz(quiz.id, id)),
    onPressReport: () =>
      showSheet(
        <ReportContent targetId={id} targetType={type === 'ARTICLE' ? 'ARTICLE' : 'POST'} actor={actor} />,
      ),
    onPressHideContent: closing(() =>
      rootNavigation.navigate('select-group-hide-content', { contentId: id }),
    ),
    onPressEditDonation: () => showSheet(<EditDonation contentId={id} />),
    onPressDeleteContent: closing(() =>
      showAlert({
        useV45: true,
        title,
        content,
        cancelBtn: true,
        confirmLabel: 'common:btn_delete',
        confirmBtnProps: { type: 'ghost', variant: 'destructive' },
        onConfirm: () => void deleteContent(type, deletion),
      }),
    ),
  };
}
