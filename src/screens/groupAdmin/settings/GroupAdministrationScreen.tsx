import { View } from 'react-native';

import { DividerV45 } from '../../../baseComponents/v4.5/Divider/DividerV45';
import { DocumentItem } from '../../../baseComponents/v4.5/DocumentItem/DocumentItem';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { withCustomShadow } from '../../../baseComponents/v4.5/Shadow/withCustomShadow';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { PermissionKey } from '../../../config/permissionKeys';
import type { TextKey } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import type { ScreenProps } from '../../../navigation/routeParams';
import { useHasPermission } from '../../community/place';

const Header = withCustomShadow(HeaderV45);
const info = [PermissionKey.EDIT_INFO, PermissionKey.EDIT_PRIVACY];
const admins = [
  PermissionKey.ROLE_COMMUNITY_ADMIN,
  PermissionKey.ROLE_COMMUNITY_OWNER,
  PermissionKey.ROLE_GROUP_ADMIN,
];
const policy = [PermissionKey.EDIT_JOIN_SETTING, ...admins];

interface Row {
  name: string;
  icon: string;
  label: TextKey;
  isShown: boolean;
  open: () => void;
}

/** Where those who look after a community or group find its settings, each as far as their rights go. */
export function GroupAdministrationScreen({ route }: ScreenProps<'group-admin'>) {
  const { communityId, groupId = '', typeGroup = 'group' } = route.params;
  const rows: Row[] = [
    {
      name: 'general_info',
      icon: 'iconTermOutlined',
      label: 'settings:title_profile_info',
      isShown: useHasPermission(groupId, info),
      open: () => rootNavigation.navigate('general-info', { communityId, groupId, typeGroup }),
    },
    {
      name: 'membership_policy',
      icon: 'iconUserTextOutlined',
      label: 'settings:membership_policy_settings:title',
      isShown: useHasPermission(groupId, policy),
      open: () =>
        rootNavigation.navigate(
          'membership-policy-settings',
          typeGroup === 'community' ? { communityId, groupId, type: typeGroup } : { groupId },
        ),
    },
    {
      name: 'scheduled_contents',
      icon: 'iconCalendarOutlined',
      label: 'settings:title_header_schedule_content',
      isShown: useHasPermission(groupId, admins),
      open: () => rootNavigation.navigate('scheduled-contents-admin', { groupId }),
    },
  ];
  return (
    <View testID="group_administration" style={tw('flex-1 bg-colorBackgroundSurface')}>
      <Header
        disableInsetTop={false}
        hasShadow={false}
        useI18n
        headerTitle={{ title: { text: 'groups:group_menu:label_group_administration' } }}
      />
      <View style={tw('bg-colorBackgroundPrimary px-large py-small')}>
        {rows.map(
          ({ name, icon, label, isShown, open }, place) =>
            isShown && (
              <View key={name}>
                {place > 0 && <DividerV45 className="my-small" />}
                <DocumentItem
                  testID={`group_administration.${name}`}
                  leftIcon={icon}
                  leftIconTintColor={colorTokens.colorIconDefault}
                  label={label}
                  rightIcon="iconChevronRight"
                  rightIconTintColor={colorTokens.colorIconDefault}
                  onPress={open}
                />
              </View>
            ),
        )}
      </View>
    </View>
  );
}
