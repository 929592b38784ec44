import { useEffect, useState } from 'react';
import { ScrollView, useWindowDimensions } from 'react-native';

import { groupsApi } from '../../../api/groupsApi';
import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { CheckBoxListItemWrapper } from '../../../baseComponents/v4.5/CheckBoxListItem/CheckBoxListItemWrapper';
import { RowPress } from '../../../baseComponents/v4.5/Selection/RowPress';
import { tw } from '../../../baseComponents/v4.5/tw';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { carryOut } from '../../../store/carryOut';
import { useGeneralInformation } from '../../../store/groups/generalInformationStore';
import { type Place, reloadPlace } from '../../../store/groups/reloadPlace';
import { usePlace } from '../../community/place';
import { EditSheet } from './EditSheet';

/** Chooses the language in which a community writes, or none. */
export function EditLanguage({ place }: { place: Place }) {
  const { height } = useWindowDimensions();
  const current = usePlace(place)?.languages?.[0];
  const [picked, setPicked] = useState<{ key?: string }>();
  const [isLoading, setLoading] = useState(true);
  const chosen = picked ? picked.key : current;
  const languages = useGeneralInformation((state) => state.languages);
  const { getCommunityLanguages } = useGeneralInformation.getState().actions;
  useEffect(() => void getCommunityLanguages().then(() => setLoading(false)), [getCommunityLanguages]);
  const retry = () => {
    setLoading(true);
    void getCommunityLanguages().then(() => setLoading(false));
  };

  const save = async () => {
    const isSaved = await carryOut({
      ask: () => groupsApi.updateCommunityLanguages(place.groupId, chosen ? [chosen] : []),
      take: () => reloadPlace(place),
    });
    if (!isSaved) setPicked(undefined);
    return isSaved;
  };
  return (
    <EditSheet title="communities:create_community:text_select_language" canSave onSave={save}>
      {languages ? (
        <ScrollView
          nestedScrollEnabled
          role="radiogroup"
          style={[{ maxHeight: height * 0.6 }, tw('-mx-large')]}
          contentContainerStyle={tw('px-large')}
        >
          {languages.map(({ key, label }) => {
            const press = () => setPicked({ key: key === chosen ? undefined : key });
            return (
              <RowPress key={key} onPress={press}>
                <CheckBoxListItemWrapper.Radio
                  title={label}
                  style={{ minHeight: 48 }}
                  radioProps={{ isChecked: key === chosen, onPress: press }}
                />
              </RowPress>
            );
          })}
        </ScrollView>
      ) : isLoading ? (
        <LoadingIndicator />
      ) : (
        <LoadFailed onRetry={retry} />
      )}
    </EditSheet>
  );
}
