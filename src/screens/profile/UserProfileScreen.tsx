import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { Query } from '../../api/endpoints';
import { HeaderV45 } from '../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { LoadFailed } from '../../components/List/LoadFailed';
import { useCoverHeader } from '../../components/User/useCoverHeader';
import { rootNavigation, useBackPressListener } from '../../navigation/navigation';
import type { ScreenProps } from '../../navigation/routeParams';
import { contentPorts } from '../../store/content/ports';
import { useRewardStore } from '../../store/rewardStore';
import { useCommonController } from '../../store/session/commonController';
import { useUserBadge } from '../../store/session/userBadge';
import { BasicInfo } from './about/BasicInfo';
import { Contact } from './about/Contact';
import { Experiences } from './about/Experiences';
import { CoverHeader } from './header/CoverHeader';
import { UserHeader } from './header/UserHeader';
import { NoUserFound } from './NoUserFound';
import { OwnPages } from './OwnPages';
import { CardsSkeleton, ProfileSkeleton } from './ProfileSkeleton';
import { showProfileMenu } from './showProfileMenu';
import { useProfile } from './useProfile';

function Profile({ userId, params }: { userId: string; params?: Query }) {
  const { bottom } = useSafeAreaInsets();
  const {
    shown,
    known: profile,
    isCurrentUser,
    isRefused,
    isUnanswered,
    reload,
  } = useProfile(userId, params);
  const ownId = useCommonController((state) => state.myProfile.id);
  const ownBadges = useUserBadge((state) => state.showingBadges);
  const pictures = useCoverHeader({
    id: ownId,
    uploadCallback: (kind) => {
      if (kind === 'avatar') contentPorts.refreshHome(); // own posts show it too
      void useRewardStore.getState().actions.getMissionsSummary();
    },
  });
  useBackPressListener(rootNavigation.goBack);

  if (isRefused) return <NoUserFound />;
  const menu = shown &&
    profile &&
    !isCurrentUser && { type: 'menu', onPress: () => showProfileMenu(profile) };
  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        hasShadow={false}
        useI18n
        headerTitle={{ title: { text: 'profile:header_profile' } }}
        rightAction={menu ? [{ ...menu, type: 'menu', testID: 'user_profile.menu' }] : undefined}
      />
      {profile ? (
        <ScrollView testID="user_profile" contentContainerStyle={{ paddingBottom: bottom + 16 }}>
          <CoverHeader
            pictures={isCurrentUser ? pictures : undefined}
            isAwaited={!shown}
            bgImg={profile.backgroundImgUrl}
            avatar={profile.avatar}
            name={profile.fullname}
            nftLinkedType={shown?.nftLinkedType}
          />
          <UserHeader
            fullname={profile.fullname}
            username={profile.username}
            latestWork={profile.latestWork}
            isVerified={profile.isVerified}
            canDm={profile.canDm}
            isCurrentUser={isCurrentUser}
            showingBadges={isCurrentUser ? ownBadges : profile.showingBadges}
            nftLinkedType={shown?.nftLinkedType}
            handleEditBadge={() => rootNavigation.navigate('user-badge-collection')}
          />
          {!shown ? (
            isUnanswered ? (
              <LoadFailed onRetry={reload} />
            ) : (
              <CardsSkeleton />
            )
          ) : isCurrentUser ? (
            <OwnPages isMain={!profile.primaryId} />
          ) : (
            <View style={tw('p-large gap-large')}>
              <BasicInfo profile={profile} />
              <Contact profile={profile} />
              <Experiences
                userWorkExperience={shown.userWorkExperience}
                loading={shown.loadingWorkExperience}
                hasFailed={shown.hasWorkFailed}
                onRetry={reload}
              />
            </View>
          )}
        </ScrollView>
      ) : isUnanswered ? (
        <LoadFailed onRetry={reload} style={tw('flex-1')} />
      ) : (
        <ProfileSkeleton />
      )}
    </View>
  );
}

/** A member's profile: the own one leads to its pages, another one's tells what its owner lets others see. */
export function UserProfileScreen({ route }: ScreenProps<'user-profile'>) {
  const { userId = '', params } = route.params;
  return <Profile key={userId} userId={userId} params={params} />;
}
