import { ContentAlertPermissionSettings } from '../../../components/ContentSettings/putEditSettings';
import { ResponseCode } from '../../../config/responseCode';
import { usePostsStore } from '../../../store/content/postsStore';
import { showAlert } from '../../../store/modalStore';
import { codeOf } from '../../../utils/codeOf';

/** Names the groups in which the member may not make quizzes. */
export const showAlertAudienceListWithNoPermissionQuiz = (audiences: { name?: string }[]) =>
  showAlert({
    useV45: true,
    title: 'post:post_setting_permissions_alert.title',
    children: (
      <ContentAlertPermissionSettings audienceListNames={audiences.map(({ name }) => name).join(', ')} />
    ),
    cancelBtn: true,
    onConfirm: null,
  });

/** Whether a failure was of this kind, and is shown now. */
export function showGroupsWithoutPermission(failure: unknown, contentId: string) {
  if (codeOf(failure) !== ResponseCode.Post.QUIZ_NO_CRUD_PERMISSION_AT_GROUP) return false;
  const { meta } = failure as { meta?: { errors?: { groupsDenied?: string[] } } };
  const groups = usePostsStore.getState().posts[contentId]?.audience?.groups ?? [];
  const denied = groups.filter(({ id }) => meta?.errors?.groupsDenied?.includes(id));
  if (denied.length) showAlertAudienceListWithNoPermissionQuiz(denied);
  return denied.length > 0;
}
