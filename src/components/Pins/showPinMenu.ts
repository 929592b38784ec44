import { rootNavigation } from '../../navigation/navigation';
import { usePinContent } from '../../store/content/pinContentStore';
import { showMenu } from '../showMenu';

/** Opens the menu that administrators have for a pinned content. */
export function showPinMenu(postId: string, groupId: string) {
  const { updatePinContent } = usePinContent.getState().actions;
  showMenu([
    {
      testID: 'pin_content_item_menu.unpin',
      title: 'pin:unpin',
      act: () => updatePinContent({ postId, unpinGroupIds: [groupId], text: 'pin:unpinned_successfully' }),
    },
    {
      testID: 'pin_content_item_menu.reorder',
      title: 'pin:reorder',
      act: () => rootNavigation.navigate('reordered-pin-content', { groupId }),
    },
  ]);
}
