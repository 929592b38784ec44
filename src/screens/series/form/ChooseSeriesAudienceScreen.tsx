import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { KeyboardSpacer } from '../../../baseComponents/keyboard/KeyboardSpacer';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useLeaveQuestion } from '../../../components/alerts/useLeaveQuestion';
import { SelectedAudiencesFooterView } from '../../../components/Audience/SelectedAudiencesFooterView';
import { SelectMultiAudiences } from '../../../components/Audience/SelectMultiAudiences';
import { useDebouncedState } from '../../../components/keyboard/useDebouncedState';
import { AppConfig } from '../../../config/appConfig';
import { useT } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import type { ScreenProps } from '../../../navigation/routeParams';
import {
  AudienceSearchContentType,
  getAllAudiences,
  useSelectAudienceStore,
} from '../../../store/content/compose/selectAudienceStore';
import { useSeries } from '../../../store/content/seriesStore';
import { showAlert } from '../../../store/modalStore';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';

/** Gives the series in hand the places that are ticked. */
function keepSelection() {
  const { selectedIds, selectedAudiences } = useSelectAudienceStore.getState();
  const { setAudience, setAudienceGroups } = useSeries.getState().actions;
  setAudience(selectedIds);
  setAudienceGroups(Object.values(selectedAudiences.groups));
  return selectedIds.groupIds.length;
}

/** Where a series is published: the first step of a new one, or changed from its form. */
export function ChooseSeriesAudienceScreen({ route }: ScreenProps<'series-select-audience'>) {
  const t = useT();
  const { isFirstStep = false, initAudienceGroups } = route.params ?? {};
  const [held] = useState(initAudienceGroups ?? []);
  const [text, searchText, setText] = useDebouncedState('', AppConfig.searchTriggerTime);
  const selected = getAllAudiences(useSelectAudienceStore((state) => state.selectedAudiences));
  const isSaving = useSeries((state) => state.loading);
  const isChanged = selected.map(({ id }) => id).join() !== held.map(({ id }) => id).join();
  const finish = useLeaveQuestion(isChanged);

  useEffect(() => {
    const chosen = Object.fromEntries(held.map((group) => [group.id, group]));
    useSelectAudienceStore.getState().actions.setSelectedAudiences(chosen);
  }, [held]);
  useEffect(() => {
    if (!isFirstStep) return;
    useSeries.getState().actions.closeForm();
    // One writes as soon as the places are chosen. If it fails, the form asks for its code itself.
    import('./CreateSeriesScreen').catch(() => undefined);
  }, [isFirstStep]);

  const onNext = () => {
    if (isFirstStep) {
      trackEvent({ event: TrackingEvent.AUDIENCE_SELECTED, properties: { group_number: keepSelection() } });
      return finish(() => rootNavigation.replace('create-series'));
    }
    showAlert({
      useV45: true,
      title: 'post:create_post:title_audience_changed',
      content: 'post:create_post:text_discard_change_audience',
      cancelBtn: true,
      cancelLabel: 'common:btn_discard',
      confirmLabel: 'post:create_post:btn_save_change',
      onConfirm: () => {
        keepSelection();
        finish();
      },
    });
  };
  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        headerTitle={{ title: { text: t('post:publish_to') } }}
        searchBarShown
        searchBarProps={{
          placeholder: t('common:text_search'),
          autoFocus: false,
          value: text,
          onChangeText: setText,
        }}
      />
      <SelectMultiAudiences contentType={AudienceSearchContentType.SERIES} searchText={searchText} />
      <SelectedAudiencesFooterView
        numberOfAudiences={selected.length}
        onNext={onNext}
        isNextButtonLoading={isSaving}
        isNextButtonDisabled={!isChanged || isSaving}
      />
      <KeyboardSpacer />
    </View>
  );
}
