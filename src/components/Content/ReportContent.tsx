import { useState } from 'react';
import { Pressable, ScrollView, useWindowDimensions, View } from 'react-native';

import type { ContentActor } from '../../api/contentTypes';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { RadioButton } from '../../baseComponents/v4.5/RadioButton/RadioButton';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { type TextKey, useT } from '../../locales/i18n';
import { type ReportTargetType, useReportContentStore } from '../../store/content/reportContentStore';
import { currentModal } from '../../store/currentModal';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { reportReasons } from './reportReasons';

export interface ReportReason {
  id: string;
  description: TextKey;
}

const reasons = Object.entries(reportReasons).map(([id, description]): ReportReason => ({ id, description }));

interface ReportReasonsProps {
  reasonState?: ReportReason;
  setReasonState: (reason: ReportReason) => void;
}

/** The reasons to choose from. */
export function ReportReasons({ reasonState, setReasonState }: ReportReasonsProps) {
  const t = useT();
  return (
    <View role="radiogroup">
      {reasons.map((reason) => {
        const label = t(reason.description);
        const choose = () => setReasonState(reason);
        return (
          <Pressable
            key={reason.id}
            accessible={false}
            tabIndex={-1}
            onPress={choose}
            style={[{ minHeight: 48 }, tw('flex-row items-center justify-between gap-small')]}
          >
            <TextComponentV45 variant="bodyMRegular" className="flex-1">
              {label}
            </TextComponentV45>
            <RadioButton aria-label={label} isChecked={reasonState?.id === reason.id} onPress={choose} />
          </Pressable>
        );
      })}
    </View>
  );
}

interface ReportContentProps {
  targetId: string;
  targetType: Exclude<ReportTargetType, 'MEMBER'>;
  /** Of a comment. */
  dataComment?: { parentCommentId?: string; postId?: string };
  actor?: ContentActor;
}

/** Tells the community's administrators what is wrong with a content or a comment. */
export function ReportContent({ targetId, targetType, dataComment, actor }: ReportContentProps) {
  const { height } = useWindowDimensions();
  const [reason, setReason] = useState<ReportReason>();
  const [isSending, setSending] = useState(false);
  const submit = async () => {
    if (!reason) return;
    const close = currentModal();
    setSending(true);
    const { reportContent } = useReportContentStore.getState().actions;
    const report = { targetId, targetType, dataComment, reasonType: reason.id, reason: reason.description };
    const isTaken = await reportContent(report);
    setSending(false);
    close();
    if (!isTaken) return;
    trackEvent({
      event: TrackingEvent.CONTENT_REPORTED,
      properties: {
        reported_content_type: targetType,
        content_violation: reason.description,
        reported_author_name: actor?.username ?? '',
        reported_content_id: targetId,
      },
    });
  };
  return (
    <View testID="report_content" style={tw('px-large pb-large gap-base')}>
      <TextComponentV45.H5SemiBold useI18n>common:text_report_content</TextComponentV45.H5SemiBold>
      <ScrollView nestedScrollEnabled style={{ maxHeight: (height * 2) / 3 }}>
        <ReportReasons reasonState={reason} setReasonState={setReason} />
      </ScrollView>
      <ButtonV45.Primary
        size="large"
        useI18n
        testID="report_content_bottom_sheet.btn_submit"
        loading={isSending}
        disabled={!reason || !targetId}
        onPress={() => void submit()}
      >
        common:btn_submit
      </ButtonV45.Primary>
    </View>
  );
}
