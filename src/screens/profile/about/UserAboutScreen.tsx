import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { WorkExperienceRecord } from '../../../api/userTypes';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { rootNavigation } from '../../../navigation/navigation';
import { useMenuController } from '../../../store/profile/menuController';
import { useUserProfileStore } from '../../../store/profile/userProfileStore';
import { useCommonController } from '../../../store/session/commonController';
import { OwnProfile } from '../OwnProfile';
import { BasicInfo } from './BasicInfo';
import { Contact } from './Contact';
import { Experiences } from './Experiences';

/** Who comes by a link has not been on the own profile, which loads the places of work; others may have been opened since. */
async function loadWork(userId: string) {
  const { data, actions } = useUserProfileStore.getState();
  if (data.id === userId) return;
  actions.openOwnProfile(userId);
  await actions.getWorkExperience(userId);
}

function editWork(item: WorkExperienceRecord | null) {
  useMenuController.getState().actions.setSelectedWorkItem(item);
  rootNavigation.navigate('add-work');
}

export function UserAbout() {
  const { bottom } = useSafeAreaInsets();
  const profile = useCommonController((state) => state.myProfile);
  const isFocused = useIsFocused();
  const work = useUserProfileStore((state) => state.userWorkExperience);
  const isOwn = useUserProfileStore((state) => state.data.id === profile.id);
  const isLoading = useUserProfileStore((state) => state.loadingWorkExperience) || !isOwn;
  const hasFailed = useUserProfileStore((state) => state.hasWorkFailed);
  const [leavingId, setLeavingId] = useState<string>();
  const { id } = profile;
  useEffect(() => {
    if (id && isFocused) void loadWork(id);
  }, [id, isFocused]);

  const remove = async ({ id: workId }: WorkExperienceRecord) => {
    if (leavingId) return;
    setLeavingId(workId);
    await useUserProfileStore.getState().actions.deleteWorkExperience(workId);
    setLeavingId(undefined);
  };
  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        hasShadow={false}
        useI18n
        headerTitle={{ title: { text: 'user:user_tab_types:title_about' } }}
      />
      <ScrollView
        testID="user_about"
        contentContainerStyle={[tw('px-large pt-small gap-large'), { paddingBottom: bottom + 16 }]}
      >
        <BasicInfo profile={profile} onEdit={() => rootNavigation.navigate('edit-basic-info')} />
        <Contact profile={profile} onEdit={() => rootNavigation.navigate('edit-contact')} />
        <Experiences
          userWorkExperience={isOwn ? work : []}
          loading={isLoading}
          hasFailed={hasFailed}
          onRetry={() => void useUserProfileStore.getState().actions.getWorkExperience(id ?? '')}
          leavingId={leavingId}
          addExperience={() => editWork(null)}
          onEdit={editWork}
          onRemove={(item) => void remove(item)}
        />
      </ScrollView>
    </View>
  );
}

/** What the member tells of themselves, and the ways to change it. */
export const UserAboutScreen = () => <OwnProfile Page={UserAbout} />;
