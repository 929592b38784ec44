import { rootNavigation } from '../../navigation/navigation';
import { usePinContent } from '../../store/content/pinContentStore';
import { useModalStore } from '../../store/modalStore';

/** What administrators can do with a pinned content. */
export function showPinMenu(postId: string, groupId: string) {
  const { showBottomList, hideBottomList } = useModalStore.getState().actions;
  const { updatePinContent } = usePinContent.getState().actions;
  const row = (name: 'unpin' | 'reorder', act: () => void) => ({
    testID: `pin_content_item_menu.${name}`,
    title: `pin:${name}`,
    onPress: () => {
      hideBottomList();
      act();
    },
  });
  showBottomList({
    data: [
      row('unpin', () => {
        void updatePinContent({ postId, unpinGroupIds: [groupId], text: 'pin:unpinned_successfully' });
      }),
      row('reorder', () => rootNavigation.navigate('reordered-pin-content', { groupId })),
    ],
  });
}
