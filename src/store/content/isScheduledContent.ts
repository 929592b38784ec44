/** Waits for its time, or could not be published then. */
export const isScheduledContent = (status?: string) =>
  status === 'WAITING_SCHEDULE' || status === 'SCHEDULE_FAILED';
