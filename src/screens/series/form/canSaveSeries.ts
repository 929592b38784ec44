import type { ContentRecord } from '../../../api/contentTypes';
import type { WrittenSeries } from '../../../store/content/seriesStore';

const idsOf = (items: { id?: string }[] = []) => items.map(({ id = '' }) => id);

/** Two lists of ids, groups first. */
export const audienceIdsOf = ({ audience }: Pick<ContentRecord, 'audience'>) => ({
  groupIds: idsOf(audience?.groups),
  userIds: idsOf(audience?.users),
});

/** A series needs a title, and a new one a cover. One that exists is saved when something of it is different. */
export function canSaveSeries(written: WrittenSeries, stored?: ContentRecord) {
  const { title, summary, coverMedia, audience } = written;
  if (!title.trim()) return false;
  if (!stored) return Boolean(coverMedia);
  const ids = audienceIdsOf(stored);
  const isElsewhere =
    audience.groupIds.join() !== ids.groupIds.join() || audience.userIds.join() !== ids.userIds.join();
  return (
    title !== stored.title ||
    (coverMedia !== undefined && coverMedia.id !== stored.coverMedia?.id) ||
    (isElsewhere && audience.groupIds.length + audience.userIds.length > 0) ||
    (summary !== (stored.summary ?? '') && coverMedia !== undefined)
  );
}
