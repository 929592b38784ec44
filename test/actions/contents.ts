import type { ContentRecord } from '../../src/api/contentTypes';
import { streamApi } from '../../src/api/streamApi';
import { ToastType } from '../../src/config/toastType';
import { useHiddenContent } from '../../src/screens/contentSettings/hiddenContentStore';
import { useAddContentsInSeries } from '../../src/screens/series/add/addContentsInSeriesStore';
import { useTagsStore } from '../../src/screens/topics/tags/tagsStore';
import { deleteContent } from '../../src/store/content/deleteContent';
import { useMenuStore } from '../../src/store/content/menuStore';
import { usePostsStore } from '../../src/store/content/postsStore';
import { useReactionsStore } from '../../src/store/content/reactionsStore';
import { useReportContentStore } from '../../src/store/content/reportContentStore';
import { savePost, unsavePost } from '../../src/store/content/savedContents';
import { useShareContentToQAVChat } from '../../src/store/content/shareToChatStore';
import { useCommunitiesStore } from '../../src/store/groups/communitiesStore';
import { useModalStore } from '../../src/store/modalStore';
import type { Action, Fresh } from './action';
import { clubOf, contentThat } from './world';

/** A post of somebody else's that one may react to, as the newsfeed shows it. */
async function shownPost(isWanted: (post: ContentRecord) => unknown = () => true) {
  const { list = [] } = (await streamApi.getNewsFeedFollowing({ limit: 100, types: ['POST'] })) ?? {};
  const post = list.find((one) => one.setting?.canReact && !one.ownerReactions?.length && isWanted(one))!;
  usePostsStore.getState().actions.addToPosts({ data: post });
  return post;
}

const reactionName = 'react_thumbs_up';
const reaction = async () => {
  const { id: targetId } = await shownPost();
  const { reactTo, unreactFrom } = useReactionsStore.getState().actions;
  const request = { targetId, reactionName, target: 'POST' } as const;
  const owned = () => useReactionsStore.getState().ownerReactionsByTargetId[targetId]?.[reactionName];
  const react = (): unknown => reactTo(request);
  return { owned, react, takeBack: (): unknown => unreactFrom(request) };
};

/** Ann's community, whose tags she looks after. */
async function clubWithTags({ state }: Fresh) {
  const { communityId } = [...state.groups.values()].find(({ name }) => name === 'Supper Club')!;
  await useCommunitiesStore.getState().actions.getCommunity(communityId);
  const { getCommunityTags, createTag, deleteTag } = useTagsStore.getState().actions;
  await getCommunityTags(communityId);
  const named = (name: string) => {
    const { tags, communityTags } = useTagsStore.getState();
    return communityTags[communityId]?.ids.find((id) => tags[id]?.name === name);
  };
  return {
    named,
    createTag: () => createTag(communityId, 'LEEKS'),
    deleteTag: (id: string) => deleteTag(communityId, id),
  };
}

const saved = (isKept: boolean) => async () => {
  const { id } = await shownPost();
  await useMenuStore.getState().actions.getMenuContent(id);
  if (!isKept) await savePost(id);
  return {
    press: () => (isKept ? savePost : unsavePost)(id),
    isShown: () => useMenuStore.getState().menus[id]?.data?.isSave === isKept,
  };
};

export const contentActions: Record<string, Action> = {
  'save a post': { route: 'POST /v1/content/contents/:id/save', begin: saved(true) },
  'unsave a post': { route: 'DELETE /v1/content/contents/:id/unsave', begin: saved(false) },
  'hide a post in a group': {
    route: 'POST /v1/content/contents/:id/hide',
    begin: async (backend, userId) => {
      const { id: groupId } = clubOf(backend);
      const { id } = contentThat(
        backend,
        'POST',
        ({ actorId, groupIds }) => actorId !== userId && groupIds.includes(groupId),
      );
      const { getGroupPermitHideContents, hideContent } = useHiddenContent.getState().actions;
      await getGroupPermitHideContents(id);
      return {
        press: () => hideContent({ reasonType: 'spam', groupIds: [groupId] }),
        isShown: () =>
          useHiddenContent.getState().groupsCanHide.some((one) => one.id === groupId && one.isHidden),
      };
    },
  },
  'hide a post that stands in one group alone': {
    route: 'POST /v1/content/contents/:id/hide',
    begin: async (backend, userId) => {
      const { id: groupId } = clubOf(backend);
      const { id } = contentThat(
        backend,
        'POST',
        ({ actorId, groupIds }) => actorId !== userId && groupIds.join() === groupId,
      );
      const { getGroupPermitHideContents, hideContent } = useHiddenContent.getState().actions;
      await getGroupPermitHideContents(id);
      return {
        press: () => hideContent({ reasonType: 'spam', groupIds: [groupId] }),
        isShown: () =>
          useHiddenContent.getState().groupsCanHide.some((one) => one.id === groupId && one.isHidden),
      };
    },
  },
  'react to a post': {
    route: 'POST /v1/content/reactions',
    begin: async () => {
      const { owned, react } = await reaction();
      return { press: react, isShown: () => typeof owned() === 'object' };
    },
  },
  'take a reaction back': {
    route: 'DELETE /v1/content/reactions',
    begin: async () => {
      const { owned, react, takeBack } = await reaction();
      await react();
      return { press: takeBack, isShown: () => owned() === undefined };
    },
  },
  'report a post': {
    route: 'POST /v1/content/contents/:id/reports',
    begin: async () => {
      const { id: targetId } = await shownPost();
      const { reportContent } = useReportContentStore.getState().actions;
      return {
        press: () =>
          reportContent({ targetId, targetType: 'POST', reasonType: 'spam', reason: 'It is spam' }),
        isShown: () => Boolean(usePostsStore.getState().posts[targetId]?.reported),
      };
    },
  },
  'delete a post': {
    route: 'DELETE /v1/content/posts/:id',
    begin: async (_, userId) => {
      const { id } = await shownPost(({ actor }) => actor?.id === userId);
      return {
        press: () => deleteContent('POST', { id }),
        isShown: () => Boolean(usePostsStore.getState().posts[id]?.deleted),
      };
    },
  },
  'share a post to a chat': {
    route: 'POST /v1/content/contents/:id/chats',
    form: {
      leave: () => useShareContentToQAVChat.getState().reset(),
      state: () => useShareContentToQAVChat.getState(),
    },
    begin: async ({ state }, userId) => {
      const { id, groupIds } = [...state.contents.values()].find(
        ({ actorId, type }) => actorId === userId && type === 'POST',
      )!;
      const share = { contentId: id, groupIds: groupIds.slice(0, 1) };
      const { actions } = useShareContentToQAVChat.getState();
      await actions.getGroupsPermitShareContentToQAVChat(id);
      return {
        press: () => actions.shareContentToQAVChat(share),
        isShown: () => useModalStore.getState().toast?.type === ToastType.SUCCESS,
      };
    },
  },
  'add a tag to a community': {
    route: 'POST /v1/content/tags',
    begin: async (backend) => {
      const { named, createTag } = await clubWithTags(backend);
      return { press: createTag, isShown: () => Boolean(named('LEEKS')) };
    },
  },
  'rename a tag of a community': {
    route: 'PUT /v1/content/tags/:id',
    begin: async (backend) => {
      const { named, createTag } = await clubWithTags(backend);
      await createTag();
      const id = named('LEEKS')!;
      return {
        press: () => useTagsStore.getState().actions.editTag({ id, name: 'ONIONS' }),
        isShown: () => named('ONIONS') === id,
      };
    },
  },
  'delete a tag of a community': {
    route: 'DELETE /v1/content/tags/:id',
    begin: async (backend) => {
      const { named, createTag, deleteTag } = await clubWithTags(backend);
      await createTag();
      const id = named('LEEKS')!;
      return { press: () => deleteTag(id), isShown: () => !named('LEEKS') };
    },
  },
  'add a content to a series': {
    route: 'PUT /v1/content/series/:id/items',
    form: {
      leave: () => useAddContentsInSeries.getState().reset(),
      state: () => useAddContentsInSeries.getState().added,
    },
    begin: async ({ state }, userId) => {
      const club = [...state.groups.values()].find(({ name }) => name === 'Supper Club')!;
      const series = [...state.contents.values()].find(({ type }) => type === 'SERIES')!;
      Object.assign(series, { actorId: userId, groupIds: [club.id], itemIds: [] });
      const { searchContentsInSeries, addContentInSeries } = useAddContentsInSeries.getState().actions;
      await searchContentsInSeries(series.id, {});
      const [id = ''] = useAddContentsInSeries.getState().list.ids;
      return {
        press: () => addContentInSeries(series.id, id),
        isShown: () => useAddContentsInSeries.getState().added[id] === 'added',
      };
    },
  },
};
