import { View } from 'react-native';

import { DocumentItem } from '../../baseComponents/v4.5/List/DocumentItem';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { rootNavigation } from '../../navigation/navigation';
import { useCommonController } from '../../store/session/commonController';

const usualHours = 48;

/** Lets a member have one more profile, as often and as many as the service allows. */
export function CreateProfileRow() {
  const t = useT();
  const count = useCommonController((state) => state.listProfile.length);
  const maxProfiles = useCommonController((state) => state.maxProfiles) ?? 0;
  const limitCreatingTime = useCommonController((state) => state.limitCreatingTime) ?? 0;
  const canCreate = useCommonController((state) => state.canCreateNewProfile);
  if (count > maxProfiles) return null;
  const hours = Math.round(limitCreatingTime / 3600) || usualHours;
  return (
    <View style={tw('px-large')}>
      <DocumentItem
        type="childrenItem"
        testID="menu.create_profile"
        leftIcon="iconAdd"
        label={t('menu:switch_profile:create_new_profile:title')}
        subText={t('menu:switch_profile:create_new_profile:description')
          .replace('(hours)', String(hours))
          .replace('(profiles)', String(maxProfiles))}
        disabled={!canCreate}
        onPress={() => rootNavigation.navigate('create-profile')}
      />
    </View>
  );
}
