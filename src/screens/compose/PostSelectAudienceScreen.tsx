import { useEffect, useState } from 'react';
import { Keyboard, View } from 'react-native';

import { KeyboardSpacer } from '../../baseComponents/keyboard/KeyboardSpacer';
import { HeaderV45 } from '../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { SelectedAudiencesFooterView } from '../../components/Audience/SelectedAudiencesFooterView';
import { SelectMultiAudiences } from '../../components/Audience/SelectMultiAudiences';
import { useDebouncedState } from '../../components/keyboard/useDebouncedState';
import type { AudienceEntry } from '../../api/contentTypes';
import { AppConfig } from '../../config/appConfig';
import { useT } from '../../locales/i18n';
import { currentScreen, rootNavigation } from '../../navigation/navigation';
import type { ScreenProps } from '../../navigation/routeParams';
import { useCreatePostStore } from '../../store/content/compose/createPostStore';
import {
  AudienceSearchContentType,
  getAllAudiences,
  useSelectAudienceStore,
} from '../../store/content/compose/selectAudienceStore';
import { handleSeriesTagsError, validateSeriesTags } from '../../store/content/compose/validateSeriesTags';
import { showAlert } from '../../store/modalStore';
import { isDiffBetweenTwoArraysByProperty } from '../../utils/lists';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';

const composer = () => useCreatePostStore.getState();
const selectedNow = () => getAllAudiences(useSelectAudienceStore.getState().selectedAudiences);
const goBack = () => rootNavigation.goBack();

/** Other places, whatever their order. */
export const checkChangeAudiences = (before: AudienceEntry[], next: AudienceEntry[]) =>
  isDiffBetweenTwoArraysByProperty('id', before, next);

/** Where a post is published: the first step of a new one, or changed from the composer. */
export function PostSelectAudienceScreen({ route }: ScreenProps<'post-select-audience'>) {
  const t = useT();
  const { isFirstStep = false, createFromGroupId: _, initAudience: __, ...rest } = route.params ?? {};
  const [text, searchText, setText] = useDebouncedState('', AppConfig.searchTriggerTime);
  const [isValidating, setValidating] = useState(false);
  const [held] = useState(() => (isFirstStep ? [] : composer().createPost.chosenAudiences));
  const selected = getAllAudiences(useSelectAudienceStore((state) => state.selectedAudiences));
  const isChanged = checkChangeAudiences(held, selected);

  useEffect(() => {
    const chosen = Object.fromEntries(held.map((audience) => [audience.id, audience]));
    useSelectAudienceStore.getState().actions.setSelectedAudiences(chosen);
  }, [held]);
  useEffect(() => {
    // One writes as soon as the places are chosen. If it fails, the composer asks for its code itself.
    if (isFirstStep) import('./CreatePostScreen').catch(() => undefined);
  }, [isFirstStep]);

  const onPressBack = () => {
    if (!isChanged) return goBack();
    showAlert({
      useV45: true,
      title: isFirstStep ? 'post:create_post:title_discard_audience' : 'discard_alert:title',
      content: isFirstStep ? 'post:create_post:text_discard_audience' : 'discard_alert:content',
      cancelBtn: true,
      cancelLabel: 'common:btn_discard',
      confirmLabel: 'common:btn_stay_here',
      onCancel: goBack,
    });
  };

  const begin = () => {
    const chosenAudiences = selectedNow();
    composer().reset();
    composer().actions.updateCreatePost({ chosenAudiences });
    trackEvent({
      event: TrackingEvent.AUDIENCE_SELECTED,
      properties: { group_number: chosenAudiences.length },
    });
    rootNavigation.replace('create-post', rest);
  };
  const save = async () => {
    const isInFront = currentScreen();
    const chosenAudiences = selectedNow();
    Keyboard.dismiss();
    setValidating(true);
    try {
      await validateSeriesTags(chosenAudiences);
      if (!isInFront()) return;
      composer().actions.updateCreatePost({ chosenAudiences });
      goBack();
    } catch (error) {
      handleSeriesTagsError({ error, onNext: () => void save() });
    } finally {
      setValidating(false);
    }
  };
  const onNext = () => {
    if (isFirstStep) return begin();
    // There is nothing yet that a change could take away.
    if (!held.length) return void save();
    showAlert({
      useV45: true,
      title: 'post:create_post:title_audience_changed',
      content: 'post:create_post:text_discard_change_audience',
      cancelBtn: true,
      cancelLabel: 'common:btn_discard',
      confirmLabel: 'post:create_post:btn_save_change',
      onConfirm: () => void save(),
    });
  };

  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        headerTitle={{ title: { text: t('post:publish_to') } }}
        leftAction={[{ type: 'back', onPress: onPressBack }]}
        searchBarShown
        searchBarProps={{
          placeholder: t('common:text_search'),
          autoFocus: false,
          value: text,
          onChangeText: setText,
        }}
      />
      <SelectMultiAudiences contentType={AudienceSearchContentType.POST} searchText={searchText} />
      <SelectedAudiencesFooterView
        numberOfAudiences={selected.length}
        onNext={onNext}
        isNextButtonLoading={isValidating}
        isNextButtonDisabled={isValidating || !isChanged || selected.every(({ isHidden }) => isHidden)}
      />
      <KeyboardSpacer />
    </View>
  );
}
