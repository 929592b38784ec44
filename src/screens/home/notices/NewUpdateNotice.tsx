import { useState } from 'react';

import { openLink } from '../../../components/browser/openLink';
import { getEnv } from '../../../config/env';
import { usePostsContainingVideoInProgressStore } from '../../../store/content/postsContainingVideoInProgressStore';
import { useRemoteConfigStore } from '../../../store/remoteConfigStore';
import { isOlderVersion } from '../../../utils/isOlderVersion';
import { NoticePanel } from './NoticePanel';

/** Once it shows it stays until it is closed, also when another notice comes. */
export function NewUpdateNotice() {
  const { appVersion, appStoreUrl } = useRemoteConfigStore();
  const isFree = usePostsContainingVideoInProgressStore((state) => state.total === 0);
  const [state, setState] = useState<'waiting' | 'shown' | 'closed'>('waiting');
  const isOutdated = isOlderVersion(getEnv('APP_VERSION') ?? '', appVersion);
  if (state === 'waiting' && isOutdated && isFree) setState('shown');
  if (state !== 'shown') return null;
  return (
    <NoticePanel
      title="notice:new_version.title"
      description="notice:new_version.description"
      buttonText="notice:new_version.confirm"
      onButtonPress={() => openLink(appStoreUrl)}
      onClose={() => setState('closed')}
    />
  );
}
