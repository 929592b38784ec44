import { View } from 'react-native';

import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { CheckBoxListItemWrapper } from '../../../baseComponents/v4.5/Selection/CheckBoxListItemWrapper';
import { RowPress } from '../../../baseComponents/v4.5/Selection/RowPress';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { useReportUserStore } from './reportUserStore';

/** The reasons that the service offers, one of which holds. */
export function ReportReasons() {
  const { reasons, haveReasonsFailed, loading, selectedReason, actions } = useReportUserStore();
  if (haveReasonsFailed) return <LoadFailed onRetry={() => void actions.getMemberReportReasons()} />;
  if (loading && !reasons.length) return <LoadingIndicator />;
  return (
    <View role="radiogroup">
      {reasons.map((reason) => {
        const choose = () => actions.setSelectedReason(reason);
        return (
          <RowPress key={reason.id} onPress={choose}>
            <CheckBoxListItemWrapper.Radio
              title={reason.value}
              style={{ minHeight: 48 }}
              radioProps={{ isChecked: reason.id === selectedReason?.id, onPress: choose }}
            />
          </RowPress>
        );
      })}
    </View>
  );
}
