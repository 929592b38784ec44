import { streamApi } from '../../../api/streamApi';
import { showToastError } from '../../modalStore';
import { splitAudience } from './postInHand';
import { type ComposedPost, useCreatePostStore } from './createPostStore';

const idsOf = (items: { id: string }[]) => items.map(({ id }) => id);

/** For the check of whether the series and tags of the post in hand fit these places. */
export function getParamsValidateSeriesTags(audiences: ComposedPost['chosenAudiences']) {
  const { series, tags } = useCreatePostStore.getState().createPost;
  return { groups: splitAudience(audiences).groupIds, series: idsOf(series), tags: idsOf(tags) };
}

/** Series and tags belong to communities. Rejects with those that don't fit. */
export const validateSeriesTags = (audiences: ComposedPost['chosenAudiences']) =>
  streamApi.validateSeriesTags(getParamsValidateSeriesTags(audiences));

interface Conflict {
  error: unknown;
  /** Goes on, once nothing is left that doesn't fit. */
  onNext?: () => void;
}

export function handleSeriesTagsError({ error }: Conflict) {
  showToastError(error);
}
