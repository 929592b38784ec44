import { Keyboard } from 'react-native';

import { lazyPart } from '../../baseComponents/lazyPart';
import { SheetSpinner } from './SheetSpinner';
import { showSheet } from './showSheet';
import type { MenuContentProps } from './useMenuContent';

// All that a member can do with a content comes along with it.
const MenuContent = lazyPart(async () => (await import('./MenuContent')).MenuContent, <SheetSpinner />);

/** Opens the menu of a content. */
export function showContentMenu(props: MenuContentProps) {
  Keyboard.dismiss();
  showSheet(<MenuContent {...props} opening={{}} />);
}
