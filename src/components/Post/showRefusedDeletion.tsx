import type { ContentRecord } from '../../api/contentTypes';
import { PermissionKey } from '../../config/permissionKeys';
import { removeAudiencesFromPost } from '../../store/content/removeAudiencesFromPost';
import { showAlert } from '../../store/modalStore';
import { useMyPermissionsStore } from '../../store/myPermissionsStore';
import { AlertDeleteAudiences } from './AlertDeleteAudiences';

/** Some groups keep their posts: offers to take the post out of all others, to who may do that. */
export function showRefusedDeletion({ id, audience }: ContentRecord, refused: unknown[]) {
  const groups = audience?.groups ?? [];
  if (!refused.length || !groups.length) return;
  const ids = refused.map((one) => (typeof one === 'string' ? one : (one as { id: string }).id));
  const named = groups.filter((group) => ids.includes(group.id));
  const mayManage = useMyPermissionsStore
    .getState()
    .actions.shouldHavePermissionOnSomeAudience(groups, PermissionKey.CRUD_POST_ARTICLE);
  const title = 'post:title_delete_audiences_of_post';
  if (mayManage) {
    showAlert({
      useV45: true,
      title,
      children: <AlertDeleteAudiences data={named} textContent="post:content_delete_audiences_of_post" />,
      cancelBtn: true,
      confirmLabel: 'common:text_remove',
      confirmBtnProps: { type: 'ghost', variant: 'destructive' },
      onConfirm: () => void removeAudiencesFromPost({ id, listAudiences: ids }),
    });
  } else {
    showAlert({
      useV45: true,
      title,
      children: <AlertDeleteAudiences data={named} textContent="post:content_not_able_delete_of_post" />,
      confirmLabel: 'common:btn_close',
    });
  }
}
