import { View } from 'react-native';

import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { EmptyState } from '../../../baseComponents/v4.5/List/EmptyState';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { PlaceList } from '../../../components/group/PlaceList';
import { useT } from '../../../locales/i18n';
import type { Place } from '../../../store/groups/reloadPlace';
import { own } from '../../../utils/own';
import { invitePeople } from '../invite/openPickers';
import { emptyInvited, useInvitedPeopleStore } from '../invitedPeopleStore';
import { InvitedPerson } from './InvitedPerson';
import { PeoplePlaceholder } from './PeoplePlaceholder';

function NoOneIsInvited({ place }: { place: Place }) {
  const t = useT();
  return (
    <EmptyState
      source="iconEmpty"
      size={60}
      title="common:text_no_one_is_invited"
      descriptionComponent={
        <ButtonV45 hitSlop={12} onPress={() => invitePeople(place)}>
          <TextComponentV45.BodyMRegular>
            <TextComponentV45.BodyMMedium color={colorTokens.colorTextLink}>
              {t('common:text_invite_someone')}
            </TextComponentV45.BodyMMedium>
            {` ${t('common:text_to_see_them_here')}`}
          </TextComponentV45.BodyMRegular>
        </ButtonV45>
      }
    />
  );
}

/** Who was invited to a community or group and has not answered yet. */
export function InvitedPeople({ place }: { place: Place }) {
  const { groupId } = place;
  const list = useInvitedPeopleStore((state) => own(state.groups, groupId)) ?? emptyInvited;
  const { getInvitations } = useInvitedPeopleStore((state) => state.actions);
  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <PlaceList
        testID="invited_people"
        isRenewed
        list={list}
        renderItem={(id) => <InvitedPerson key={id} place={place} id={id} />}
        onLoad={(isRefresh) => getInvitations(groupId, isRefresh)}
        rowHeight={72}
        header={<View style={tw('h-small')} />}
        placeholder={<PeoplePlaceholder />}
        empty={<NoOneIsInvited place={place} />}
      />
    </View>
  );
}
