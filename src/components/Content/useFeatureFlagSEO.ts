import { useEffect } from 'react';

import type { ContentRecord } from '../../api/contentTypes';
import { FeatureFlag } from '../../config/featureFlags';
import { addFlagAttributes, useFeatureIsOn } from '../../store/featureFlags';

/** Whether contents of this community may be published for search engines. */
export function useFeatureFlagSEO(content?: Pick<ContentRecord, 'audience'>) {
  const communityId = content?.audience?.groups?.[0]?.communityId;
  useEffect(() => addFlagAttributes({ com_id: communityId }), [communityId]);
  return useFeatureIsOn(FeatureFlag.PUBLIC_CONTENT);
}
