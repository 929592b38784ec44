import type { ContentRecord, ContentSetting, MentionMap, PostWriteRecord } from '../../../api/contentTypes';
import { AppConfig } from '../../../config/appConfig';
import { isCharacterLimitExceeded } from '../../../utils/characterLimits';
import { useMentionInputStore } from '../mentionInputStore';
import { getMentionsFromContent } from '../mentions';
import { usePostsStore } from '../postsStore';
import { mediaError, sentMedia } from './attachments';
import { type ComposedPost, useCreatePostStore } from './createPostStore';
import { type LinkPreviewEntry, useLinkPreviewStore } from './linkPreviewStore';

const held = () => useCreatePostStore.getState().createPost;
const idsOf = (items: { id: string }[]) => items.map(({ id }) => id);

export const shownLinkPreview = () => useLinkPreviewStore.getState().lstLinkPreview.at(-1);

/** The post in hand as the service knows it. */
export const storedPost = (): ContentRecord | undefined => usePostsStore.getState().posts[held().id ?? ''];

export const splitAudience = (audiences: ComposedPost['chosenAudiences']) => ({
  groupIds: idsOf(audiences.filter(({ type }) => type !== 'user')),
  userIds: idsOf(audiences.filter(({ type }) => type === 'user')),
});

const fields = ['content', 'chosenAudiences', 'images', 'video', 'files', 'tags', 'series'] as const;
type Written = Pick<ComposedPost, (typeof fields)[number]>;

function toRecord(post: Written, mentions: MentionMap, preview?: LinkPreviewEntry): PostWriteRecord {
  const { url, domain, title, image, description } = preview ?? {};
  return {
    audience: splitAudience(post.chosenAudiences),
    content: post.content,
    media: sentMedia(post),
    mentions,
    linkPreview: url ? { url, domain, title, image, description } : null,
    tags: idsOf(post.tags),
    series: idsOf(post.series),
  };
}

/** A copy of the post as it would be sent now, whatever is written afterwards. */
export const prepareData = () =>
  toRecord(
    held(),
    getMentionsFromContent(held().content, useMentionInputStore.getState().tempSelected),
    shownLinkPreview(),
  );

const texts = new WeakMap<PostWriteRecord, string>();
/** The order of the places means nothing, that of the pictures does. */
function comparable(record: PostWriteRecord) {
  const known = texts.get(record);
  if (known !== undefined) return known;
  const { audience, ...rest } = record;
  const text = JSON.stringify([
    audience.groupIds.toSorted(),
    audience.userIds.toSorted(),
    { ...rest, mentions: undefined },
  ]);
  texts.set(record, text);
  return text;
}
export const isSameRecord = (one: PostWriteRecord, other: PostWriteRecord) =>
  comparable(one) === comparable(other);

/** Whether something could be saved now that the service doesn't hold. */
export function hasUnsaved() {
  const { prevUpdate } = useCreatePostStore.getState();
  return prevUpdate ? !isSameRecord(prevUpdate, prepareData()) : hasContents();
}

/** Whether something differs from what the service holds, or is still on its way there. */
export const isEditPostHasChange = () => Boolean(mediaError(held())) || hasUnsaved();

export function hasContents() {
  const { content, images, video, files } = held();
  return Boolean(content.trim() || images.length || video || files.length);
}

/** Whether something keeps the post from going out. */
const isUnfit = () => {
  const post = held();
  const places = post.chosenAudiences.length;
  return (
    useCreatePostStore.getState().loading ||
    !post.isInitDone ||
    !hasContents() ||
    Boolean(mediaError(post)) ||
    places === 0 ||
    places > AppConfig.maxAudiencesSelected ||
    Boolean(shownLinkPreview()?.isLoading) ||
    isCharacterLimitExceeded(post.content, 'post')
  );
};

/** A draft can go out as it is; saving what is published takes a change. */
export const disableButtonPost = () =>
  isUnfit() || (storedPost()?.status === 'PUBLISHED' && !isEditPostHasChange());
export const disableButtonScheduledPost = () => isUnfit() || !isEditPostHasChange();

/** The settings of a post, and how many differ from what they are at first. An important mark that has expired is none. */
export function initSettings({
  isImportant = false,
  importantExpiredAt,
  canComment = false,
  canReact = false,
}: ContentSetting = {}) {
  const willExpire = Date.parse(importantExpiredAt ?? '') > Date.now();
  const active = isImportant && (willExpire || !importantExpiredAt);
  return {
    important: { active, expiresTime: willExpire ? importantExpiredAt! : null },
    canComment,
    canReact,
    count: [active, !canComment, !canReact].filter(Boolean).length,
  };
}

/** A stored post as the composer holds one. */
function toComposed({ content = '', media, audience, tags, series }: ContentRecord): Written {
  const groups = (audience?.groups ?? []).map((group) => ({ ...group, type: 'group' as const }));
  const users = (audience?.users ?? []).map((user) => ({
    ...user,
    id: user.id ?? '',
    type: 'user' as const,
  }));
  return {
    content,
    chosenAudiences: [...groups, ...users],
    images: (media?.images ?? []).map(({ id, url, name, originName, width = 0, height = 0 }) => {
      const fileName = originName || name || '';
      return { id, url, fileName, file: { name: fileName, filename: fileName, width, height } };
    }),
    video: media?.videos?.[0],
    files: media?.files ?? [],
    tags: tags ?? [],
    series: series ?? [],
  };
}

/** The record that leaves a stored post as it is. */
export const recordOf = (post: ContentRecord) =>
  toRecord(toComposed(post), post.mentions ?? {}, post.linkPreview ?? undefined);

/** What the member has written or chosen before the stored post was there. */
function writtenBefore(stored: Written): Partial<Written> {
  const post = held();
  const isThere = (field: keyof Written) => {
    const value = post[field];
    return Array.isArray(value) ? value.length > 0 : Boolean(value);
  };
  const chosenAudiences = post.chosenAudiences.map(
    (place) => stored.chosenAudiences.find(({ id }) => id === place.id) ?? place,
  );
  const written = { ...post, chosenAudiences };
  return Object.fromEntries(fields.filter(isThere).map((field) => [field, written[field]]));
}

/** Fills the composer from the stored post. What the member has written or chosen meanwhile stays. */
export function initDataStore(post: ContentRecord) {
  const { actions } = useCreatePostStore.getState();
  const { content = '', linkPreview, mentions = {} } = post;
  const stored = toComposed(post);
  const kept = writtenBefore(stored);

  const links = useLinkPreviewStore.getState().actions;
  useMentionInputStore.getState().addTempSelected(mentions);
  if (!kept.content) {
    links.handleLinkPreview(content, linkPreview ? [linkPreview] : []);
    // Its author had closed them.
    if (!linkPreview) {
      const { lstLinkPreview } = useLinkPreviewStore.getState();
      links.updateLinkPreview({ lstRemovedLinkPreview: lstLinkPreview.map(({ url }) => url) });
    }
  }
  actions.updatePrevUpdate(toRecord(stored, mentions, kept.content ? undefined : shownLinkPreview()));
  actions.updateCreatePost({
    ...stored,
    ...kept,
    id: post.id,
    ...initSettings(post.setting),
    scope: post.scope,
    isInitDone: true,
  });
  actions.setScheduledAt(post.scheduledAt ?? '');
}
