import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { withCustomShadow } from '../../../baseComponents/v4.5/Shadow/withCustomShadow';
import { tw } from '../../../baseComponents/v4.5/tw';
import { FeedList } from '../../../components/FeedList/FeedList';
import { useT } from '../../../locales/i18n';
import type { ScreenProps } from '../../../navigation/routeParams';
import { useGeneralInformation } from '../../../store/groups/generalInformationStore';
import { useTermStore } from '../../../store/groups/termStore';
import { openMembers } from '../header/PlaceChips';
import { loadPlace } from '../loadPlace';
import { type PlaceIds, usePlace } from '../place';
import { AboutContent } from './AboutContent';

const Header = withCustomShadow(HeaderV45);
const nothing: string[] = [];
const drawNothing = () => <View />;

/** What a community or group says of itself, on a page of its own. */
export function GroupAboutScreen({ route }: ScreenProps<'group-about'>) {
  const t = useT();
  const { type = 'group', groupId = '', communityId = '' } = route.params;
  const place: PlaceIds = { type, groupId, communityId };
  const name = usePlace(place)?.name ?? '';
  const [isPulled, setPulled] = useState(false);
  useEffect(() => void loadPlace({ type, groupId, communityId }), [type, groupId, communityId]);

  const refresh = async () => {
    setPulled(true);
    await Promise.all([
      loadPlace(place),
      useTermStore.getState().actions.getTermsData(groupId),
      useGeneralInformation.getState().actions.getPreviewPrivacy(groupId),
    ]);
    setPulled(false);
  };
  return (
    <View style={tw('flex-1 bg-colorBackgroundSurface')}>
      <Header
        disableInsetTop={false}
        hasShadow={false}
        headerTitle={{ title: { text: `${t('settings:title_about')} ${name}` } }}
      />
      <FeedList
        data={nothing}
        renderItem={drawNothing}
        refreshing={isPulled}
        onRefresh={() => void refresh()}
        header={
          <View style={tw('p-large')}>
            <AboutContent place={place} onPressMember={() => openMembers(place)} />
          </View>
        }
      />
    </View>
  );
}
