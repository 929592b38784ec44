import { View } from 'react-native';

import { AvatarV45 } from '../../../baseComponents/v4.5/Avatar/AvatarV45';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { CheckboxV45 } from '../../../baseComponents/v4.5/Checkbox/CheckboxV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { maxInvitees, useGroupJoinableUsers } from './groupJoinableUsersStore';

/** The marks of users who need no invitation any more. */
const marks: Record<string, string> = { JOINED: 'common:text_member', BE_INVITED: 'common:text_invited' };

/** Somebody who was found, to be picked or not. */
export function JoinableUser({ id }: { id: string }) {
  const user = useGroupJoinableUsers((state) => state.data[id]);
  const isPicked = useGroupJoinableUsers((state) => state.selectedUsers.includes(id));
  const isShut = useGroupJoinableUsers(
    (state) => state.loading || (!isPicked && state.selectedUsers.length >= maxInvitees),
  );
  const { setSelectedUsers } = useGroupJoinableUsers((state) => state.actions);
  if (!user) return <View />;
  const { fullname, username, avatar, joinStatus } = user;
  const mark = marks[joinStatus ?? ''];
  return (
    <ButtonV45
      role={mark ? 'none' : 'checkbox'}
      aria-checked={mark ? undefined : isPicked}
      aria-label={mark ? undefined : fullname}
      disabled={Boolean(mark) || isShut}
      testID="joinable_user"
      className="flex-row items-center gap-small px-large py-small"
      onPress={() => setSelectedUsers(id)}
    >
      <AvatarV45.Large source={avatar} />
      <View style={tw('flex-1')}>
        <TextComponentV45.BodyMMedium numberOfLines={1}>{fullname}</TextComponentV45.BodyMMedium>
        <TextComponentV45.BodyMRegular numberOfLines={1} color={colorTokens.colorTextSubtitle}>
          {`@${username}`}
        </TextComponentV45.BodyMRegular>
      </View>
      {mark ? (
        <View style={tw('rounded-pill bg-colorBackgroundPlaceholder px-small py-tiny')}>
          <TextComponentV45.BodySMedium useI18n color={colorTokens.colorTextSubtitle}>
            {mark}
          </TextComponentV45.BodySMedium>
        </View>
      ) : (
        <CheckboxV45 state={isPicked ? 'checked' : 'unchecked'} disabled={isShut} />
      )}
    </ButtonV45>
  );
}
