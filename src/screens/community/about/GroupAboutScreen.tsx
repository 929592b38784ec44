import { useEffect } from 'react';

import { PullPage } from '../../../components/frame/PullPage';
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
  const name = usePlace(place)?.name ?? '';
  useEffect(() => void loadPlace({ type, groupId, communityId }), [type, groupId, communityId]);
  const refresh = () =>
    Promise.all([
      loadPlace(place),
      useTermStore.getState().actions.getTermsData(groupId),
      useGeneralInformation.getState().actions.getPreviewPrivacy(groupId),
    ]);
  return (
    <PullPage title={`${t('settings:title_about')} ${name}`} onRefresh={refresh}>
      <AboutContent place={place} onPressMember={() => openMembers(place)} />
    </PullPage>
  );
}
