import { View } from 'react-native';

import type { ReportReasonRecord } from '../../api/userTypes';
import { CheckBoxListItemWrapper } from '../../baseComponents/v4.5/CheckBoxListItem/CheckBoxListItemWrapper';
import { RowPress } from '../../baseComponents/v4.5/Selection/RowPress';

interface ReasonListProps {
  reasons: ReportReasonRecord[];
  selected?: ReportReasonRecord | null;
  onSelect: (reason: ReportReasonRecord) => void;
}

/** The reasons that the service offers, one of which holds. */
export const ReasonList = ({ reasons, selected, onSelect }: ReasonListProps) => (
  <View role="radiogroup">
    {reasons.map((reason) => {
      const choose = () => onSelect(reason);
      return (
        <RowPress key={reason.id} onPress={choose}>
          <CheckBoxListItemWrapper.Radio
            title={reason.value}
            style={{ minHeight: 48 }}
            radioProps={{ isChecked: reason.id === selected?.id, onPress: choose }}
          />
        </RowPress>
      );
    })}
  </View>
);
