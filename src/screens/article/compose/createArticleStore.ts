import type { ContentRecord } from '../../../api/contentTypes';
import { streamApi } from '../../../api/streamApi';
import { useArticlesStore } from '../../../store/content/articlesStore';
import { usePostsStore } from '../../../store/content/postsStore';
import { createStore, type Get, putInto, resetStore, type Set } from '../../../store/createStore';
import { ofMember } from '../../../store/ofMember';
import { showFailure } from '../../../store/showFailure';
import { isEmptyContent } from '../../../utils/articleBody';

const emptyArticle = {
  title: '',
  summary: '',
  /** The JSON text of the body. */
  content: '',
  coverMedia: null as NonNullable<ContentRecord['coverMedia']> | null,
  categories: [] as NonNullable<ContentRecord['categories']>,
  series: [] as NonNullable<ContentRecord['series']>,
  tags: [] as NonNullable<ContentRecord['tags']>,
  audience: { groups: [] } as NonNullable<ContentRecord['audience']>,
};
export type ComposedArticle = typeof emptyArticle;
type Field = keyof ComposedArticle;

const fieldsOf = (record: ContentRecord): ComposedArticle => ({
  title: record.title ?? '',
  summary: record.summary ?? '',
  content: record.content ?? '',
  coverMedia: record.coverMedia ?? null,
  categories: record.categories ?? [],
  series: record.series ?? [],
  tags: record.tags ?? [],
  audience: record.audience ?? emptyArticle.audience,
});

const idsOf = (items?: { id?: string }[] | null) => (items ?? []).map(({ id }) => id).join();
const keys: { [Name in Field]: (article: ComposedArticle) => string } = {
  title: ({ title }) => title,
  summary: ({ summary }) => summary,
  content: ({ content }) => content,
  coverMedia: ({ coverMedia }) => coverMedia?.id ?? '',
  categories: ({ categories }) => idsOf(categories),
  series: ({ series }) => idsOf(series),
  tags: ({ tags }) => idsOf(tags),
  audience: ({ audience }) => `${idsOf(audience.groups)};${idsOf(audience.users)}`,
};

const initialState = {
  /** The article in hand. Whatever else is here belongs to it. */
  id: '',
  /** The article's record has come. Before that, a save would send blanks over it. */
  isLoaded: false,
  hasFailed: false,
  data: emptyArticle,
  /** As the service holds it: what differs from this is still to be saved. */
  saved: emptyArticle,
  loading: false,
  isPublishing: false,
  isShowToastAutoSave: false,
};
type State = typeof initialState;
interface CreateArticleStore extends State {
  actions: ReturnType<typeof createArticleActions>;
  reset: () => void;
}

/** Raised whenever another article is taken in hand: answers for the one before are dropped. */
let opening = 0;

const createArticleActions = (set: Set<State>, get: Get<State>) => {
  const put = putInto(set);
  const begin = (id: string) => {
    useCreateArticleStore.getState().reset();
    put({ id }, 'open article');
    const begun = opening;
    return () => begun === opening;
  };
  return {
    put,
    /** Begins a new article, which is a draft of the service at once. */
    createArticle: async () => {
      const isSame = begin('');
      try {
        const { data } = await streamApi.createArticle();
        // oxlint-disable-next-line typescript/only-throw-error -- it is shown like any other failure
        if (!data) throw {};
        if (!isSame()) return;
        put({ id: data.id, isLoaded: true }, 'createArticle');
        usePostsStore.getState().actions.addToPosts({ data });
      } catch (failure) {
        if (!isSame()) return;
        put({ hasFailed: true }, 'createArticle failed');
        showFailure(failure);
      }
    },
    openArticle: async (articleId: string) => {
      const isSame = begin(articleId);
      await useArticlesStore.getState().actions.getArticleDetail({
        articleId,
        onLoadDone: (hasSucceeded) => {
          if (!isSame()) return;
          const record = usePostsStore.getState().posts[articleId];
          if (!hasSucceeded || !record) return put({ hasFailed: true }, 'openArticle failed');
          const fields = fieldsOf(record);
          put({ isLoaded: true, data: fields, saved: fields }, 'openArticle');
        },
      });
    },
    change: (changes: Partial<ComposedArticle>) =>
      put({ data: { ...get().data, ...changes } }, `change ${Object.keys(changes).join()}`),
    /** Takes a newer record. What the author has changed since it was sent stays. */
    fill: (record: ContentRecord) => {
      const { data, saved } = get();
      const next = fieldsOf(record);
      const changed = changedFields({ data, saved });
      const kept = Object.fromEntries(changed.map((field) => [field, data[field]]));
      put({ saved: next, data: { ...next, ...kept } }, 'fill article');
    },
    /** The service has taken these. */
    settle: (sent: Partial<ComposedArticle>) => put({ saved: { ...get().saved, ...sent } }, 'settle article'),
    /** Back to what the service holds, or held when its author was asked. */
    discard: (before = get().saved) => put({ data: before }, 'discard changes'),
  };
};

const createArticleStore = (
  set: Set<CreateArticleStore>,
  get: Get<CreateArticleStore>,
): CreateArticleStore => ({
  ...initialState,
  actions: createArticleActions(set as Set<State>, get),
  reset: () => {
    opening++;
    resetStore(initialState, set);
  },
});

/** The one article that the member is writing or changing. */
export const useCreateArticleStore = ofMember('createArticleStore', createStore(createArticleStore));

type Held = Pick<State, 'data' | 'saved'>;
export const changedFields = ({ data, saved }: Held) =>
  (Object.keys(keys) as Field[]).filter(
    (field) => data[field] !== saved[field] && keys[field](data) !== keys[field](saved),
  );

/** Body and places have pages of their own, which know when they may be saved. */
const besides = new Set<Field>(['content', 'audience']);
export const hasFieldChanges = (held: Held) => changedFields(held).some((field) => !besides.has(field));

/** Whether a change is worth a save: no article goes without a title, a topic or a cover that it had. */
export const mayBeSaved = (held: Held) =>
  changedFields(held).some((field) => {
    const { title, categories, coverMedia } = held.data;
    if (field === 'title') return title.trim() !== '';
    if (field === 'categories') return categories.length > 0;
    if (field === 'coverMedia') return coverMedia !== null;
    return !besides.has(field);
  });

export const mayBePublished = ({ isLoaded, data }: Pick<State, 'isLoaded' | 'data'>) =>
  isLoaded &&
  data.title !== '' &&
  data.categories.length > 0 &&
  Boolean(data.coverMedia?.id) &&
  hasAudience({ data }) &&
  !isEmptyContent(data.content);

const noGroups: NonNullable<ComposedArticle['audience']['groups']> = [];
export const audienceGroups = ({ data }: Pick<State, 'data'>) => data.audience.groups ?? noGroups;
export const hasAudience = ({ data: { audience } }: Pick<State, 'data'>) =>
  Boolean(audience.groups?.length || audience.users?.length);
