import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { ReasonList } from '../../../components/Report/ReasonList';
import { useReportUserStore } from './reportUserStore';

/** Why a member is reported. */
export function ReportReasons() {
  const { reasons, haveReasonsFailed, loading, selectedReason, actions } = useReportUserStore();
  if (haveReasonsFailed) return <LoadFailed onRetry={() => void actions.getMemberReportReasons()} />;
  if (loading && !reasons.length) return <LoadingIndicator />;
  return <ReasonList reasons={reasons} selected={selectedReason} onSelect={actions.setSelectedReason} />;
}
