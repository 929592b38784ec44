import type { ContentRecord } from '../../../api/contentTypes';
import { openContent } from '../../../components/Content/openContent';
import { showContentMenu } from '../../../components/Content/showContentMenu';
import { trackContentRead } from '../../../components/Content/trackContentRead';
import { useMenuContent } from '../../../components/Content/useMenuContent';
import { showRefusedDeletion } from '../../../components/Post/showRefusedDeletion';
import { rootNavigation } from '../../../navigation/navigation';
import { useContentManagementStore } from '../../../store/content/compose/contentManagementStore';
import { useYourContentManagementStore } from '../../../store/content/yourContentManagementStore';

/** What a member does with a content of their own, from its card. */
export function useItemActions(data: ContentRecord) {
  const { id, type = 'POST' } = data;
  const deletion = {
    handleDeletePostSuccess: () => {
      void useContentManagementStore.getState().actions.getTotalContents();
      useYourContentManagementStore.getState().actions.removeContent(id);
    },
    handleDeletePostError: (groupIds: unknown[]) => showRefusedDeletion(data, groupIds),
  };
  const menu = useMenuContent({ data, contentType: type, ...deletion });
  return {
    openMenu: () => showContentMenu({ data, contentType: type, ...deletion }),
    navigateToContentDetail: () => {
      openContent({ id, type });
      trackContentRead(type, 'BODY');
    },
    editDraftContent: () => {
      if (type === 'POST') {
        rootNavigation.navigate('create-post', { draftPostId: id, replaceWithDetail: true });
      } else menu.onPressEdit();
    },
    deleteContent: menu.onPressDeleteContent,
  };
}
