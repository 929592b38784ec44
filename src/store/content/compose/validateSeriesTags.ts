import { streamApi } from '../../../api/streamApi';
import { ResponseCode } from '../../../config/responseCode';
import { t } from '../../../locales/i18n';
import { codeOf } from '../../../utils/codeOf';
import { showAlert } from '../../modalStore';
import { showFailure } from '../../showFailure';
import { type ComposedPost, useCreatePostStore } from './createPostStore';
import { splitAudience } from './postInHand';

const idsOf = (items: { id: string }[]) => items.map(({ id }) => id);

/** For the check of whether the series and tags of the post in hand fit these places. */
export function getParamsValidateSeriesTags(audiences: ComposedPost['chosenAudiences']) {
  const { series, tags } = useCreatePostStore.getState().createPost;
  return { groups: splitAudience(audiences).groupIds, series: idsOf(series), tags: idsOf(tags) };
}

/** Series and tags belong to communities. Rejects with those that don't fit. */
export const validateSeriesTags = (audiences: ComposedPost['chosenAudiences']) =>
  streamApi.validateSeriesTags(getParamsValidateSeriesTags(audiences));

type SeriesAndTags = Pick<ComposedPost, 'series' | 'tags'>;
interface Conflict {
  error: unknown;
  /** A key of the texts. */
  title?: string;
  /** The series and tags that were to be published. Left out, they are those of the post in hand. */
  held?: SeriesAndTags;
  /** Leaves it with what fits. Goes on unless it resolves with false. */
  keep?: (fitting: SeriesAndTags) => void | Promise<boolean>;
  /** Goes on, once nothing is left that doesn't fit. */
  onNext?: () => void;
}
interface Refusal {
  meta?: { errors?: { seriesIds?: string[]; tagIds?: string[] } };
}

const conflicts = new Set<unknown>([
  ResponseCode.Post.TAG_SERIES_INVALID,
  ResponseCode.Post.ARTICLE_INVALID_PARAM,
]);

/** Shows what no longer fits the places of a content, and takes it away if the member agrees. */
export function handleSeriesTagsError({
  error,
  title = 'article:modal_invalid_series_tags.title',
  held = useCreatePostStore.getState().createPost,
  keep = useCreatePostStore.getState().actions.updateCreatePost,
  onNext,
}: Conflict) {
  if (!conflicts.has(codeOf(error))) return showFailure(error);
  const { seriesIds = [], tagIds = [] } = (error as Refusal).meta?.errors ?? {};
  const isLost = (ids: string[]) => (item: { id: string }) => ids.includes(item.id);
  const line = (label: string, names: (string | undefined)[]) =>
    names.length ? [` • ${label}: ${names.join(', ')}`] : [];
  showAlert({
    title,
    content: [
      t('article:modal_invalid_series_tags.content_header'),
      ...line(
        t('common:text_series'),
        held.series.filter(isLost(seriesIds)).map(({ title }) => title),
      ),
      ...line(
        t('common:text_tags'),
        held.tags.filter(isLost(tagIds)).map(({ name }) => name),
      ),
      '',
      t('article:modal_invalid_series_tags.content_confirm'),
    ].join('\n'),
    cancelBtn: true,
    confirmLabel: 'common:text_remove',
    confirmBtnProps: { type: 'ghost', variant: 'destructive' },
    onConfirm: () => {
      const fitting = {
        series: held.series.filter((one) => !isLost(seriesIds)(one)),
        tags: held.tags.filter((one) => !isLost(tagIds)(one)),
      };
      void Promise.resolve(keep(fitting)).then((isKept) => {
        if (isKept !== false) onNext?.();
      });
    },
  });
}
