import type { ContentRecord } from '../../../api/contentTypes';
import { streamApi } from '../../../api/streamApi';
import { usePostsStore } from '../../../store/content/postsStore';
import { createStore, type Get, resetStore, type Set } from '../../../store/createStore';
import { latestRequest } from '../../../store/latestRequest';
import { ofMember } from '../../../store/ofMember';
import { emptyList, type ListSlot, pagedList } from '../../../store/pagedList';

/** A topic and the articles filed under it. */
interface Topic {
  name: string;
  articles: ListSlot;
}
const newTopic: Topic = { name: '', articles: emptyList };

const initialState = { topics: {} as Record<string, Topic | undefined> };
type State = typeof initialState;

interface TopicStore extends State {
  actions: {
    getTopicDetail: (id: string) => Promise<void>;
    /** The next page of a topic's articles, or the first one anew. */
    getArticleTopicDetail: (topic: { id: string; isRefresh?: boolean }) => Promise<void>;
  };
  reset: () => void;
}

export const topicOf = ({ topics }: State, id: string) => topics[id] ?? newTopic;

const topicStore = (set: Set<TopicStore>, get: Get<TopicStore>): TopicStore => {
  const names = latestRequest();
  const pages = pagedList();
  const change = (id: string, changes: Partial<Topic>, label: string) =>
    set((state) => {
      state.topics[id] = { ...topicOf(get(), id), ...changes };
    }, label);
  return {
    ...initialState,
    actions: {
      getTopicDetail: (id) =>
        names.send({
          key: id,
          ask: () => streamApi.getTopicDetail(id),
          take: ({ data }) => change(id, { name: data?.name ?? '' }, 'getTopicDetailSuccess'),
          fail: () => {}, // the articles show whether there is a way to the service
        }),
      getArticleTopicDetail: ({ id, isRefresh = true }) =>
        pages.load<ListSlot, ContentRecord>({
          key: id,
          isRefresh,
          read: () => topicOf(get(), id).articles,
          write: (changes, step) => {
            const articles = { ...topicOf(get(), id).articles, ...changes };
            change(id, { articles }, `getArticleTopicDetail${step}`);
          },
          ask: async ({ offset }) => {
            const { data, total } = await streamApi.getArticleTopicDetail({ id, offset });
            return { list: data, meta: { total } };
          },
          keep: (articles) => usePostsStore.getState().actions.addToPosts({ data: articles }),
        }),
    },
    reset: () => resetStore(initialState, set),
  };
};

/** The topics that a member has opened. */
export const useTopicStore = ofMember('topicStore', createStore(topicStore));
