import type { Audience } from '../../api/contentTypes';
import type { Translate } from '../../locales/i18n';
import { getCommunitiesText } from './BannerImportant';

/** The first group or member that a content is for, and how many others there are. */
export const getAudiencesText = (audience: Audience | undefined, t: Translate) =>
  getCommunitiesText(
    [...(audience?.groups ?? []), ...(audience?.users ?? []).map(({ fullname }) => ({ name: fullname }))],
    t,
  );
