/** Waits for its time, or could not be published then. */
export const isScheduledContent = (status?: string) =>
  status === 'WAITING_SCHEDULE' || status === 'SCHEDULE_FAILED';

/** Nobody but its author reads it: there is nothing to answer or to share yet. */
export const isUnpublished = (status?: string) => status === 'DRAFT' || isScheduledContent(status);
