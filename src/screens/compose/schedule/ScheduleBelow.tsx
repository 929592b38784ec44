import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { ContentRecord } from '../../../api/contentTypes';
import { isScheduledContent } from '../../../store/content/isScheduledContent';
import { ContentScheduleView } from './ContentScheduleView';

/** At the foot of a content's page, while it waits for its time. */
export function ScheduleBelow({ data }: { data: ContentRecord }) {
  const { bottom } = useSafeAreaInsets();
  return (
    isScheduledContent(data.status) && (
      <ContentScheduleView content={data} style={{ paddingBottom: bottom }} />
    )
  );
}
