import { View } from 'react-native';

import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { RadioButton } from '../../../baseComponents/v4.5/RadioButton/RadioButton';
import { RowPress } from '../../../baseComponents/v4.5/Selection/RowPress';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { ProfileAvatar } from '../../../components/User/ProfileAvatar';
import { switchToProfile } from '../../../components/User/switchToProfile';
import { TextName } from '../../../components/User/TextName';
import { VerifiedView } from '../../../components/User/VerifiedView';
import { useT } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { useModalStore } from '../../../store/modalStore';
import { type ListedProfile, useCommonController } from '../../../store/session/commonController';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';

const usualHours = 48;
const hide = () => useModalStore.getState().actions.hideModal();

function choose(profile: ListedProfile) {
  hide();
  if (profile.id === useCommonController.getState().myProfile.id) return;
  trackEvent({ event: TrackingEvent.PROFILE_SWITCH_STARTED, sendWithUserId: true });
  switchToProfile(profile);
}

function ProfileRow({ profile }: { profile: ListedProfile }) {
  const own = useCommonController((state) => state.myProfile);
  const isCurrent = profile.id === own.id;
  const { avatar, fullname, username, isVerified, nftLinkedType } = profile;
  const press = () => choose(profile);
  return (
    <RowPress onPress={press}>
      <View style={tw('flex-row items-center gap-base')}>
        <ProfileAvatar customSize={48} source={avatar} nftLinkedType={nftLinkedType} />
        <View style={tw('flex-1 flex-row items-center')}>
          <TextName label={fullname} isNFT={nftLinkedType === 'opnft' || nftLinkedType === 'opounft'} />
          <VerifiedView isVerified={isVerified} />
        </View>
        <RadioButton aria-label={`${fullname}, @${username}`} isChecked={isCurrent} onPress={press} />
      </View>
    </RowPress>
  );
}

/** Lets a member have one more profile, as often and as many as the service allows. */
function CreateProfileRow() {
  const t = useT();
  const { maxProfiles, limitCreatingTime, canCreateNewProfile } = useCommonController();
  const hours = Math.round((limitCreatingTime ?? 0) / 3600) || usualHours;
  return (
    <TouchableFade
      testID="menu.create_profile"
      disabled={!canCreateNewProfile}
      onPress={() => {
        hide();
        rootNavigation.navigate('create-profile');
      }}
      style={tw('flex-row items-center gap-base', !canCreateNewProfile && 'opacity-40')}
    >
      <View
        style={[
          tw('items-center justify-center rounded-pill bg-colorBackgroundPlaceholder'),
          { width: 48, height: 48 },
        ]}
      >
        <Icon icon="iconAdd" size={20} />
      </View>
      <View style={tw('flex-1')}>
        <TextComponentV45.BodyMSemiBold>
          {t('menu:switch_profile:create_new_profile:title')}
        </TextComponentV45.BodyMSemiBold>
        <TextComponentV45.BodySRegular numberOfLines={2} color={colorTokens.colorTextSubtitle}>
          {t('menu:switch_profile:create_new_profile:description')
            .replace('(hours)', String(hours))
            .replace('(profiles)', String(maxProfiles ?? 0))}
        </TextComponentV45.BodySRegular>
      </View>
    </TouchableFade>
  );
}

/** Lets a member go on as another of their profiles, or make one more. */
export function SwitchProfileModal() {
  const profiles = useCommonController((state) => state.listProfile);
  const maxProfiles = useCommonController((state) => state.maxProfiles) ?? 0;
  return (
    <View testID="switch_profile" style={tw('px-large pb-large gap-large')}>
      <TextComponentV45.H5SemiBold role="heading" useI18n>
        menu:switch_profile:title
      </TextComponentV45.H5SemiBold>
      <View role="radiogroup" style={tw('gap-large')}>
        {profiles.map((profile) => (
          <ProfileRow key={profile.id} profile={profile} />
        ))}
      </View>
      {profiles.length <= maxProfiles && <CreateProfileRow />}
    </View>
  );
}
