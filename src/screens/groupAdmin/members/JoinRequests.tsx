import { View } from 'react-native';

import { useToastFoot } from '../../../baseComponents/Toast/toastFoot';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { EmptyState } from '../../../baseComponents/v4.5/List/EmptyState';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { PlaceList } from '../../../components/group/PlaceList';
import { PermissionKey } from '../../../config/permissionKeys';
import { useT } from '../../../locales/i18n';
import type { Place } from '../../../store/groups/reloadPlace';
import { showAlert } from '../../../store/modalStore';
import { own } from '../../../utils/own';
import { useHasPermission } from '../../community/place';
import { JoinRequestCard } from './JoinRequestCard';
import { emptyRequests, useJoinRequestsStore } from './joinRequestsStore';
import { PeoplePlaceholder } from './PeoplePlaceholder';

const texts = 'groups:text_respond_all_member_requests';

const useRequests = ({ groupId }: Place) =>
  useJoinRequestsStore((state) => own(state.groups, groupId)) ?? emptyRequests;

/** Answers everybody at once, also those who are not on this device yet. */
function AnswerAll({ place }: { place: Place }) {
  const t = useT();
  const foot = useToastFoot();
  const { total } = useRequests(place);
  const { approveAll, declineAll } = useJoinRequestsStore((state) => state.actions);
  const askToApprove = () =>
    showAlert({
      useV45: true,
      title: `${texts}:title:approve`,
      children: (
        <TextComponentV45.BodyMRegular>
          {`${t(`${texts}:content:text_about_to_add`)} `}
          <TextComponentV45.BodyMSemiBold>{`${total}`}</TextComponentV45.BodyMSemiBold>
          {` ${t(`${texts}:content:approve_confirm_${place.type}`)}`}
        </TextComponentV45.BodyMRegular>
      ),
      cancelBtn: true,
      confirmLabel: 'common:btn_approve_all',
      onConfirm: () => void approveAll(place),
    });
  const askToDecline = () =>
    showAlert({
      useV45: true,
      title: `${texts}:title:decline`,
      content: `${texts}:content:decline`,
      cancelBtn: true,
      confirmLabel: 'common:btn_decline_all',
      onConfirm: () => declineAll(place),
    });
  return (
    <View
      ref={foot}
      style={tw('flex-row gap-small border-t border-colorBorderDivider bg-colorBackgroundPrimary p-large')}
    >
      <ButtonV45.Tertiary useI18n size="large" className="flex-1" onPress={askToDecline}>
        common:btn_decline_all
      </ButtonV45.Tertiary>
      <ButtonV45.Primary useI18n size="large" className="flex-1" onPress={askToApprove}>
        common:btn_approve_all
      </ButtonV45.Primary>
    </View>
  );
}

/** Who asks to be let into a community or group. */
export function JoinRequests({ place }: { place: Place }) {
  const { groupId } = place;
  const requests = useRequests(place);
  const { getRequests } = useJoinRequestsStore((state) => state.actions);
  const mayAnswer = useHasPermission(groupId, PermissionKey.APPROVE_REJECT_JOINING_REQUESTS);
  if (!mayAnswer) return null;
  return (
    <>
      <PlaceList
        testID="join_requests"
        isRenewed
        list={requests}
        renderItem={(id) => <JoinRequestCard key={id} place={place} id={id} />}
        onLoad={(isRefresh) => getRequests(groupId, isRefresh)}
        gap={12}
        rowHeight={140}
        header={<View style={tw('h-large')} />}
        placeholder={<PeoplePlaceholder />}
        empty={
          <EmptyState
            source="iconEmpty"
            size={60}
            title="groups:text_this_place_looks_lonely"
            description="groups:text_no_member_request"
            style={tw('bg-transparent')}
          />
        }
      />
      {requests.ids.length > 1 && <AnswerAll place={place} />}
    </>
  );
}
