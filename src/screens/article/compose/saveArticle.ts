import { Keyboard } from 'react-native';

import { sameMember } from '../../../api/memberSession';
import { streamApi } from '../../../api/streamApi';
import { currentScreen, rootNavigation, screenCloser } from '../../../navigation/navigation';
import { forgetIfGone } from '../../../store/content/carryOutOn';
import { handleSeriesTagsError } from '../../../store/content/compose/validateSeriesTags';
import { usePostsStore } from '../../../store/content/postsStore';
import { publishArticle } from '../../../store/content/publishArticle';
import { showFailure } from '../../../store/showFailure';
import { showToastSuccess } from '../../../store/showToastSuccess';
import { untilAnswered } from '../../../store/untilAnswered';
import { articleSaver } from './articleSaver';
import {
  changedFields,
  type ComposedArticle,
  mayBePublished,
  useCreateArticleStore,
} from './createArticleStore';
import { toBody } from './toBody';

const held = () => useCreateArticleStore.getState();
const idsOf = (items: { id: string }[] = []) => items.map(({ id }) => id);

/** Series and tags belong to communities. Rejects with those that don't fit. */
export const validateArticle = ({ audience, series, tags }: ComposedArticle) =>
  streamApi.validateSeriesTags({ groups: idsOf(audience.groups), series: idsOf(series), tags: idsOf(tags) });

interface SaveOptions {
  /** Saved along. They are in the composer only once the service has taken them. */
  changes?: Partial<ComposedArticle>;
  /** Nothing but these: what is half done in other fields is saved by their own buttons. */
  isAlone?: boolean;
  /** Asks first whether series and tags fit the places. */
  shouldValidate?: boolean;
  /** Stands above the question about those that don't. */
  titleAlert?: string;
  isQuiet?: boolean;
  onSaved?: () => void;
}

/** Saves the article in hand, all of it. */
export async function saveArticle(options: SaveOptions = {}): Promise<void> {
  const { changes = {}, isAlone, shouldValidate, titleAlert, isQuiet, onSaved } = options;
  const { id, data, saved, loading, isLoaded, actions } = held();
  if (!isLoaded || loading) return;
  const isSameMember = sameMember();
  const isInFront = currentScreen();
  const isSame = () => isSameMember() && held().id === id;
  const sent = { ...(isAlone ? saved : data), ...changes };
  const isDraft = usePostsStore.getState().posts[id]?.status === 'DRAFT';
  Keyboard.dismiss();
  actions.put({ loading: true }, 'putEditArticle');
  await articleSaver.stop();
  try {
    if (shouldValidate) await validateArticle(sent);
    const body = toBody(sent, id);
    const answer = await (isDraft
      ? streamApi.putAutoSaveArticle(id, body)
      : streamApi.putEditArticle(id, body));
    if (!isSameMember()) return;
    if (isSame()) {
      actions.change(changes);
      actions.settle(sent);
      actions.put({ loading: false }, 'putEditArticleSuccess');
    }
    usePostsStore.getState().actions.addToPosts({ data: answer.data });
    if (!isDraft && !isQuiet) showToastSuccess(answer, 'article:text_edit_article_success');
    if (isSame()) onSaved?.();
  } catch (error) {
    if (!isSameMember()) return;
    if (isSame()) actions.put({ loading: false }, 'putEditArticleError');
    forgetIfGone(id, error);
    if (!isInFront()) return showFailure(error);
    let fitting = {};
    handleSeriesTagsError({
      error,
      title: titleAlert,
      held: sent,
      keep: (kept) => {
        fitting = kept;
      },
      onNext: () => {
        if (isSame()) void saveArticle({ ...options, changes: { ...changes, ...fitting } });
      },
    });
  }
}

/** Publishes the draft in hand, and shows what has come of it. */
export async function publishInHand(finish = screenCloser()): Promise<void> {
  const { id, isPublishing, loading, actions } = held();
  if (!mayBePublished(held()) || isPublishing || loading) return;
  if (changedFields(held()).length)
    return saveArticle({ isQuiet: true, onSaved: () => void publishInHand(finish) });
  const isInFront = currentScreen();
  actions.put({ isPublishing: true }, 'publishDraftArticle');
  await articleSaver.stop();
  const isPublished = await publishArticle(id, (error) => {
    if (!isInFront()) return showFailure(error);
    const { data } = held();
    let fitting = {};
    handleSeriesTagsError({
      error,
      held: data,
      keep: (kept) => {
        fitting = kept;
      },
      onNext: () =>
        void saveArticle({ changes: fitting, isQuiet: true, onSaved: () => void publishInHand(finish) }),
    });
  });
  if (held().id === id) actions.put({ isPublishing: false }, 'publishDraftArticle done');
  if (isPublished) finish(() => rootNavigation.replace('article-detail', { articleId: id }));
}

/** Another device has deleted the draft in hand: what is written goes on in a new one. */
export async function beginAgain() {
  const { id, saved, data, actions } = held();
  const isSameMember = sameMember();
  // What is half done in other fields is saved by their own buttons.
  const sent = { ...saved, content: data.content };
  const body = toBody(sent, id);
  try {
    const draft = await untilAnswered(streamApi.createArticle, isSameMember);
    const newId = draft?.data?.id;
    if (!newId) return;
    const answer = await untilAnswered(() => streamApi.putAutoSaveArticle(newId, body), isSameMember);
    if (!answer) return;
    usePostsStore.getState().actions.addToPosts({ data: answer.data });
    if (held().id !== id) return;
    actions.settle(sent);
    actions.put({ id: newId }, 'beginAgain');
  } catch (failure) {
    if (isSameMember()) showFailure(failure);
  }
}
