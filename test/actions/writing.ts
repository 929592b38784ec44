import type { Content } from '../../backend/world/contents.ts';
import { streamApi } from '../../src/api/streamApi';
import { putEditSettings } from '../../src/components/ContentSettings/putEditSettings';
import { savePost } from '../../src/screens/compose/savePost';
import { useCreatePostStore } from '../../src/store/content/compose/createPostStore';
import { initDataStore } from '../../src/store/content/compose/postInHand';
import { usePinContent } from '../../src/store/content/pinContentStore';
import { usePostsStore } from '../../src/store/content/postsStore';
import { useSeries } from '../../src/store/content/seriesStore';
import { useQuizzesStore } from '../../src/store/quiz/quizzesStore';
import type { Action, Fresh } from './action';

const clubOf = ({ state }: Fresh) => [...state.groups.values()].find(({ name }) => name === 'Supper Club')!;
const postThat = ({ state }: Fresh, isMeant: (post: Content) => boolean) =>
  [...state.contents.values()].find(
    (one) => one.type === 'POST' && one.status === 'PUBLISHED' && isMeant(one),
  )!;

export const writingActions: Record<string, Action> = {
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
  'publish a series': {
    route: 'POST /v1/content/series',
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
        press: () => postCreateNewSeries(undefined, () => {}),
        isShown: () => out().length === 1 && Boolean(usePostsStore.getState().posts[out()[0]!.id]),
      };
    },
  },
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
      const { id } = postThat(backend, ({ actorId, canReact }) => actorId === userId && canReact);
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
      const { id: postId } = postThat(backend, ({ groupIds }) => groupIds.includes(groupId));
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
