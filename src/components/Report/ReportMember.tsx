import { useEffect, useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';

import type { ReportReasonRecord } from '../../api/userTypes';
import { LoadingIndicator } from '../../baseComponents/Spinner/LoadingIndicator';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { CheckBoxListItemWrapper } from '../../baseComponents/v4.5/CheckBoxListItem/CheckBoxListItemWrapper';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { currentScreen, rootNavigation } from '../../navigation/navigation';
import { currentModal } from '../../store/currentModal';
import { useBlockingState } from '../../store/profile/blockingState';
import { useMemberReportsStore } from '../../store/profile/memberReportsStore';
import { LoadFailed } from '../List/LoadFailed';
import { ReasonList } from './ReasonList';

interface ReportMemberProps {
  userId: string;
  /** Whose administrators are told; else the platform is. */
  communityId?: string;
}

/** A sheet that tells what is wrong with a member, who can be blocked with it. */
export function ReportMember({ userId, communityId }: ReportMemberProps) {
  const { height } = useWindowDimensions();
  const { data: reasons, loading } = useMemberReportsStore((state) => state.memberReportReasons);
  const { getMemberReportReasons, ...reports } = useMemberReportsStore((state) => state.actions);
  const isApart = useBlockingState((state) => state.listRelationship.includes(userId));
  const [reason, setReason] = useState<ReportReasonRecord>();
  const [isBlocking, setBlocking] = useState(false);
  const [isSending, setSending] = useState(false);

  useEffect(() => {
    if (!useMemberReportsStore.getState().memberReportReasons.data.length) void getMemberReportReasons();
    const { getListRelationship, resetRelationship } = useBlockingState.getState().actions;
    void getListRelationship();
    // The list of a community's members goes on with it.
    return communityId ? undefined : resetRelationship;
  }, [communityId, getMemberReportReasons]);

  const submit = async ({ id }: ReportReasonRecord) => {
    const close = currentModal();
    const isInFront = currentScreen();
    setSending(true);
    const report = { targetId: userId, reason: id };
    const isTaken = await (communityId
      ? reports.reportMember({ ...report, communityId })
      : reports.reportMemberByUserId(report));
    setSending(false);
    close();
    if (!isTaken || !isBlocking || isApart) return;
    const { blockUser, getListRelationship } = useBlockingState.getState().actions;
    await blockUser(userId, () => {
      if (isInFront()) rootNavigation.navigate('blocking', { popScreen: 1 });
    });
    if (communityId) await getListRelationship(true);
  };
  return (
    <View testID="report_member" style={tw('px-large pb-large gap-base')}>
      <TextComponentV45.H5SemiBold role="heading" useI18n>
        groups:member_menu:label_report_member
      </TextComponentV45.H5SemiBold>
      <ScrollView nestedScrollEnabled style={{ maxHeight: (height * 2) / 3 }}>
        {loading ? (
          <LoadingIndicator />
        ) : reasons.length ? (
          <ReasonList reasons={reasons} selected={reason} onSelect={setReason} />
        ) : (
          <LoadFailed onRetry={() => void getMemberReportReasons()} />
        )}
      </ScrollView>
      {!isApart && (
        <CheckBoxListItemWrapper.CheckBox
          title="block_user:text_block_user_also"
          useI18n
          style={{ minHeight: 48 }}
          checkBoxProps={{ isChecked: isBlocking, onToggle: () => setBlocking(!isBlocking) }}
        />
      )}
      <ButtonV45.Primary
        size="large"
        useI18n
        testID="report_member.btn_submit"
        loading={isSending}
        disabled={!reason}
        onPress={() => reason && void submit(reason)}
      >
        common:btn_submit
      </ButtonV45.Primary>
    </View>
  );
}
