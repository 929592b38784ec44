/*
 * Opens the menu of a tag, with editing and deleting. Editing leads to a screen that gets the
 * whole record; deleting first asks in an alert, and only its confirmation reaches the tags store.
 */
import type { TagRecord } from '../../../api/contentTypes';
import { showMenu } from '../../../components/showMenu';
import { rootNavigation } from '../../../navigation/navigation';
import { showAlert } from '../../../store/modalStore';
import { useTagsStore } from './tagsStore';

const askToDelete = (communityId: string, id: string) =>
  showAlert({
    useV45: true,
    title: 'tags:delete_tag_confirm',
    content: 'tags:do_you_want_to_delete_this_tag',
    cancelBtn: true,
    confirmLabel: 'common:btn_delete',
    confirmBtnProps: { type: 'ghost', variant: 'destructive' },
    // The id names the tag to the service, while communityId tells the store which list to take it
    // out of.
    onConfirm: () => void useTagsStore.getState().actions.deleteTag(communityId, id),
  });

/** What can be done with a tag that no content carries yet. */
export function showTagMenu(communityId: string, tag: TagRecord) {
  showMenu([
    {
      title: 'common:btn_edit',
      icon: 'iconEdit',
      act: () => rootNavigation.navigate('edit-tag', { tag }),
    },
    { title: 'common:btn_delete', icon: 'iconDelete', act: () => askToDelete(communityId, tag.id) },
  ]);
}
