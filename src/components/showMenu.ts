import type { IconName, LegacyIconName } from '../baseComponents/icons/iconNames';
import type { TextKey } from '../locales/i18n';
import { useModalStore } from '../store/modalStore';
import type { BottomListOptions } from '../store/modalTypes';

interface MenuRow {
  title: TextKey;
  icon?: IconName | LegacyIconName;
  testID?: string;
  act: () => unknown;
}

/** Offers these actions, without those that are false. The one that is chosen closes the menu first. */
export function showMenu(rows: (MenuRow | false)[], looks?: Omit<BottomListOptions, 'data'>) {
  const { showBottomList, hideBottomList } = useModalStore.getState().actions;
  showBottomList({
    ...looks,
    data: rows
      .filter((row) => row !== false)
      .map(({ icon, act, ...row }) => ({
        ...row,
        leftIcon: icon,
        onPress: () => {
          hideBottomList();
          void act();
        },
      })),
  });
}
