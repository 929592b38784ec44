import { Keyboard, View } from 'react-native';

import type { MemberRecord } from '../../../api/membershipTypes';
import { AvatarV45 } from '../../../baseComponents/v4.5/Avatar/AvatarV45';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { IconButtonComponent } from '../../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { VerifiedView } from '../../../components/User/VerifiedView';
import { PermissionKey } from '../../../config/permissionKeys';
import { useT } from '../../../locales/i18n';
import { useSpoken } from '../../../locales/spoken';
import { rootNavigation } from '../../../navigation/navigation';
import { useCommunitiesStore } from '../../../store/groups/communitiesStore';
import type { Place } from '../../../store/groups/reloadPlace';
import { useBlockingState } from '../../../store/profile/blockingState';
import { useUserIdAuth } from '../../../store/session/authSelectors';
import { own } from '../../../utils/own';
import { useHasPermission, useIsAdmin } from '../../community/place';
import { openDirectMessage } from '../../profile/header/openDirectMessage';
import { useMemberListStore } from './memberListStore';
import { showMemberMenu } from './showMemberMenu';

/** Ordinary members write to administrators alone, and nobody to those from whom they keep apart. */
function useMayWriteTo(place: Place, { id, isAdmin, directMessagePrivacy }: MemberRecord) {
  const mayWriteToAll = useIsAdmin(place);
  const isKnown = useBlockingState((state) => !state.hasNextRelationship);
  const isApart = useBlockingState((state) => state.listRelationship.includes(id));
  const isMe = useUserIdAuth() === id;
  return !isMe && (mayWriteToAll || isAdmin) && isKnown && !isApart && directMessagePrivacy !== 'NO_ONE';
}

function Member({ place, member }: { place: Place; member: MemberRecord }) {
  const t = useT();
  const spoken = useSpoken();
  const { id, username = '', fullname = '', avatar, isVerified } = member;
  const isMe = useUserIdAuth() === id;
  const team = useCommunitiesStore((state) => own(state.data, place.communityId)?.slug);
  const mayWrite = useMayWriteTo(place, member);
  const mayRemove = useHasPermission(place.groupId, PermissionKey.REMOVE_MEMBER) && !isMe;
  const mayAssign = useHasPermission(place.groupId, PermissionKey.ASSIGN_UNASSIGN_ROLE);
  const open = () => {
    Keyboard.dismiss();
    rootNavigation.navigate('user-profile', { userId: id });
  };
  const name = (
    <TextComponentV45.BodyMMedium numberOfLines={1} className="shrink">
      {fullname}
    </TextComponentV45.BodyMMedium>
  );
  return (
    <View style={tw('flex-row items-center gap-small bg-colorBackgroundPrimary px-large py-small')}>
      <ButtonV45 onPress={open} testID="member_row" className="flex-1 flex-row items-center gap-small">
        <AvatarV45.Large source={avatar} />
        <View style={tw('flex-1')}>
          {isMe || isVerified ? (
            <View style={tw('flex-row items-center')}>
              {name}
              {isMe && (
                <TextComponentV45.BodyMMedium className="shrink-0">{` (${t('common:text_you')})`}</TextComponentV45.BodyMMedium>
              )}
              <VerifiedView isVerified={isVerified} size={16} />
            </View>
          ) : (
            name
          )}
          <TextComponentV45.BodyMRegular numberOfLines={1} color={colorTokens.colorTextSubtitle}>
            {`@${username}`}
          </TextComponentV45.BodyMRegular>
        </View>
      </ButtonV45>
      {mayWrite && (
        <IconButtonComponent.Primary
          type="ghost"
          icon="iconOrveChatV45"
          aria-label={`${t('user:text_send_message')}: ${fullname}`}
          onPress={() => {
            Keyboard.dismiss();
            void openDirectMessage(username, team);
          }}
        />
      )}
      {(mayRemove || mayAssign) && (
        <IconButtonComponent.Tertiary
          icon="iconMoreVertical"
          aria-label={`${spoken('menu')}: ${fullname}`}
          onPress={() => showMemberMenu(place, member, { mayRemove, mayAssign })}
        />
      )}
    </View>
  );
}

export function MemberRow({ place, id }: { place: Place; id: string }) {
  const member = useMemberListStore((state) => own(state.groups, place.groupId)?.items[id]);
  return member ? <Member place={place} member={member} /> : <View />;
}
