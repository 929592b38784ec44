import { lazy, Suspense } from 'react';
import { Keyboard } from 'react-native';

import { SheetSpinner } from './SheetSpinner';
import { showSheet } from './showSheet';
import type { MenuContentProps } from './useMenuContent';

// All that a member can do with a content comes along with it.
const MenuContent = lazy(() => import('./MenuContent').then((file) => ({ default: file.MenuContent })));

/** Opens the menu of a content. */
export function showMenu(props: MenuContentProps) {
  Keyboard.dismiss();
  showSheet(
    <Suspense fallback={<SheetSpinner />}>
      <MenuContent {...props} />
    </Suspense>,
  );
}
