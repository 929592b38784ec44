import type { Content } from '../../backend/world/contents.ts';
import { streamApi } from '../../src/api/streamApi';
import { putEditSettings } from '../../src/components/ContentSettings/putEditSettings';
import { draftSaver } from '../../src/screens/compose/draftSaver';
import { savePost } from '../../src/screens/compose/savePost';
import { removeItemFromSeries } from '../../src/screens/series/removeItemFromSeries';
import { useCreatePostStore } from '../../src/store/content/compose/createPostStore';
import { initDataStore } from '../../src/store/content/compose/postInHand';
import { deleteContent } from '../../src/store/content/deleteContent';
import { usePinContent } from '../../src/store/content/pinContentStore';
import { usePostsStore } from '../../src/store/content/postsStore';
import { useSeries } from '../../src/store/content/seriesStore';
import { useQuizzesStore } from '../../src/store/quiz/quizzesStore';
import type { Action, Fresh } from './action';
import { clubOf, contentThat } from './world';

const publishedSeries = (route: string, isOfGroup: boolean): Action => ({
  route,
  form: {
    leave: () => useSeries.getState().actions.closeForm(),
    state: () => {
      const { data, loading, unansweredSince } = useSeries.getState();
      return { data, loading, unansweredSince };
    },
  },
  begin: (backend) => {
    const title = 'All our soups';
    const { setData, postCreateNewSeries } = useSeries.getState().actions;
    const { data } = useSeries.getState();
    setData({ ...data, title, audience: { groupIds: [clubOf(backend).id], userIds: [] } });
    const out = () => [...backend.state.contents.values()].filter((one) => one.title === title);
    return {
      press: () => postCreateNewSeries(isOfGroup ? clubOf(backend).id : undefined, () => {}),
      isShown: () => out().length === 1 && Boolean(usePostsStore.getState().posts[out()[0]!.id]),
    };
  },
});

/** A new post, which is a draft of the service at once. */
const begun = (isOfGroup: boolean) => (backend: Fresh) => {
  const { id } = clubOf(backend);
  const audience = { groupIds: [id], userIds: [] };
  const { openPost, createNewPost } = useCreatePostStore.getState().actions;
  openPost();
  return {
    press: () =>
      useCreatePostStore.getState().createPost.id ??
      createNewPost({ audience, content: '' }, isOfGroup ? id : undefined),
    isShown: () => Boolean(useCreatePostStore.getState().createPost.id),
  };
};
async function inHand(backend: Fresh, userId: string, status: Content['status']) {
  const post = contentThat(backend, 'POST', ({ actorId }) => actorId === userId);
  post.status = status;
  const { openPost, getPostDetail, updateCreatePost } = useCreatePostStore.getState().actions;
  openPost(post.id);
  await getPostDetail(post.id);
  initDataStore(usePostsStore.getState().posts[post.id]!);
  updateCreatePost({ content: 'Leek soup' });
  return post.id;
}
const ownSeries = async (backend: Fresh, userId: string) => {
  const series = contentThat(backend, 'SERIES', ({ itemIds }) => itemIds.length > 1);
  Object.assign(series, { actorId: userId, groupIds: [clubOf(backend).id] });
  await useSeries.getState().actions.getSeriesDetail(series.id);
  return series.id;
};

export const writingActions: Record<string, Action> = {
  'begin a post': { route: 'POST /v1/content/posts', begin: begun(false) },
  'begin a post of a group': { route: 'POST /v1/content/manage/groups/:groupId/posts', begin: begun(true) },
  'change a post': {
    route: 'PUT /v1/content/posts/:id',
    begin: async (backend, userId) => {
      const id = await inHand(backend, userId, 'PUBLISHED');
      return {
        press: () => savePost({ isCreatingNewPost: false }),
        isShown: () => usePostsStore.getState().posts[id]?.content === 'Leek soup',
      };
    },
  },
  'keep the draft of a post': {
    route: 'PATCH /v1/content/posts/:id',
    begin: async (backend, userId) => {
      const id = await inHand(backend, userId, 'DRAFT');
      return {
        press: () => {
          draftSaver.start(id);
          return draftSaver.saveAll();
        },
        isShown: draftSaver.hasSaved,
      };
    },
  },
  'change a series': {
    route: 'PUT /v1/content/series/:id',
    begin: async (backend, userId) => {
      const id = await ownSeries(backend, userId);
      const { setData, editSeries } = useSeries.getState().actions;
      const audience = { groupIds: [clubOf(backend).id], userIds: [] };
      setData({ ...useSeries.getState().data, title: 'All our soups', audience });
      return {
        press: () => editSeries(id, { onSaved: () => {}, retry: () => {}, onGroupsDenied: () => false }),
        isShown: () => usePostsStore.getState().posts[id]?.title === 'All our soups',
      };
    },
  },
  'take a content out of a series': {
    route: 'DELETE /v1/content/series/:id/items',
    begin: async (backend, userId) => {
      const id = await ownSeries(backend, userId);
      const items = () => usePostsStore.getState().posts[id]!.items!.map((item) => item.id);
      const [first = ''] = items();
      return { press: () => removeItemFromSeries(id, first), isShown: () => !items().includes(first) };
    },
  },
  'delete a series': {
    route: 'DELETE /v1/content/series/:id',
    begin: async (backend, userId) => {
      const id = await ownSeries(backend, userId);
      return {
        press: () => deleteContent('SERIES', { id }),
        isShown: () => Boolean(usePostsStore.getState().posts[id]?.deleted),
      };
    },
  },
  'publish a post': {
    route: 'PUT /v1/content/posts/:id/publish',
    begin: async (backend) => {
      const audience = { groupIds: [clubOf(backend).id], userIds: [] };
      const { openPost, createNewPost, getPostDetail } = useCreatePostStore.getState().actions;
      openPost();
      await createNewPost({ audience, content: '' });
      const id = useCreatePostStore.getState().createPost.id!;
      await getPostDetail(id);
      initDataStore(usePostsStore.getState().posts[id]!);
      useCreatePostStore.getState().actions.updateCreatePost({ content: 'Leek soup' });
      return {
        press: () => savePost({ isCreatingNewPost: true }),
        isShown: () => usePostsStore.getState().posts[id]?.status === 'PUBLISHED',
      };
    },
  },
  'publish a series': publishedSeries('POST /v1/content/series', false),
  'publish a series of a group': publishedSeries('POST /v1/content/manage/groups/:groupId/series', true),
  'add a question to a quiz': {
    route: 'POST /v1/content/quizzes/:id/questions',
    begin: async ({ state }) => {
      const { data } = await streamApi.getQuizzesContent();
      const { id, quiz } = data!.list!.find((one) => one.quiz)!;
      const quizId = quiz!.id;
      const { getQuizDetail, createQuestionQuiz } = useQuizzesStore.getState().actions;
      await getQuizDetail({ quizId });
      const content = 'What goes in last?';
      const answers = [
        { content: 'Salt', isCorrect: true },
        { content: 'Leeks', isCorrect: false },
      ];
      const isIn = (questions: { content: string }[] = []) =>
        questions.filter((one) => one.content === content).length === 1;
      return {
        press: () => createQuestionQuiz(quizId, { content, answers }),
        isShown: () =>
          isIn(state.contents.get(id)!.quiz!.questions) &&
          isIn(useQuizzesStore.getState().data[quizId]?.questions),
      };
    },
  },
  'change the settings of a post': {
    route: 'PUT /v1/content/contents/:id/setting',
    begin: async (backend, userId) => {
      const { id } = contentThat(backend, 'POST', ({ actorId, canReact }) => actorId === userId && canReact);
      await usePostsStore.getState().actions.getPostDetail({ postId: id });
      const setting = { isImportant: false, importantExpiredAt: null, canComment: false, canReact: false };
      return {
        press: () => putEditSettings({ id, setting }),
        isShown: () => usePostsStore.getState().posts[id]?.setting?.canReact === false,
      };
    },
  },
  'pin a post': {
    route: 'PUT /v1/content/contents/pinned-content/:id',
    begin: async (backend) => {
      const { id: groupId } = clubOf(backend);
      const { id: postId } = contentThat(backend, 'POST', ({ groupIds }) => groupIds.includes(groupId));
      backend.state.pinned.clear();
      const { getPinContentsGroup, updatePinContent } = usePinContent.getState().actions;
      await getPinContentsGroup(groupId);
      return {
        press: () => updatePinContent({ postId, pinGroupIds: [groupId] }),
        isShown: () => usePinContent.getState().groupPinContent[groupId]!.data.join() === postId,
      };
    },
  },
  'put pins in order': {
    route: 'POST /v1/content/contents/pinned-content/groups/:id/order',
    begin: async (backend) => {
      const { id: groupId } = clubOf(backend);
      const inClub = [...backend.state.contents.values()].filter(
        ({ type, status, groupIds }) =>
          type === 'POST' && status === 'PUBLISHED' && groupIds.includes(groupId),
      );
      const [one = '', other = ''] = inClub.map(({ id }) => id);
      backend.state.pinned.set(groupId, [one, other]);
      const { getPinContentsGroup, reorderPinContentGroup } = usePinContent.getState().actions;
      await getPinContentsGroup(groupId);
      return {
        press: () => reorderPinContentGroup([other, one], groupId),
        isShown: () => usePinContent.getState().groupPinContent[groupId]!.data[0] === other,
      };
    },
  },
  'put a series in order': {
    route: 'PUT /v1/content/series/:id/items/order',
    begin: async ({ state }) => {
      const { id } = [...state.contents.values()].find(({ title }) => title === 'Everything we have cooked')!;
      const { getSeriesDetail, reorderItemsInSeries } = useSeries.getState().actions;
      await getSeriesDetail(id);
      const order = () => usePostsStore.getState().posts[id]!.items!.map((item) => item.id);
      const wanted = order().toReversed();
      return {
        press: () => reorderItemsInSeries(id, wanted),
        isShown: () => order().join() === wanted.join() && !useSeries.getState().loading,
      };
    },
  },
};
