import type { Audience, ContentRecord } from '../../api/contentTypes';
import { cutText } from '../../utils/cutText';

/** Neither text nor pictures, videos or files. */
export const isEmptyPost = ({ content, media }: Partial<ContentRecord> = {}) =>
  !content && !media?.images?.length && !media?.videos?.length && !media?.files?.length;

/** The first place that a content was published in, and how many more there are. */
export function getDisplayAudienceContentHeader(audience?: Audience, length = 25) {
  const groups = audience?.groups ?? [];
  const users = audience?.users ?? [];
  const [group] = groups;
  const name = group?.name ?? users[0]?.fullname ?? '';
  return {
    firstAudience: group ?? users[0],
    group,
    text: name.length > length ? cutText(name, length) : name,
    remaining: Math.max(groups.length + users.length - 1, 0),
  };
}

/** The ids of the groups that a content was published in, joined by commas. */
export const groupIdsOf = (content?: Pick<ContentRecord, 'audience'>) =>
  content?.audience?.groups?.map(({ id }) => id).join(',') ?? '';
