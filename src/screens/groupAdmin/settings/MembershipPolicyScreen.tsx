import { useEffect, useState } from 'react';
import { View } from 'react-native';

import type { CommunityId, MembershipPolicy, MembershipSettingsRecord } from '../../../api/groupTypes';
import { EmptyState } from '../../../baseComponents/v4.5/List/EmptyState';
import { tw } from '../../../baseComponents/v4.5/tw';
import { Block } from '../../../components/frame/Block';
import { PullPage } from '../../../components/frame/PullPage';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { useT } from '../../../locales/i18n';
import { currentScreen } from '../../../navigation/navigation';
import type { ScreenProps } from '../../../navigation/routeParams';
import { useCommunitiesStore } from '../../../store/groups/communitiesStore';
import { isGroup } from '../../../store/groups/isGroup';
import { type Place, reloadPlace } from '../../../store/groups/reloadPlace';
import { showAlert, useModalStore } from '../../../store/modalStore';
import { isRefusal } from '../../../utils/isRefusal';
import { own } from '../../../utils/own';
import { usePlace } from '../../community/place';
import { ChangeSettings } from './ChangeSettings';
import { InfoItem } from './InfoItem';
import { useMembershipPolicySettings } from './membershipPolicyStore';
import { PolicyOption, PolicySwitch } from './PolicyOptions';

const texts = 'settings:membership_policy_settings';
type Change = Partial<MembershipPolicy>;

/** Changes one setting at a time: first it finds out what else would follow, and asks where that is a lot. */
function useChange(place: Place) {
  const { name, privacy } = usePlace(place) ?? {};
  const [pending, setPending] = useState<Change>();
  const apply = async (change: Change) => {
    setPending(change);
    await useMembershipPolicySettings.getState().actions.updateJoinSetting(place, change, privacy);
    setPending(undefined);
  };
  const change = async (wanted: Change) => {
    setPending(wanted);
    const isInFront = currentScreen();
    const { previewSettings } = useMembershipPolicySettings.getState().actions;
    const groups = await previewSettings(place.groupId, wanted);
    const isStricter = wanted.isJoinApproval || wanted.isInvitedOnly;
    if (groups && !(groups.length && isStricter)) {
      await apply(wanted);
      return;
    }
    setPending(undefined);
    if (!groups || !isInFront()) return;
    useModalStore.getState().actions.showModal({
      isOpen: true,
      ContentComponent: (
        <ChangeSettings
          isChangeMembershipApproval={Boolean(wanted.isJoinApproval)}
          name={name}
          groups={groups}
          updateJoinSetting={() => void apply(wanted)}
        />
      ),
    });
  };
  return { pending, change: (wanted: Change) => void change(wanted) };
}

interface PolicyProps {
  place: Place;
  record: MembershipSettingsRecord;
}

function Policy({ place, record: { settings, changeableSettings: locks } }: PolicyProps) {
  const t = useT();
  const { pending, change } = useChange(place);
  const record = usePlace(place);
  const { privacy, name, community } = record ?? {};
  const type = t(`${texts}:${isGroup(record) ? 'group' : 'community'}`);
  const members =
    privacy === 'OPEN'
      ? t(`${texts}:anyone`)
      : privacy === 'CLOSED'
        ? t(`${texts}:member_of_community`, { name: community?.name ?? name })
        : t(`${texts}:member_of_this_group`);

  const option = (field: keyof MembershipPolicy, value: boolean, label: string, subText?: string) => (
    <PolicyOption
      testID={`policy.${field}.${value}`}
      label={label}
      subText={subText}
      isChosen={settings[field] === value}
      isBusy={pending?.[field] === value}
      lock={locks[field]}
      onPress={() => change({ [field]: value })}
    />
  );
  const askToTurnOff = () =>
    showAlert({
      useV45: true,
      title: `${texts}:alert_turn_off_membership_approval:title`,
      content: `${texts}:alert_turn_off_membership_approval:description`,
      confirmLabel: `${texts}:alert_turn_off_membership_approval:turn_off`,
      cancelBtn: true,
      cancelLabel: 'common:btn_cancel',
      onConfirm: () => change({ isJoinApproval: false }),
    });
  return (
    <>
      <InfoItem title={`${texts}:who_can_see_the_member_list`}>
        <View role="radiogroup">
          {option('isHiddenMembers', false, members)}
          {option('isHiddenMembers', true, t(`${texts}:only_admins`))}
        </View>
      </InfoItem>
      <InfoItem title={`${texts}:who_can_join_this_group`} values={{ type }}>
        <View role="radiogroup">
          {option('isInvitedOnly', false, t(`${texts}:anyone`), t(`${texts}:anyone_description`, { type }))}
          {option(
            'isInvitedOnly',
            true,
            t(`${texts}:only_invited_people`),
            t(`${texts}:only_invited_people_description`),
          )}
        </View>
        {privacy !== 'SECRET' && !settings.isInvitedOnly && (
          <View style={tw('mt-small border-t border-colorBorderDivider pt-small')}>
            <PolicySwitch
              testID="policy.isJoinApproval"
              label={t(`${texts}:membership_approval`)}
              subText={t(`${texts}:membership_approval_description`, { type })}
              isOn={settings.isJoinApproval}
              isBusy={pending?.isJoinApproval !== undefined}
              lock={locks.isJoinApproval}
              onPress={() => (settings.isJoinApproval ? askToTurnOff() : change({ isJoinApproval: true }))}
            />
          </View>
        )}
      </InfoItem>
    </>
  );
}

const Skeleton = () => [152, 248].map((height) => <Block key={height} height={height} borderRadius={8} />);

/** Of a community only its own id may be known at first: the policy goes by that of its root group. */
async function load({ type, communityId, groupId }: Place) {
  const { getSettings } = useMembershipPolicySettings.getState().actions;
  const isKnown = groupId !== '';
  const record = reloadPlace({ type, communityId, groupId });
  if (isKnown) {
    await Promise.all([record, getSettings(groupId)]);
    return;
  }
  await record;
}

const useRootGroup = (communityId: CommunityId) =>
  useCommunitiesStore((state) => own(state.data, communityId)?.groupId) ?? '';

/** Who sees the members of a community or group, and who may join them. */
export function MembershipPolicyScreen({ route }: ScreenProps<'membership-policy-settings'>) {
  const t = useT();
  const { type = 'group', communityId = '', groupId: known = '' } = route.params ?? {};
  const root = useRootGroup(communityId);
  const groupId = known || (type === 'community' ? root : '');
  const place: Place = { type, communityId, groupId };
  const record = useMembershipPolicySettings((state) => own(state.data, groupId));
  const failure = useMembershipPolicySettings((state) => own(state.failures, groupId));
  const isLost = useCommunitiesStore((state) => !groupId && own(state.errors, communityId) !== undefined);
  useEffect(() => {
    void load({ type, communityId, groupId });
    return () => useMembershipPolicySettings.getState().actions.forgetSettings(groupId);
  }, [type, communityId, groupId]);
  return (
    <PullPage testID="membership_policy" title={t(`${texts}:title`)} onRefresh={() => load(place)}>
      {record ? (
        <Policy place={place} record={record} />
      ) : isRefusal(failure) ? (
        <EmptyState
          source="iconEmpty"
          size={60}
          title="post:text_restricted_permission"
          description="post:text_restricted_permission_description"
          style={tw('bg-transparent')}
        />
      ) : failure !== undefined || isLost ? (
        <LoadFailed onRetry={() => void load(place)} />
      ) : (
        <Skeleton />
      )}
    </PullPage>
  );
}
