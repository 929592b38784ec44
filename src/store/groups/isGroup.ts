import type { PlaceRecord } from '../../api/groupTypes';

/** An inner group, and not a community or its root group. */
export const isGroup = (place?: Pick<PlaceRecord, 'level' | 'isCommunity'>) =>
  place?.level !== 0 && !place?.isCommunity;
