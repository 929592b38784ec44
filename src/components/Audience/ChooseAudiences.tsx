import { View } from 'react-native';

import type { AudienceEntry } from '../../api/contentTypes';
import { KeyboardSpacer } from '../../baseComponents/keyboard/KeyboardSpacer';
import { HeaderV45 } from '../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { AppConfig } from '../../config/appConfig';
import { useT } from '../../locales/i18n';
import {
  type AudienceSearchContentType,
  getAllAudiences,
  useSelectAudienceStore,
} from '../../store/content/compose/selectAudienceStore';
import { showAlert } from '../../store/modalStore';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { useLeaveQuestion } from '../alerts/useLeaveQuestion';
import { useOwnForm } from '../frame/useOwnForm';
import { useDebouncedState } from '../keyboard/useDebouncedState';
import { SelectedAudiencesFooterView } from './SelectedAudiencesFooterView';
import { SelectMultiAudiences } from './SelectMultiAudiences';

const idsOf = (audiences: AudienceEntry[]) => audiences.map(({ id }) => id);

/** From here one may come to another content, whose places are chosen, too. */
function layAside() {
  const state = useSelectAudienceStore.getState();
  const { key, contentType, loading } = state.search;
  return () => {
    useSelectAudienceStore.setState((draft) => void Object.assign(draft, state));
    if (loading) void state.actions.getAudienceSearch(key, contentType); // its answer has gone to the store meanwhile
  };
}

interface ChooseAudiencesProps {
  contentType: AudienceSearchContentType;
  /** Where the content goes so far. */
  held: AudienceEntry[];
  /** Another order is a change, too. */
  isOrdered?: boolean;
  /** A new content begins with the choice. */
  isFirstStep: boolean;
  isBusy: boolean;
  /** Asks whether the choice may be lost; left out, as of any changes. */
  askToLeave?: Parameters<typeof useLeaveQuestion>[1];
  /** Takes the choice. `finish` closes the page, or does what it is given in place of that. */
  onNext: (chosen: AudienceEntry[], finish: ReturnType<typeof useLeaveQuestion>) => void;
}

/** A page on which a member says where a content is published. */
export function ChooseAudiences({
  contentType,
  held,
  isOrdered = false,
  isFirstStep,
  isBusy,
  askToLeave,
  onNext,
}: ChooseAudiencesProps) {
  const t = useT();
  const [text, searchText, setText] = useDebouncedState('', AppConfig.searchTriggerTime);
  const selected = getAllAudiences(useSelectAudienceStore((state) => state.selectedAudiences));
  const [before, now] = [idsOf(held), idsOf(selected)].map((ids) =>
    (isOrdered ? ids : ids.toSorted()).join(),
  );
  const isChanged = before !== now;
  const finish = useLeaveQuestion(isChanged, askToLeave);
  useOwnForm({
    begin: () => {
      const chosen = Object.fromEntries(held.map((audience) => [audience.id, audience]));
      useSelectAudienceStore.getState().actions.setSelectedAudiences(chosen);
    },
    layAside,
  });

  const next = () => {
    if (isFirstStep) {
      trackEvent({ event: TrackingEvent.AUDIENCE_SELECTED, properties: { group_number: selected.length } });
    }
    // There is nothing yet that a change could take away.
    if (!held.length) return onNext(selected, finish);
    showAlert({
      useV45: true,
      title: 'post:create_post:title_audience_changed',
      content: 'post:create_post:text_discard_change_audience',
      cancelBtn: true,
      cancelLabel: 'common:btn_discard',
      confirmLabel: 'post:create_post:btn_save_change',
      onConfirm: () => onNext(selected, finish),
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
      <SelectMultiAudiences contentType={contentType} searchText={searchText} />
      <SelectedAudiencesFooterView
        numberOfAudiences={selected.length}
        onNext={next}
        isNextButtonLoading={isBusy}
        isNextButtonDisabled={isBusy || !isChanged || selected.every(({ isHidden }) => isHidden)}
      />
      <KeyboardSpacer />
    </View>
  );
}
