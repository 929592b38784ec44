import type { AttributeQuiz, ContentQuiz } from '../../api/quizTypes';
import { streamApi } from '../../api/streamApi';
import { usePostsStore } from '../content/postsStore';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { ofMember } from '../ofMember';
import { emptyList, type ListSlot, pagedList, type Refresh } from '../pagedList';
import { showFailure } from '../showFailure';

/** By kind of content, then by state. */
type Lists = Record<ContentQuiz, Record<AttributeQuiz, ListSlot>>;

const ofEachState = { DRAFT: emptyList, PUBLISHED: emptyList };
const initialState = {
  contentFilter: 'ALL' as ContentQuiz,
  attributeFilter: 'DRAFT' as AttributeQuiz,
  data: { ALL: ofEachState, POST: ofEachState, ARTICLE: ofEachState } as Lists,
};

type YourQuizState = typeof initialState;
interface YourQuizStore extends YourQuizState {
  actions: {
    setContentFilterQuiz: (contentFilter: ContentQuiz) => void;
    setAttributeFilterQuiz: (attributeFilter: AttributeQuiz) => void;
    /** The first page of the list that is shown, or its next one. */
    getQuizzesContent: (isRefresh: Refresh) => Promise<void>;
  };
  reset: () => void;
}

export const getParamsTypeContentQuiz = (filter: ContentQuiz) => (filter === 'ALL' ? undefined : filter);

export const shownQuizzes = ({ data, contentFilter, attributeFilter }: YourQuizState) =>
  data[contentFilter][attributeFilter];

const pages = pagedList();

const yourQuizStore = (set: Set<YourQuizStore>, get: Get<YourQuizStore>): YourQuizStore => {
  const put = putInto(set);
  return {
    ...initialState,
    actions: {
      setContentFilterQuiz: (contentFilter) => put({ contentFilter }, 'setContentFilter Quiz'),
      setAttributeFilterQuiz: (attributeFilter) => put({ attributeFilter }, 'setAttributeFilter Quiz'),
      getQuizzesContent: (isRefresh) => {
        const { contentFilter, attributeFilter } = get();
        return pages.load({
          key: `${contentFilter} ${attributeFilter}`,
          isRefresh,
          keepsLength: true,
          read: () => get().data[contentFilter][attributeFilter],
          write: (changes, step) =>
            set((state) => {
              Object.assign(state.data[contentFilter][attributeFilter], changes);
            }, `getQuizzesContent ${step}`),
          ask: async ({ after }) => {
            const { data } = await streamApi.getQuizzesContent({
              endCursor: after,
              status: attributeFilter,
              type: getParamsTypeContentQuiz(contentFilter),
            });
            return data && { list: data.list ?? [], meta: data.meta };
          },
          keep: (data) => usePostsStore.getState().actions.addToPosts({ data }),
          onFail: showFailure,
        });
      },
    },
    reset: () => {
      for (const content of Object.keys(initialState.data)) {
        for (const state of Object.keys(ofEachState)) pages.drop(`${content} ${state}`);
      }
      resetStore(initialState, set);
    },
  };
};

/** The quizzes that the member has had made. Their contents lie in the posts store. */
export const useYourQuizStore = ofMember('yourQuizStore', createStore(yourQuizStore));
