// Contents, comments and reactions as the app gets them.
import { type Call, iso } from '../../http.ts';
import { type Comment, commentsOf } from '../../world/comments.ts';
import type { Content, Picture, Quiz, Reaction, Video } from '../../world/contents.ts';
import { canRead, rootOf } from '../group/access.ts';
import { hasReported, isReportedAway, reasonsOf } from '../reports.ts';
import { pictureUrl, shortProfile } from '../user/records.ts';
import { countResults, hasQuiz, ownAttempts } from './attempts.ts';

const picture = (c: Call, { url, ...rest }: Picture) => ({ ...rest, url: pictureUrl(c, url)! });

export function actorOf(c: Call, id: string) {
  const member = c.env.state.members.get(id)!;
  const nfts = c.env.state.linkedNfts.get(id);
  const userNft = nfts?.size ? { isLinkopNft: nfts.has('opnft'), isLinkouNft: nfts.has('ounft') } : undefined;
  return { ...shortProfile(c, member), userNft };
}

/** Whom a text speaks to, by username. */
function mentionsOf(c: Call, text: string) {
  const names = new Set([...text.matchAll(/@([a-z0-9.]*[a-z0-9])/g)].map(([, name]) => name!));
  if (!names.size) return {};
  const mentioned = [...c.env.state.members.values()].filter(({ username }) => names.has(username));
  return Object.fromEntries(mentioned.map(({ id, username }) => [username, actorOf(c, id)]));
}

const toldMentions = (c: Call, mentions: Record<string, string>) =>
  Object.fromEntries(Object.entries(mentions).map(([username, id]) => [username, actorOf(c, id)]));

/** A post's text as a title: names in place of mentions, and no marks. */
export function plain(c: Call, text: string) {
  const named = mentionsOf(c, text);
  return text
    .replaceAll(/@([a-z0-9.]*[a-z0-9])/g, (whole, name: string) => named[name]?.fullname ?? whole)
    .replaceAll(/[*[\]]|\(https[^)]*\)|:\w+:/g, '');
}

export function audienceGroup(c: Call, id: string, hiddenIn: string[] = []) {
  const { communityId, parentId, level, name, icon, privacy, isCommunity } = c.env.state.groups.get(id)!;
  const root = rootOf(c.env.state, communityId)!;
  return {
    id,
    name,
    icon: pictureUrl(c, icon),
    privacy,
    communityId,
    parentId,
    level,
    isCommunity,
    isHidden: hiddenIn.includes(id),
    isLinkedNft: root.isLinkedNft ?? false,
    rootGroupId: root.id,
    community: { name: root.name },
  };
}

export const reactionsOf = (c: Call, targetId: string) => c.env.state.reactions.get(targetId) ?? [];
export const reactionRecord = (c: Call, { actorId, createdAt, ...rest }: Reaction) => ({
  ...rest,
  actor: actorOf(c, actorId),
  createdAt: iso(createdAt),
});

function countsOf(c: Call, targetId: string, base: Record<string, number>) {
  const counts = { ...base };
  for (const { reactionName } of reactionsOf(c, targetId)) {
    counts[reactionName] = (counts[reactionName] ?? 0) + 1;
  }
  return {
    reactionsCount: Object.entries(counts).map(([name, count]) => ({ [name]: count })),
    ownerReactions: reactionsOf(c, targetId)
      .filter(({ actorId }) => actorId === c.get('userId'))
      .map((reaction) => reactionRecord(c, reaction)),
  };
}

export function allComments(c: Call, content: Content): Comment[] {
  const { comments, groups, members, startedFrom } = c.env.state;
  const group = groups.get(content.groupIds[0] ?? '');
  const known = comments.get(content.id) ?? (group ? commentsOf(content, group, members, startedFrom) : []);
  comments.set(content.id, known);
  return known;
}

/** Without those that were hidden from this member, or that they have reported. */
export const shownComments = (c: Call, content: Content) =>
  allComments(c, content).filter(
    (comment) =>
      comment.actorId === c.get('userId') || !(hasReported(c, comment.id) || isReportedAway(c, comment)),
  );

export const commentRecord = (c: Call, comment: Comment) => ({
  ...shownOf(c, comment),
  // Nobody but its author is told why.
  reportReasonsCount:
    comment.actorId === c.get('userId') && isReportedAway(c, comment)
      ? reasonsOf(c, comment.id, comment.reasons)
      : undefined,
});

const shownOf = (
  c: Call,
  { contentId, actorId, text, images, giphyId, createdAt, updatedAt, counts, reasons: _, ...rest }: Comment,
) => ({
  ...rest,
  postId: contentId,
  actor: actorOf(c, actorId),
  content: text,
  mentions: mentionsOf(c, text),
  media: { images: images.map((image) => picture(c, image)), videos: [], files: [] },
  giphy: giphyId ? { id: giphyId, url: gifUrl(c, giphyId) } : null,
  giphyId,
  giphyUrl: giphyId && gifUrl(c, giphyId),
  createdAt: iso(createdAt),
  updatedAt: iso(updatedAt),
  ...countsOf(c, rest.id, counts),
});
export const gifUrl = (c: Call, id: string) => `${c.env.state.url}/pictures/gifs/${id}.gif`;

const videoRecord = (c: Call, { thumbnails, ...rest }: Video) => ({
  ...picture(c, rest),
  ...(thumbnails.length > 0 && {
    thumbnails: thumbnails.map((still) => ({ ...still, url: pictureUrl(c, still.url) })),
  }),
});

/** Without the questions, which hold the right answers. */
export const quizRecord = (c: Call, content: Content & { quiz: Quiz }) => {
  const { questions: _, wanted: __, ...quiz } = content.quiz;
  const { pass, fail } = countResults(c, content);
  return { ...quiz, stats: { passParticipants: pass, failParticipants: fail } };
};

const canReadSome = (c: Call, { actorId, groupIds, hiddenIn }: Content) =>
  actorId === c.get('userId') ||
  groupIds.some((id) => {
    const group = c.env.state.groups.get(id);
    return group && !hiddenIn.includes(id) && canRead(c.env.state, group, c.get('userId'));
  });

/** An administrator has hidden it in all its groups. */
export const isHiddenEverywhere = ({ hiddenIn, groupIds }: Content) =>
  hiddenIn.length > 0 && groupIds.every((groupId) => hiddenIn.includes(groupId));

export function contentRecord(c: Call, content: Content) {
  const isAway = isReportedAway(c, content);
  const { state } = c.env;
  const { id, type, actorId, text, cover, importantUntil, quiz, hiddenIn, link, updatedAt } = content;
  const isPublished = content.status === 'PUBLISHED';
  const said = content.canComment && isPublished ? shownComments(c, content) : [];
  const latest = said.findLast(({ parentId }) => !parentId);
  const wasRead = state.read.has(`${c.get('userId')} ${id}`);
  const { best, running } = ownAttempts(c, content);
  return {
    id,
    type,
    status: content.status,
    scope: content.scope,
    actor: actorOf(c, actorId),
    audience: { groups: content.groupIds.map((groupId) => audienceGroup(c, groupId, hiddenIn)), users: [] },
    createdAt: iso(content.createdAt),
    publishedAt: isPublished ? iso(content.createdAt) : undefined,
    updatedAt: iso(updatedAt),
    scheduledAt: content.scheduledAt,
    errorLog: content.errorLog,
    content: type === 'POST' ? text : undefined,
    mentions: content.mentions ? toldMentions(c, content.mentions) : mentionsOf(c, text),
    title: content.title,
    summary: content.summary,
    wordCount: content.wordCount,
    coverMedia: cover && picture(c, cover),
    categories: content.categories,
    media: {
      images: content.images.map((image) => picture(c, image)),
      videos: content.video ? [videoRecord(c, content.video)] : [],
      files: content.files.map((file) => ({ ...file, url: pictureUrl(c, file.url) })),
    },
    linkPreview: link && { ...link, image: pictureUrl(c, link.image) },
    tags: content.tags,
    quiz:
      hasQuiz(content) && (quiz?.status === 'PUBLISHED' || actorId === c.get('userId'))
        ? quizRecord(c, content)
        : undefined,
    quizHighestScore: best && { quizParticipantId: best.id, score: best.score },
    quizDoing: running && { quizParticipantId: running.id },
    items: content.itemIds.flatMap((itemId) => {
      const item = state.contents.get(itemId);
      if (!item || item.deleted) return [];
      const record = { id: itemId, type: item.type };
      // Whoever may not read a content learns nothing of it here either.
      return canReadSome(c, item)
        ? [{ ...record, title: item.title ?? plain(c, item.text), content: item.text }]
        : [record];
    }),
    setting: {
      canReact: content.canReact,
      canComment: content.canComment,
      isImportant: Boolean(importantUntil),
      importantExpiredAt: importantUntil && Number.isFinite(importantUntil) ? iso(importantUntil) : null,
    },
    markedReadPost: wasRead || !importantUntil,
    totalUsersSeen: content.seen,
    commentsCount: state.comments.has(id) ? shownComments(c, content).length : content.comments,
    ...countsOf(c, id, content.counts),
    latestComment: latest && {
      ...commentRecord(c, latest),
      totalReply: said.filter(({ parentId }) => parentId === latest.id).length,
    },
    isEnableDonation: content.isDonationEnabled,
    donorsCount: content.donors,
    isPublishedSeo: Boolean(content.seo),
    slugSeo: content.seo?.slug,
    reportReasonsCount:
      actorId === c.get('userId') && (isAway || hiddenIn.length) ? reasonsOf(c, id) : undefined,
    isHidden: isAway || isHiddenEverywhere(content),
  };
}
