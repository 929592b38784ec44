import type { TagRecord } from '../../../api/contentTypes';
import { rootNavigation } from '../../../navigation/navigation';
import { showAlert, useModalStore } from '../../../store/modalStore';
import { useTagsStore } from './tagsStore';

const askToDelete = (communityId: string, id: string) =>
  showAlert({
    useV45: true,
    title: 'tags:delete_tag_confirm',
    content: 'tags:do_you_want_to_delete_this_tag',
    cancelBtn: true,
    confirmLabel: 'common:btn_delete',
    confirmBtnProps: { type: 'ghost', variant: 'destructive' },
    onConfirm: () => void useTagsStore.getState().actions.deleteTag(communityId, id),
  });

/** What can be done with a tag that no content carries yet. */
export function showTagMenu(communityId: string, tag: TagRecord) {
  const { showBottomList, hideBottomList } = useModalStore.getState().actions;
  const row = (title: string, leftIcon: string, act: () => void) => ({
    title,
    leftIcon,
    onPress: () => {
      hideBottomList();
      act();
    },
  });
  showBottomList({
    data: [
      row('common:btn_edit', 'iconEdit', () => rootNavigation.navigate('edit-tag', { tag })),
      row('common:btn_delete', 'iconDelete', () => askToDelete(communityId, tag.id)),
    ],
  });
}
