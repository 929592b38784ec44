import { ScrollView, View } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { AvatarV45 } from '../../../baseComponents/v4.5/Avatar/AvatarV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useT } from '../../../locales/i18n';
import { maxInvitees, useGroupJoinableUsers } from './groupJoinableUsersStore';
import { useNewestInView } from './useNewestInView';

/** From here on the limit is worth a word. */
const nearMaximum = maxInvitees - 2;

/** Whom one has picked so far. A press takes somebody out again. */
export function SelectedPeople() {
  const t = useT();
  const { selectedUsers, data, loading, actions } = useGroupJoinableUsers();
  const strip = useNewestInView(selectedUsers.length);
  if (!selectedUsers.length) return null;
  const color = loading ? colorTokens.colorTextDisable : colorTokens.colorTextBodyPrimary;
  return (
    <View style={tw('gap-small border-b border-colorBorderDivider pb-small')}>
      <View style={tw('flex-row items-center gap-small px-large')}>
        <TextComponentV45.H5SemiBold color={color}>
          {`${selectedUsers.length} ${t('common:text_selected_people')}`}
        </TextComponentV45.H5SemiBold>
        {selectedUsers.length >= nearMaximum && (
          <>
            <Icon icon="TriangleExclamation" size={16} tintColor={colorTokens.colorIconWarning} />
            <TextComponentV45.BodyMRegular color={colorTokens.colorTextBodyWarning}>
              {t('common:text_maximum', { count: maxInvitees })}
            </TextComponentV45.BodyMRegular>
          </>
        )}
      </View>
      <ScrollView
        {...strip}
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={{ flexGrow: 0 }}
        contentContainerStyle={tw('gap-base px-large pt-small')}
      >
        {selectedUsers.map((id) => (
          <View key={id} style={[{ width: 128 }, tw('items-center gap-tiny')]}>
            <AvatarV45.Large
              source={data[id]?.avatar}
              actionIcon="Xmark"
              aria-label={`${t('common:text_remove')}: ${data[id]?.fullname}`}
              disabled={loading}
              onPress={() => {
                if (!loading) actions.setSelectedUsers(id);
              }}
            />
            <TextComponentV45.BodySRegular numberOfLines={1} color={color}>
              {data[id]?.fullname}
            </TextComponentV45.BodySRegular>
          </View>
        ))}
      </ScrollView>
    </View>
  );
}
