import { StyleSheet, View } from 'react-native';

import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { IconButtonComponent } from '../../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { Block } from '../../../components/frame/Block';
import { ProfileAvatar } from '../../../components/User/ProfileAvatar';
import { TextName } from '../../../components/User/TextName';
import { UserBadge } from '../../../components/User/UserBadge';
import { VerifiedView } from '../../../components/User/VerifiedView';
import { useSpoken } from '../../../locales/spoken';
import { rootNavigation } from '../../../navigation/navigation';
import { useCommonController } from '../../../store/session/commonController';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { openSwitcher } from './openSwitcher';
import { VerifyWarning } from './VerifyWarning';

function openOwnProfile() {
  const { id } = useCommonController.getState().myProfile;
  rootNavigation.navigate('user-profile', { userId: id });
  trackEvent({ event: TrackingEvent.OWN_PROFILE_VIEWED, sendWithUserId: true });
}

const Shape = () => (
  <View aria-busy style={tw('flex-row items-center gap-small')}>
    <Block width={40} height={40} borderRadius={20} />
    <View style={tw('flex-1 gap-small')}>
      <Block width={140} />
      <Block width={90} />
    </View>
  </View>
);

/** Who is signed in, and the ways to the own profile, to the other ones and to the identity check. */
export function MenuHeader() {
  const spoken = useSpoken();
  const profile = useCommonController((state) => state.myProfile);
  const isLoadingProfiles = useCommonController((state) => state.loadingListProfile);
  const type = useCommonController((state) => state.ownershipNFTType);
  const { id, fullname, avatar, username = '', isVerified, showingBadges } = profile;
  return (
    <View style={tw('rounded-lg bg-colorBackgroundPrimary overflow-hidden')}>
      <View style={tw('p-large gap-small')}>
        {id ? (
          <View style={tw('flex-row items-center gap-small')}>
            <TouchableFade
              testID="menu.own_profile"
              role="none"
              accessible={false}
              tabIndex={-1}
              onPress={openOwnProfile}
              style={tw('flex-1 flex-row items-center gap-small')}
            >
              {/* Keyboards and readers find this one: inside a button they would not reach the mark. */}
              <TouchableFade
                aria-label={`${fullname}, @${username}`}
                onPress={openOwnProfile}
                style={[StyleSheet.absoluteFill, { pointerEvents: 'none' }]}
              />
              <ProfileAvatar source={avatar} nftLinkedType={type} />
              <View style={tw('flex-1')}>
                <View style={tw('flex-row items-center')}>
                  <TextName label={fullname} isNFT={type === 'opnft' || type === 'opounft'} />
                  <VerifiedView isVerified={isVerified} disabled={false} placement="bottom" />
                </View>
                <View style={tw('flex-row items-center')}>
                  <TextComponentV45.BodyMRegular
                    numberOfLines={1}
                    color={colorTokens.colorTextSubtitle}
                    className="shrink"
                  >
                    {`@${username}`}
                  </TextComponentV45.BodyMRegular>
                  {(type === 'ounft' || type === 'opounft') && (
                    <Icon icon="iconNFTUsername" size={16} style={{ marginLeft: 2 }} />
                  )}
                </View>
              </View>
            </TouchableFade>
            <IconButtonComponent.Secondary
              type="ghost"
              icon="iconSwitchAccount"
              testID="menu.switch_profile"
              loading={isLoadingProfiles}
              aria-label={spoken('switchProfile')}
              onPress={() => void openSwitcher()}
              className="rounded-pill"
            />
          </View>
        ) : (
          <Shape />
        )}
        <UserBadge
          isInMenuTab
          showingBadges={showingBadges}
          onPress={() => rootNavigation.navigate('user-badge-collection')}
          style={{ marginLeft: 48 }}
        />
      </View>
      <VerifyWarning />
    </View>
  );
}
