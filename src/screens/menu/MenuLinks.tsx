import { Fragment } from 'react';
import { View } from 'react-native';

import { DividerV45 } from '../../baseComponents/v4.5/List/DividerV45';
import { DocumentItem } from '../../baseComponents/v4.5/List/DocumentItem';
import { tw } from '../../baseComponents/v4.5/tw';
import type { TextKey } from '../../locales/i18n';
import { rootNavigation } from '../../navigation/navigation';

const links: [label: TextKey, icon: string, open: () => void][] = [
  [
    'notification:notification_settings.title',
    'iconNotification',
    () => rootNavigation.navigate('noti-settings'),
  ],
  ['settings:title_blocking', 'iconUserBlock', () => rootNavigation.navigate('blocking')],
];

/** The ways to the member's settings. */
export const MenuLinks = () => (
  <View style={tw('rounded-lg bg-colorBackgroundPrimary px-large')}>
    {links.map(([label, icon, open], place) => (
      <Fragment key={label}>
        {place > 0 && <DividerV45 />}
        <DocumentItem
          type="childrenItem"
          label={label}
          leftIcon={icon}
          rightIcon="iconChevronRight"
          onPress={open}
        />
      </Fragment>
    ))}
  </View>
);
