import { randomUUID } from 'node:crypto';

import { answer, body, type Call, done, number, query, refuse, routes } from '../../http.ts';
import type { Comment } from '../../world/comments.ts';
import type { Content, Picture } from '../../world/contents.ts';
import { takeBack, tellOfComment, tellOfReport } from '../news.ts';
import { isReportedAway, reasonsOf, report, reportedPage } from '../reports.ts';
import { commentOf, isReadable, leads, readable, touch } from './access.ts';
import { allComments, commentRecord, shownComments } from './records.ts';
import { uploadedPictures } from './uploaded.ts';

export const comments = routes();

const metaOf = (list: Comment[], shown: Comment[], start: number) => ({
  hasNextPage: start + shown.length < list.length,
  endCursor: shown.at(-1)?.id ?? null,
  hasPreviousPage: start > 0,
  startCursor: shown[0]?.id ?? null,
  total: list.length,
});

/** A page of a list, before, behind or around one of its comments. */
function pageOf(
  list: Comment[],
  limit: number,
  { after, before, around }: Record<string, string | undefined>,
) {
  const at = list.findIndex(({ id }) => id === (before ?? after ?? around));
  const end = before ? at : list.length;
  const start = before
    ? Math.max(end - limit, 0)
    : after
      ? at + 1
      : around
        ? Math.max(at - Math.floor(limit / 2), 0)
        : 0;
  const shown = list.slice(start, Math.min(start + limit, end));
  return { shown, meta: metaOf(list, shown, start) };
}

const inOrder = (c: Call, list: Comment[]) => (query(c, 'order') === 'ASC' ? list : list.toReversed());

function withReplies(c: Call, comment: Comment, all: Comment[], limit = 1, around?: string) {
  const replies = all.filter(({ parentId }) => parentId === comment.id).toReversed();
  const { shown, meta } = pageOf(replies, limit, { around });
  return {
    ...commentRecord(c, comment),
    totalReply: replies.length,
    child: { list: shown.map((reply) => commentRecord(c, reply)), meta },
  };
}

// Before the route of one comment.
comments.get('/comments/reports', (c) => {
  // Those that were hidden before the start are written once somebody looks below their post.
  for (const content of c.env.state.contents.values()) {
    if (content.conversation === 'hidden') allComments(c, content);
  }
  const mine = [...c.env.state.comments.values()].flat().filter(({ actorId }) => actorId === c.get('userId'));
  return reportedPage(c, mine, (comment) => commentRecord(c, comment));
});

comments.get('/comments', (c) => {
  const content = readable(c, query(c, 'postId') ?? '');
  const parentId = query(c, 'parentId');
  const all = shownComments(c, content);
  const list = inOrder(
    c,
    all.filter((comment) => (parentId ? comment.parentId === parentId : !comment.parentId)),
  );
  const [after, before] = [query(c, 'after'), query(c, 'before')];
  const { shown, meta } = pageOf(list, number(c, 'limit', 10) || 10, { after, before });
  return answer(c, {
    list: shown.map((comment) => (parentId ? commentRecord(c, comment) : withReplies(c, comment, all))),
    meta,
  });
});

/** The thread of a comment or reply, among those around it. */
comments.get('/comments/:id', (c) => {
  const comment = commentOf(c, c.req.param('id'));
  const all = shownComments(c, readable(c, comment.contentId));
  if (!all.includes(comment)) refuse(404, 'comment.not_found');
  const top = comment.parentId ? all.find(({ id }) => id === comment.parentId)! : comment;
  const tops = all.filter(({ parentId }) => !parentId).toReversed();
  const { shown, meta } = pageOf(tops, number(c, 'limit', 1) || 1, { around: top.id });
  const replies = number(c, 'targetChildLimit', 10) || 10;
  const target = comment === top ? undefined : comment.id;
  return answer(c, {
    list: shown.map((one) =>
      one === top ? withReplies(c, one, all, replies, target) : withReplies(c, one, all),
    ),
    meta,
  });
});

interface CommentBody {
  postId: string;
  content: string;
  media: { images?: { id?: string }[] };
  giphy: { id?: string } | null;
}
const mostCharacters = 2000;
/** What a comment says: a text, pictures or a GIF, at least one of them. */
function written(c: Call, { content: text = '', media, giphy }: Partial<CommentBody>, held: Picture[] = []) {
  const images = uploadedPictures(c, media?.images, held);
  const giphyId = giphy?.id;
  if (text.length > mostCharacters || !(text.trim() || images.length || giphyId))
    refuse(400, 'api.validation_error');
  if (giphyId && !/^[\w-]{1,40}$/.test(giphyId)) refuse(400, 'api.validation_error');
  return { text, images, giphyId };
}
const mayComment = (c: Call, content: Content) => {
  if (!content.canComment || !isReadable(c, content)) refuse(403, 'content.no_comment_permission');
};

async function add(c: Call, parent?: Comment) {
  const sent = await body<CommentBody>(c);
  const content = readable(c, parent?.contentId ?? sent.postId ?? '');
  mayComment(c, content);
  if (parent && isReportedAway(c, parent)) refuse(404, 'comment.not_found');
  const createdAt = c.env.state.now();
  const comment: Comment = {
    id: randomUUID(),
    contentId: content.id,
    parentId: parent && (parent.parentId ?? parent.id),
    actorId: c.get('userId'),
    ...written(c, sent),
    createdAt,
    updatedAt: createdAt,
    counts: {},
  };
  const all = allComments(c, content);
  all.push(comment);
  touch(c, content);
  tellOfComment(c.env, content, comment, all);
  return answer(c, commentRecord(c, comment));
}
comments.post('/comments', (c) => add(c));
comments.post('/comments/:id/reply', (c) => add(c, commentOf(c, c.req.param('id'))));

comments.put('/comments/:id', async (c) => {
  const comment = commentOf(c, c.req.param('id'));
  readable(c, comment.contentId);
  if (comment.actorId !== c.get('userId')) refuse(403, 'api.forbidden');
  const changes = written(c, await body<CommentBody>(c), comment.images);
  Object.assign(comment, changes, { edited: true, updatedAt: c.env.state.now() });
  return answer(c, commentRecord(c, comment));
});
comments.delete('/comments/:id', (c) => {
  const comment = commentOf(c, c.req.param('id'));
  const content = readable(c, comment.contentId);
  if (comment.actorId !== c.get('userId') && !leads(c, content, 'role_GROUP_ADMIN'))
    refuse(403, 'api.forbidden');
  const left = allComments(c, content).filter(
    ({ id, parentId }) => id !== comment.id && parentId !== comment.id,
  );
  c.env.state.comments.set(content.id, left);
  touch(c, content);
  takeBack(c.env, comment.id);
  return done(c, 'comment.deleted');
});
comments.post('/comments/:id/reports', async (c) => {
  const comment = commentOf(c, c.req.param('id'));
  const content = readable(c, comment.contentId);
  const { reasonType } = await body<{ reasonType: string }>(c);
  const answered = report(c, comment.id, reasonType);
  if (isReportedAway(c, comment)) comment.updatedAt = c.env.state.now(); // the time of hiding
  tellOfReport(c.env, content, comment, c.get('userId'));
  return answered;
});

comments.get('/comments/:id/reports', (c) => {
  const comment = commentOf(c, c.req.param('id'));
  const content = readable(c, comment.contentId);
  if (comment.actorId !== c.get('userId') && !leads(c, content, 'role_GROUP_ADMIN'))
    refuse(403, 'api.forbidden');
  return answer(c, {
    ...commentRecord(c, comment),
    reportReasonsCount: reasonsOf(c, comment.id, comment.reasons),
  });
});
