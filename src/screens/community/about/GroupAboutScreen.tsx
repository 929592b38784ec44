import { useEffect, useState } from 'react';

import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { PullPage } from '../../../components/frame/PullPage';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { useT } from '../../../locales/i18n';
import type { ScreenProps } from '../../../navigation/routeParams';
import { useGeneralInformation } from '../../../store/groups/generalInformationStore';
import { useTermStore } from '../../../store/groups/termStore';
import { openMembers } from '../header/PlaceChips';
import { loadPlace } from '../loadPlace';
import { type PlaceIds, usePlace } from '../place';
import { AboutContent } from './AboutContent';

/** What a community or group says of itself, on a page of its own. */
export function GroupAboutScreen({ route }: ScreenProps<'group-about'>) {
  const t = useT();
  const { type = 'group', groupId = '', communityId = '' } = route.params;
  const place: PlaceIds = { type, groupId, communityId };
  const known = usePlace(place);
  const [hasAnswer, setAnswer] = useState(false);
  useEffect(() => {
    void loadPlace({ type, groupId, communityId }).then(() => setAnswer(true));
  }, [type, groupId, communityId]);
  const refresh = () =>
    Promise.all([
      loadPlace(place),
      useTermStore.getState().actions.getTermsData(groupId),
      useGeneralInformation.getState().actions.getPreviewPrivacy(groupId),
    ]);
  return (
    <PullPage title={`${t('settings:title_about')} ${known?.name ?? ''}`} onRefresh={refresh}>
      {known ? (
        <AboutContent place={place} onPressMember={() => openMembers(place)} />
      ) : hasAnswer ? (
        <LoadFailed onRetry={() => void refresh()} />
      ) : (
        <LoadingIndicator />
      )}
    </PullPage>
  );
}
