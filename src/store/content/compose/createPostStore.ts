import type { AudienceEntry, ContentRecord, PostScope, PostWriteRecord } from '../../../api/contentTypes';
import { sameMember } from '../../../api/memberSession';
import type { ApiResponse } from '../../../api/request';
import { streamApi } from '../../../api/streamApi';
import { currentScreen, rootNavigation } from '../../../navigation/navigation';
import type { PickedFile } from '../../../platform/pickedFile';
import { createStore, type Get, putInto, resetStore, type Set } from '../../createStore';
import { showToastError } from '../../modalStore';
import { ofMember } from '../../ofMember';
import { untilAnswered } from '../../untilAnswered';
import { forgetIfGone } from '../carryOutOn';
import { usePostsStore } from '../postsStore';
import { schedulePost } from './schedulePost';

/** One picture of the post. It has an id as soon as the service holds it. */
export interface ComposerImageItem {
  fileName: string;
  /** As it was picked, or of a stored picture what is known. */
  file: PickedFile & { width?: number; height?: number };
  id?: string;
  url?: string;
  uploading?: boolean;
}

/** A video or a file: picked, uploaded or stored before. */
export interface ComposerFile extends PickedFile {
  id?: string;
  url?: string;
  type?: string;
  thumbnails?: object[];
}

type Tag = NonNullable<ContentRecord['tags']>[number];
type Series = NonNullable<ContentRecord['series']>[number];

const emptyPost = {
  id: undefined as string | undefined,
  content: '',
  chosenAudiences: [] as AudienceEntry[],
  important: { active: false, expiresTime: null as string | null },
  canComment: true,
  canReact: true,
  canShare: true,
  images: [] as ComposerImageItem[],
  video: undefined as ComposerFile | undefined,
  files: [] as ComposerFile[],
  /** Settings that differ from what they are at first. */
  count: 0,
  tags: [] as Tag[],
  series: [] as Series[],
  scope: undefined as PostScope | undefined,
  /** Filled from the stored post. */
  isInitDone: false,
};
export type ComposedPost = typeof emptyPost;

const initialState = {
  isLoadPostDetailDone: false,
  /** The post is being published or scheduled, or its changes are saved. */
  loading: false,
  /** The post in hand. Whatever else is here belongs to its id. */
  createPost: emptyPost,
  /** As the service holds it: what differs from this is still to be saved. */
  prevUpdate: undefined as PostWriteRecord | undefined,
  /** What is chosen in the pickers of tags and series, until it is saved there. */
  tempData: { tags: [] as Tag[], series: [] as Series[] },
  schedule: { scheduledAt: '', errorSubmiting: '', isSubmitingSuccess: false, isSubmiting: false },
};
type State = typeof initialState;
export interface CreatePostStore extends State {
  actions: ReturnType<typeof createPostActions>;
  reset: () => void;
}

const without = <Item extends { id: string }>(items: Item[], { id }: { id: string }) =>
  items.filter((item) => item.id !== id);

/** Raised whenever another post is taken in hand: answers for the one before are dropped. */
let opening = 0;
/** Tells whether the post that is in hand now still is. */
export const sameOpening = () => {
  const begun = opening;
  return () => begun === opening;
};

const createPostActions = (set: Set<State>, get: Get<State>) => {
  const put = putInto(set);
  const updateCreatePost = (changes: Partial<ComposedPost>) =>
    put({ createPost: { ...get().createPost, ...changes } }, 'updateCreatePost');
  const updateTempData = (changes: Partial<State['tempData']>, label: string) =>
    put({ tempData: { ...get().tempData, ...changes } }, label);
  const updateSchedule = (changes: Partial<State['schedule']>, label: string) =>
    put({ schedule: { ...get().schedule, ...changes } }, label);

  /** Takes what the service answers. What it refuses closes the composer; without an answer the text stays. */
  async function ask(
    request: () => Promise<ApiResponse<ContentRecord>>,
    take: (post: ContentRecord) => void,
  ) {
    const isSame = sameOpening();
    const isInFront = currentScreen();
    try {
      const answer = await untilAnswered(request, isSame);
      if (!answer?.data) return;
      usePostsStore.getState().actions.addToPosts({ data: answer.data });
      take(answer.data);
    } catch (failure) {
      if (!isSame()) return;
      forgetIfGone(get().createPost.id ?? '', failure);
      showToastError(failure);
      if (isInFront() && rootNavigation.current?.getCurrentRoute()?.name === 'create-post') {
        rootNavigation.goBack(); // and no `screenCloser`: what is written is not saved, and may not go without a question
      }
    }
  }

  /** Begins a draft. One that comes when its composer has gone is of no use: there can't be many. */
  async function begin(body: object, groupId?: string) {
    const [isSame, isSameMember] = [sameOpening(), sameMember()];
    const answer = await (groupId
      ? streamApi.postCreateNewPostAsGroupId(body, groupId)
      : streamApi.postCreateNewPost(body));
    if (!isSame() && isSameMember() && answer.data) {
      streamApi.deletePost(answer.data.id).catch(() => undefined);
    }
    return answer;
  }

  return {
    /** Takes a post in hand, as it is stored. A new one keeps the places that were chosen for it before. */
    openPost: (id?: string) => {
      if (!id && !get().createPost.id) return;
      useCreatePostStore.getState().reset();
      updateCreatePost({ id });
    },
    getPostDetail: (postId: string) =>
      ask(
        () => streamApi.getPostDetail({ postId }),
        () => put({ isLoadPostDetailDone: true }, 'getPostDetail success'),
      ),
    createNewPost: (body: object, groupId?: string) =>
      ask(
        () => begin(body, groupId),
        ({ id }) => put({ createPost: { ...get().createPost, id } }, 'createNewPost'),
      ),
    /** Another device has deleted the draft in hand: what is written goes on in a new one. */
    beginAgain: () => {
      const { id = '', scope, chosenAudiences } = get().createPost;
      const { setting } = usePostsStore.getState().posts[id] ?? {};
      const groupIds = chosenAudiences.filter(({ type }) => type !== 'user').map((group) => group.id);
      const body = { audience: { groupIds, userIds: [] }, content: '' };
      return ask(
        async () => {
          const answer = await begin(body, scope === 'GROUP_ADMIN' ? groupIds[0] : undefined);
          const { data } = answer;
          if (!data || !setting) return answer;
          const take = () => void (data.setting = setting);
          await streamApi.putEditSettings({ id: data.id, setting }).then(take, () => undefined);
          return answer;
        },
        (draft) =>
          put({ createPost: { ...get().createPost, id: draft.id }, prevUpdate: undefined }, 'beginAgain'),
      );
    },
    schedulePost,
    updateCreatePost,
    updatePrevUpdate: (prevUpdate: PostWriteRecord) => put({ prevUpdate }, 'updatePrevUpdate'),
    setLoadingCreatePost: (loading: boolean) => put({ loading }, 'setLoadingCreatePost'),
    setLoadPostDetailDone: (isLoadPostDetailDone: boolean) =>
      put({ isLoadPostDetailDone }, 'setLoadPostDetailDone'),

    initTagsTempData: () => updateTempData({ tags: get().createPost.tags }, 'initTagTempData'),
    addTagToTempData: (tag: Tag) => {
      const { tags } = get().tempData;
      if (!tags.some(({ id }) => id === tag.id)) updateTempData({ tags: [...tags, tag] }, 'addTagToTempData');
    },
    removeTagTempData: (tag: Tag) =>
      updateTempData({ tags: without(get().tempData.tags, tag) }, 'removeTagTempData'),
    clearTagsTempData: () => updateTempData({ tags: [] }, 'clearTagsTempData'),
    removeTag: (tag: Tag) => updateCreatePost({ tags: without(get().createPost.tags, tag) }),
    initSeriesTempData: () => updateTempData({ series: get().createPost.series }, 'initSeriesTempData'),
    addSeriesToTempData: (one: Series) => {
      const { series } = get().tempData;
      if (!series.some(({ id }) => id === one.id))
        updateTempData({ series: [...series, one] }, 'addSeriesToTempData');
    },
    removeSeriesTempData: (one: Series) =>
      updateTempData({ series: without(get().tempData.series, one) }, 'removeSeriesTempData'),
    clearSeriesTempData: () => updateTempData({ series: [] }, 'clearSeriesTempData'),
    removeSeries: (one: Series) => updateCreatePost({ series: without(get().createPost.series, one) }),

    updateSchedule,
    setScheduledAt: (scheduledAt: string) => updateSchedule({ scheduledAt }, 'setScheduledAt Post'),
    setErrorScheduleSubmiting: (errorSubmiting: string) =>
      updateSchedule({ errorSubmiting }, 'setErrorScheduleSubmiting Post'),
    setIsScheduleSubmitingSuccess: (isSubmitingSuccess: boolean) =>
      updateSchedule({ isSubmitingSuccess }, 'setIsScheduleSubmitingSuccess Post'),
  };
};

const createPostStore = (set: Set<CreatePostStore>, get: Get<CreatePostStore>): CreatePostStore => ({
  ...initialState,
  actions: createPostActions(set as Set<State>, get),
  reset: () => {
    opening++;
    resetStore(initialState, set);
  },
});

/** The one post that the member is writing or changing. */
export const useCreatePostStore = ofMember('createPostStore', createStore(createPostStore));
