import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

import type { AudienceEntry } from '../../api/contentTypes';
import { askToLeave } from '../../components/alerts/useLeaveQuestion';
import { ChooseAudiences } from '../../components/Audience/ChooseAudiences';
import { currentScreen, rootNavigation } from '../../navigation/navigation';
import type { ScreenProps } from '../../navigation/routeParams';
import { useCreatePostStore } from '../../store/content/compose/createPostStore';
import { AudienceSearchContentType } from '../../store/content/compose/selectAudienceStore';
import { handleSeriesTagsError, validateSeriesTags } from '../../store/content/compose/validateSeriesTags';

const composer = () => useCreatePostStore.getState();

const askToDiscardChoice = (leave: () => void) =>
  askToLeave({
    title: 'post:create_post:title_discard_audience',
    content: 'post:create_post:text_discard_audience',
    cancelLabel: 'common:btn_discard',
    confirmLabel: 'common:btn_stay_here',
    onCancel: leave,
  });

/** Where a post is published: the first step of a new one, or changed from the composer. */
export function PostSelectAudienceScreen({ route }: ScreenProps<'post-select-audience'>) {
  const { isFirstStep = false, createFromGroupId: _, initAudience: __, ...rest } = route.params ?? {};
  const [isValidating, setValidating] = useState(false);
  const [held] = useState(() => (isFirstStep ? [] : composer().createPost.chosenAudiences));
  useEffect(() => {
    // One writes as soon as the places are chosen. If it fails, the composer asks for its code itself.
    if (isFirstStep) import('./CreatePostScreen').catch(() => undefined);
  }, [isFirstStep]);

  const begin = (chosenAudiences: AudienceEntry[]) => {
    composer().reset();
    composer().actions.updateCreatePost({ chosenAudiences });
    rootNavigation.replace('create-post', rest);
  };
  const save = async (chosenAudiences: AudienceEntry[], finish: () => void) => {
    const isInFront = currentScreen();
    Keyboard.dismiss();
    setValidating(true);
    try {
      await validateSeriesTags(chosenAudiences);
      if (!isInFront()) return;
      composer().actions.updateCreatePost({ chosenAudiences });
      finish();
    } catch (error) {
      if (!isInFront()) return; // the choice was given up
      handleSeriesTagsError({ error, onNext: () => void save(chosenAudiences, finish) });
    } finally {
      setValidating(false);
    }
  };
  return (
    <ChooseAudiences
      contentType={AudienceSearchContentType.POST}
      held={held}
      isFirstStep={isFirstStep}
      isBusy={isValidating}
      askToLeave={isFirstStep ? askToDiscardChoice : undefined}
      onNext={(chosen, finish) => (isFirstStep ? finish(() => begin(chosen)) : void save(chosen, finish))}
    />
  );
}
