import { commentsSelector } from '../../store/content/commentsSelector';
import { useCommentsStore } from '../../store/content/commentsStore';
import { useReportContentStore } from '../../store/content/reportContentStore';

/** Whether others have reported a comment until it was hidden. */
export function useIsCommentHidden(id = '') {
  const isListed = useReportContentStore((state) => Boolean(state.reportReasonCountsContents[id]?.length));
  const isMarked = useCommentsStore((state) =>
    Boolean(commentsSelector.getReportReasonsCount(id)(state)?.length),
  );
  return isListed || isMarked;
}
