import { Fragment } from 'react';
import { useWindowDimensions, View } from 'react-native';

import type { InvitationRecord } from '../../../api/membershipTypes';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { DividerV45 } from '../../../baseComponents/v4.5/Divider/DividerV45';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { EmptyState } from '../../../baseComponents/v4.5/List/EmptyState';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { PlaceList } from '../../../components/group/PlaceList';
import { formatDateTime } from '../../../components/Time/formatTime';
import { useLanguage } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { PeoplePlaceholder } from '../members/PeoplePlaceholder';
import { InvitationItem } from './InvitationItem';
import { useMyInvitations } from './myInvitationsStore';

/** "Today, Dec 23, 2026", and the date alone before yesterday. */
function dayOf({ createdAt }: InvitationRecord, language: string) {
  const [day, date] = [formatDateTime(createdAt, language), formatDateTime(createdAt, language, true)];
  return day === date ? date : `${day}, ${date}`;
}

const Day = ({ title, ids }: { title: string; ids: string[] }) => (
  <View style={tw('mx-large rounded-base border border-colorBorderDivider bg-colorBackgroundPrimary')}>
    <TextComponentV45.BodyMSemiBold role="heading" className="p-base">
      {title}
    </TextComponentV45.BodyMSemiBold>
    {ids.map((id) => (
      <Fragment key={id}>
        <DividerV45 />
        <InvitationItem id={id} />
      </Fragment>
    ))}
  </View>
);

/** Where the member is invited to, by day. */
export function UserInvitationsScreen() {
  const language = useLanguage();
  const { width } = useWindowDimensions();
  const invitations = useMyInvitations();
  const { getInvitations } = invitations.actions;

  const days = new Map<string, string[]>();
  for (const id of invitations.ids) {
    const day = dayOf(invitations.items[id]!, language);
    days.set(day, [...(days.get(day) ?? []), id]);
  }
  return (
    <View style={tw('flex-1 bg-colorBackgroundSurface')}>
      <HeaderV45
        disableInsetTop={false}
        useI18n
        headerTitle={{ title: { text: 'user:user_tab_types:title_invitations' } }}
        rightAction={[
          {
            type: 'component',
            component: (
              <ButtonV45
                hitSlop={12}
                onPress={() => rootNavigation.navigate('privacy-center')}
                style={{ maxWidth: width * 0.48 }} // in a narrow window it has two lines
              >
                <TextComponentV45.BodyMMedium
                  useI18n
                  color={colorTokens.colorTextLink}
                  className="text-right"
                >
                  user:text_invitation_privacy_settings
                </TextComponentV45.BodyMMedium>
              </ButtonV45>
            ),
          },
        ]}
      />
      <PlaceList
        testID="user_invitations"
        isRenewed
        list={{ ...invitations, ids: [...days.keys()] }}
        renderItem={(day) => <Day title={day} ids={days.get(day) ?? []} />}
        onLoad={(isRefresh) => getInvitations(isRefresh)}
        gap={16}
        rowHeight={180}
        header={<View style={tw('h-large')} />}
        placeholder={<PeoplePlaceholder />}
        empty={
          <EmptyState
            source="iconEmpty"
            size={60}
            title="user:text_no_invitations_found"
            style={tw('bg-transparent')}
          />
        }
      />
    </View>
  );
}
