/*
 * Builds sample posts, comments, viewers and media files as constants when the module loads. A
 * base object is spread into variants, and the keys written after the spread set what differs, so
 * changing a base also changes the variants that don't override the field. The spreads are
 * shallow: nested media, actors and settings stay shared between samples. Comments and posts are
 * tied together by repeated ids, so a post's id and its comments' postId have to be edited
 * together. The forms differ in places, above all in child, which is either a plain array or an
 * object with list and meta.
 */
import { PostStatus } from '../../../api/contentTypes';
import { mediaHost, pictures } from './pictures';

/** Posts, comments and files as the content service sends them, in the forms of three generations. */

const noMedia = { files: [], videos: [], images: [] };
/**
 * Several posts hold this very object, so it should be copied before a change, as POST_DETAIL_2
 * does with a spread.
 */
const setting = {
  canReact: true,
  canComment: true,
  canShare: true,
  isImportant: false,
  importantExpiredAt: null,
};

// Posts with short ids.

const mira = { id: '33', username: 'mira.holt', fullname: 'Mira Holt', avatar: pictures.uploaded };
/**
 * POST_DETAIL lists him under his username, the same text that follows the @ in its content, so
 * the two must match.
 */
const tomas = { id: '83', username: 'tomas.berg', fullname: 'Tomas Berg', avatar: pictures.userAvatar };

/**
 * The base for the comments of post 28. A parentId of '0' marks a top-level comment, while a reply
 * carries the id of the comment it answers.
 */
const firstComment = {
  totalReply: 0,
  ownerReactions: [],
  id: '10',
  actor: mira,
  parentId: '0',
  postId: '28',
  content: 'Cmt1',
  createdAt: '2022-04-20T10:06:08.579Z',
  updatedAt: '2022-04-20T10:06:08.579Z',
  media: [],
  reactionsCount: null,
  mentions: [],
  child: [],
};
/**
 * Destructuring is used to leave child out: the rest object takes everything else, so a reply has
 * no child key at all rather than an empty one. mentions becomes an object here, where the comment
 * has an array.
 */
const { child: _child, ...firstReply } = {
  ...firstComment,
  id: '13',
  parentId: '10',
  content: 'Reply1',
  createdAt: '2022-04-20T10:06:24.120Z',
  updatedAt: '2022-04-20T10:06:24.120Z',
  mentions: {},
};

/**
 * commentsCount includes replies and meta.total doesn't: three top-level comments plus two replies
 * make 5, against a total of 3. Likewise totalReply 2 is the length of the first comment's child.
 * Adding a comment means adjusting these numbers by hand.
 */
export const POST_DETAIL = {
  scope: 'MEMBER',
  ownerReactions: [{ id: '23', postId: '28', reactionName: 'wink', createdAt: '2022-04-20T08:54:31.210Z' }],
  id: '28',
  content: 'Hello world @tomas.berg ',
  media: {
    files: [],
    videos: [],
    images: [
      {
        id: '9',
        name: '0f5b6c1e-2a7d-4e39-8b4c-6d1a9e3f7c52.jpeg',
        url: `${mediaHost}/uploads/0f5b6c1e-2a7d-4e39-8b4c-6d1a9e3f7c52.jpeg`,
        width: 640,
        height: 432,
      },
    ],
  },
  setting,
  status: PostStatus.PUBLISHED,
  actor: mira,
  mentions: { 'tomas.berg': tomas },
  commentsCount: 5,
  reactionsCount: [{ wink: 1 }, { thinking_face: 1 }],
  createdAt: '2022-04-20T09:55:55.599Z',
  createdBy: '33',
  audience: {
    groups: [
      { id: '1', name: 'Harbour Photographers', icon: pictures.groupAvatar },
      { id: '2', name: 'Harbour Photographers 2', icon: pictures.groupAvatar },
    ],
  },
  comments: {
    list: [
      {
        ...firstComment,
        totalReply: 2,
        updatedAt: '2022-04-20T10:06:29.413Z',
        child: [
          firstReply,
          {
            ...firstReply,
            id: '14',
            content: 'Reply2',
            createdAt: '2022-04-20T10:06:29.404Z',
            updatedAt: '2022-04-20T10:06:29.404Z',
          },
        ],
      },
      {
        ...firstComment,
        id: '11',
        content: 'Cmt2',
        createdAt: '2022-04-20T10:06:11.842Z',
        updatedAt: '2022-04-20T10:06:11.842Z',
      },
      {
        ...firstComment,
        id: '12',
        content: 'Cmt3',
        createdAt: '2022-04-20T10:06:15.307Z',
        updatedAt: '2022-04-20T10:06:15.307Z',
      },
    ],
    meta: { total: 3, limit: 10 },
  },
};

/**
 * A post without a comments key. Its setting is a copy, so the shared one stays unimportant, and
 * the importance ends a little over an hour after createdAt. The child list repeats '5': nine
 * entries, but seven distinct ids.
 */
export const POST_DETAIL_2 = {
  ownerReactions: [],
  id: '29',
  content: 'Important post',
  media: noMedia,
  setting: { ...setting, isImportant: true, importantExpiredAt: '2022-04-20T11:07:08.129Z' },
  status: PostStatus.PUBLISHED,
  actor: mira,
  mentions: [],
  commentsCount: 0,
  reactionsCount: [],
  createdAt: '2022-04-20T10:06:45.649Z',
  createdBy: '33',
  audience: {
    groups: [
      {
        id: '1',
        name: 'Harbour Photographers',
        icon: pictures.groupAvatar,
        child: ['2', '3', '4', '5', '5', '5', '6', '7', '8'],
      },
    ],
  },
};

/**
 * The base for the whole thread of post 302. A spread of it inherits parentId '490', which makes
 * the copy a reply unless parentId is set again.
 */
export const CHILD_COMMENT = {
  totalReply: 0,
  ownerReactions: [],
  id: '494',
  actor: { id: '58', username: 'lena.fischer', fullname: 'Lena Fischer', avatar: pictures.uploaded },
  parentId: '490',
  postId: '302',
  content: '@tomas.berg alo',
  createdAt: '2022-04-27T03:38:21.809Z',
  updatedAt: '2022-04-27T03:38:21.809Z',
  media: [],
  reactionsCount: null,
  mentions: [],
  child: [],
};

/**
 * Stays a reply to 490 and was written about four seconds after 494.
 */
const reply495 = {
  ...CHILD_COMMENT,
  id: '495',
  content: 'Ola',
  createdAt: '2022-04-27T03:38:25.693Z',
  updatedAt: '2022-04-27T03:38:25.693Z',
};
/**
 * Keeps the timestamps of 494, so sorting by createdAt leaves these two tied and puts 496 before
 * 495, unlike sorting by id.
 */
const reply496 = { ...CHILD_COMMENT, id: '496', content: 'Hihi' };
/**
 * The latest reply of the thread, about sixteen minutes after the others.
 */
const reply505 = {
  ...CHILD_COMMENT,
  id: '505',
  content: '9',
  createdAt: '2022-04-27T03:54:38.962Z',
  updatedAt: '2022-04-27T03:54:38.962Z',
};
/**
 * parentId has to go back to '0' here, or this comment would count as a reply to 490.
 */
const comment485 = {
  ...CHILD_COMMENT,
  id: '485',
  parentId: '0',
  content: '2',
  createdAt: '2022-04-26T07:02:25.251Z',
  updatedAt: '2022-04-26T07:02:25.251Z',
};
/**
 * Five seconds older than 485, which is why the lists below put it last: they run from newest to
 * oldest.
 */
const comment484 = {
  ...CHILD_COMMENT,
  id: '484',
  parentId: '0',
  content: '1',
  createdAt: '2022-04-26T07:02:20.368Z',
  updatedAt: '2022-04-26T07:02:20.368Z',
};
/**
 * Here child is a page of replies, read through child.list, with the newest id first.
 * hasPreviousPage says that more replies can be loaded before this page.
 */
const comment490 = {
  ...CHILD_COMMENT,
  totalReply: 3,
  id: '490',
  parentId: '0',
  content: '.',
  createdAt: '2022-04-26T09:25:02.870Z',
  updatedAt: '2022-04-27T03:38:29.471Z',
  child: {
    list: [reply505, reply496, reply495, CHILD_COMMENT],
    meta: { hasPreviousPage: true, hasNextPage: false },
  },
};
/**
 * The same comment with child as a plain array. totalReply is still 3 with one reply loaded, so
 * the length of child can't stand for the total.
 */
const comment490With1Reply = { ...comment490, child: [reply505] };

/**
 * Twelve replies in total but one loaded. updatedAt lies 7 ms after reply505 was created.
 */
export const baseCommentData = {
  ...comment490,
  totalReply: 12,
  updatedAt: '2022-04-27T03:54:38.969Z',
  child: { list: [reply505], meta: { hasPreviousPage: false, hasNextPage: false } },
};
/**
 * Replaces the null reactionsCount with a list of objects that have one key each, the reaction's
 * name. The id is still that of CHILD_COMMENT, so in a store keyed by id the two would overwrite
 * each other.
 */
export const COMMENT_HAS_REACTION = {
  ...CHILD_COMMENT,
  ownerReactions: [
    {
      id: '23',
      commentId: '28',
      reactionName: 'wink',
      createdBy: '33',
      createdAt: '2022-04-20T08:54:31.210Z',
    },
  ],
  reactionsCount: [{ wink: 1 }, { thinking_face: 1 }],
};
/**
 * Oldest first, the reverse of the order in comment490.
 */
export const LIST_CHILD_COMMENT = [CHILD_COMMENT, reply495];
/**
 * The key 302 becomes the string '302', so a lookup with a comment's postId finds the list. Its
 * first comment has the paged form of child.
 */
export const allCommentsByPostIds = { 302: [comment490, comment485, comment484] };
/**
 * The same lookup, but with child of the first comment as a plain array.
 */
export const allCommentsByPostIdsWith1ChildComment = {
  302: [comment490With1Reply, comment485, comment484],
};
/**
 * A flat list in which reply505 stands beside its parent and also inside it. The map makes shallow
 * copies, so a top-level field can be changed without touching the constants above, but actor and
 * child are still shared.
 */
export const allCommentsArray = [comment490With1Reply, reply505, comment485, comment484].map((comment) => ({
  ...comment,
}));

/**
 * The id is changed to '302' to fit the postId of the thread's comments. The replies are a plain
 * array again, and this meta has just the two page flags.
 */
export const POST_DETAIL_3 = {
  ...POST_DETAIL_2,
  id: '302',
  comments: {
    list: [
      {
        ...comment490,
        actor: { id: '2', username: 'noor.haddad', fullname: 'Noor Haddad', avatar: pictures.uploaded },
        child: [reply505, reply496, reply495, CHILD_COMMENT],
      },
    ],
    meta: { hasPreviousPage: false, hasNextPage: false },
  },
};
/**
 * Keyed by post id like the comment maps, so one id finds both the post and its comments.
 */
export const allPosts = { 302: POST_DETAIL_3 };

// Posts with long ids.

const nobody = '00000000-0000-0000-0000-000000000000';
/**
 * Shared by lists of comments and of replies. Unlike the meta of POST_DETAIL it has no total.
 */
const page = { limit: 10, offset: 0, hasNextPage: false, hasPreviousPage: false };
/**
 * Includes the email, which sharer below takes out again for the posts that can be shared.
 */
const author = {
  id: '7a1e5d3c-94b2-4f68-8c0d-2e6b9f1a4d57',
  username: 'ines.duarte',
  fullname: 'Inês Duarte',
  avatar: pictures.uploaded,
  email: 'ines.duarte@example.com',
};
/**
 * id and communityId are two different ids; rootGroupId below is built from id.
 */
const community = {
  id: '2c9f7b10-5e4d-4a83-b6f1-8d0e3a7c5b94',
  icon: pictures.icon,
  name: 'Riverside Gardeners',
  privacy: 'OPEN',
  communityId: 'e5b3a8d2-1f60-4c97-9a2e-7b4d6c8f0e13',
};
/**
 * A community is its own root, so rootGroupId equals id. A variant with another id has to set
 * both.
 */
const groupSummary = { ...community, isCommunity: true, rootGroupId: community.id };

/**
 * The base for comments with long ids. Its parentId is nobody where the short ids use '0', so a
 * check for top-level comments must know both forms. createdBy repeats actor.id, and postId is the
 * id of POST_DETAIL_4.
 */
const longIdComment = {
  edited: false,
  totalReply: 0,
  ownerReactions: [],
  id: 'b40f6e91-3d7a-4258-8e1c-5a9b2d6f7c08',
  actor: {
    id: '91d4c7e6-0b5f-4a32-9f8d-6e3a1c2b7d45',
    username: 'oskar.lind',
    fullname: 'Oskar Lind',
    avatar: pictures.userAvatar,
    email: 'oskar.lind@example.com',
    isDeactivated: false,
  },
  parentId: nobody,
  postId: '4d8b2f6a-7c13-4e95-a0d7-1f5e9b3c6a82',
  content: 'hi',
  giphyId: null,
  giphyUrl: null,
  createdAt: '2023-03-26T15:03:22.812Z',
  updatedAt: '2023-03-26T15:03:22.812Z',
  createdBy: '91d4c7e6-0b5f-4a32-9f8d-6e3a1c2b7d45',
  media: noMedia,
  reactionsCount: [],
  mentions: [],
  child: { list: [], meta: page },
};

/**
 * commentsCount matches the single comment in the list, and updatedAt lies 7 ms after that comment
 * was written. The content has Markdown bold marks, so a plain text view would show the asterisks.
 */
export const POST_DETAIL_4 = {
  ownerReactions: [],
  id: '4d8b2f6a-7c13-4e95-a0d7-1f5e9b3c6a82',
  content:
    'The beds along the river wall get the first sun of the day, so **the first peas go there**, and the lettuce follows as soon as the nights stay above five degrees. Whoever has a free hour on Saturday can help us to turn the compost, which has been resting since October. Bring warm gloves, a fork if you do own one, and something to drink. We start at nine and stop when the soup is ready. **The seed swap moves to the small shed**, because the roof of the large one is still waiting for its new boards. If you have seedlings to spare, write all the names on the lids, as last summer nobody could tell kale from kohlrabi.',
  tags: [],
  lang: 'en',
  media: noMedia,
  setting,
  status: 'PUBLISHED',
  actor: { ...author, isDeactivated: false },
  mentions: [],
  commentsCount: 1,
  totalUsersSeen: 3,
  reactionsCount: [],
  markedReadPost: false,
  isSaved: false,
  createdAt: '2023-03-24T02:54:49.450Z',
  updatedAt: '2023-03-26T15:03:22.819Z',
  createdBy: author.id,
  audience: { groups: [groupSummary] },
  comments: { list: [longIdComment], meta: page },
  type: 'POST',
  privacy: 'OPEN',
  items: [],
  communities: [community],
  isReported: false,
  isHidden: false,
  series: [{ id: 'd17c5a3e-8f2b-4906-b7e4-0c6a9d1f3b58', title: 'Series test', zindex: 1 }],
};

/**
 * postId is set anew because longIdComment belongs to POST_DETAIL_4; it has to equal the id of
 * POST_DETAIL_5. The second comment there is spread from this one and so inherits it.
 */
const newestComment = {
  ...longIdComment,
  id: '6e2a9c4f-1b8d-4730-95fe-3d7c0a5b8e61',
  postId: 'f83d1b7c-5a0e-4269-8c4f-9e2b6d7a0c35',
  content: 'alo',
  createdAt: '2023-03-26T15:16:17.461Z',
  updatedAt: '2023-03-26T15:16:17.461Z',
};

/**
 * Differs from POST_DETAIL_4 in text, language, dates and comments. The series entry is copied
 * before zindex goes from 1 to 3; setting it on the original would change POST_DETAIL_4 too. The
 * comments run from newest to oldest, and lang is null.
 */
export const POST_DETAIL_5 = {
  ...POST_DETAIL_4,
  id: 'f83d1b7c-5a0e-4269-8c4f-9e2b6d7a0c35',
  content:
    'Hom nay troi dep nen ca nhom ra vuon tu sang som de trong them rau.\n\nAi ranh thi ghe qua phu mot tay nhe, trua nay co chao ga va nuoc chanh cho moi nguoi as',
  lang: null,
  commentsCount: 2,
  createdAt: '2023-03-24T04:27:09.893Z',
  updatedAt: '2023-03-26T15:16:17.469Z',
  comments: {
    list: [
      newestComment,
      {
        ...newestComment,
        id: 'a95f0d2b-6c7e-4183-8b3a-4f1d9e5c2a70',
        content: 'kkk',
        createdAt: '2023-03-26T15:15:58.204Z',
        updatedAt: '2023-03-26T15:15:58.204Z',
      },
    ],
    meta: page,
  },
  series: [{ ...POST_DETAIL_4.series[0], zindex: 3 }],
};

/**
 * A post without a comments key and with null for reactionsCount where the posts above have
 * arrays, so a reader must handle null as well as an empty list.
 */
export const mockEditPost = {
  actor: author,
  articles: [],
  audience: { groups: [groupSummary] },
  commentsCount: 0,
  communities: [community],
  content: 'Test video',
  createdAt: '2023-02-03T07:48:11.646Z',
  createdBy: author.id,
  id: '38c6e0a5-9d2f-4b71-a8e3-7f5b1c4d0e96',
  isHidden: false,
  isReported: false,
  lang: null,
  media: noMedia,
  mentions: {},
  privacy: 'OPEN',
  reactionsCount: null,
  setting,
  status: PostStatus.PUBLISHED,
  tags: [],
  totalUsersSeen: 0,
  type: 'POST',
  updatedAt: '2023-02-14T04:11:41.368Z',
};

// Posts that can be shared outside.

const { email: _email, ...sharer } = author;

/**
 * Its setting is written out because this form has no canShare key. The title ends in a line break
 * and a space; trimmed, it equals the content. The community's child sorts ids by privacy, with
 * two closed ones and the other lists empty.
 */
export const mockSharingContent = {
  id: '5f9a3d7e-2c84-4b06-9e1f-8a0d6b4c7f23',
  isHidden: false,
  createdBy: author.id,
  actor: {
    ...sharer,
    showingBadges: [],
    isDeactivated: false,
    isVerified: false,
    groups: [],
    userNft: { isLinkouNft: false, isLinkopNft: false },
    interests: ['TECHNOLOGY'],
  },
  status: 'PUBLISHED',
  type: 'POST',
  scope: 'GROUP_ADMIN',
  isEnableDonation: false,
  donorsCount: 0,
  setting: { isImportant: false, importantExpiredAt: null, canComment: true, canReact: true },
  media: noMedia,
  createdAt: '2024-10-21T07:19:03.608Z',
  updatedAt: '2024-10-21T07:19:13.200Z',
  markedReadPost: false,
  ownerReactions: [],
  reactionsCount: [],
  publishedAt: '2024-10-21T07:19:12.576Z',
  audience: { groups: [{ ...groupSummary, isLinkedNft: false, isHidden: false }] },
  communities: [
    {
      ...groupSummary,
      parentIds: [],
      child: {
        open: [],
        closed: ['0d6b8f3a-4e71-4c52-9a8d-1b7f5e2c9063', 'c2e7a914-6d5b-4f80-b31c-9f0a8d4e7b56'],
        private: [],
        secret: [],
      },
      isLinkedNft: false,
    },
  ],
  commentsCount: 0,
  parentCommentsCount: 0,
  totalUsersSeen: 1,
  title: 'Share it\n ',
  content: 'Share it',
  mentions: {},
  linkPreview: null,
  series: [],
  tags: [],
  isPublishedSeo: false,
  privacy: 'OPEN',
};
/**
 * isPublishedSeo must come after the spread, or the false from mockSharingContent would win.
 * slugSeo exists only in this variant, and the id is the same in both.
 */
export const mockSharingSEOContent = {
  ...mockSharingContent,
  scheduledAt: null,
  wordCount: 0,
  isPublishedSeo: true,
  slugSeo: 'share-it-4fT9bQ2mXz7KcLp0Wd8RsA',
};

/**
 * A root group in the form of a tree node, with null parents and userCount as a string, plus
 * isChecked and a testID for the list item.
 */
export const GROUP_AUDIENCE = {
  id: '1',
  parentId: null,
  name: 'Harbour Photographers Community',
  slug: 'harbour-photographers-community-1641809085',
  description: 'Everybody who walks along the quay with a camera.',
  level: 0,
  parents: null,
  icon: '',
  backgroundImgUrl: null,
  privacy: 'PUBLIC',
  chatId: 'k7m2x9q4w8e1r5t3y6u0i2o9p4',
  createdAt: '2022-01-10T10:04:48.685Z',
  updatedAt: '2022-01-10T10:04:48.928Z',
  deletedAt: null,
  children: [],
  userCount: '25',
  unique: '13e8b5d7-0a6c-4f29-8d4b-7c9e2f1a5b60',
  testID: 'post_select_audience.groups.item',
  isChecked: false,
};

/**
 * One viewer with a name of 64 characters, enough to try how a narrow row cuts or wraps it. groups
 * holds bare ids, not objects.
 */
export const SEEN_POST = {
  data: [
    {
      fullname: 'Maximiliane Theodora Wilhelmina von Hohenfels-Brandenburg-Sayn X',
      id: '43',
      username: 'maximiliane',
      email: 'maximiliane@example.com',
      avatar: pictures.uploaded,
      groups: ['1', '2', '3'],
    },
  ],
};

// Files.

const video = `${mediaHost}/videos/9b4e7d1a-5c30-4f86-8a2d-6e0f3b7c1d95`;

/**
 * The last part of the video constant repeats the id, so both must change together. The thumbnails
 * keep the ratio 16:9 with rounded widths: 240 * 16 / 9 is 426.67, hence 427. Two of them are
 * larger than the video's own 640 by 360.
 */
export const mockMediaVideos = [
  {
    extension: null,
    size: 1_423_668,
    name: 'A morning on the river - 1.mp4',
    width: 640,
    id: '9b4e7d1a-5c30-4f86-8a2d-6e0f3b7c1d95',
    mime_type: 'video/mp4',
    type: 'video',
    thumbnails: [
      { width: 427, url: `${video}_427x240.jpg`, height: 240 },
      { width: 640, url: `${video}_640x360.jpg`, height: 360 },
      { width: 853, url: `${video}_853x480.jpg`, height: 480 },
      { width: 1280, url: `${video}_1280x720.jpg`, height: 720 },
    ],
    url: `${video}.m3u8`,
    status: 'completed',
    height: 360,
    origin_name: 'A morning on the river - 1.mp4',
  },
];
/**
 * A document has no width, height or thumbnails. Its url ends in the id without a file ending, and
 * extension is null, so the type has to be read from mime_type or the name.
 */
export const mockMediaFiles = [
  {
    id: 'e60c9a2f-7b4d-4185-9f3e-0d8a5c1b6e74',
    name: 'DOC.doc',
    size: 1_146_880,
    status: 'completed',
    url: `${mediaHost}/files/e60c9a2f-7b4d-4185-9f3e-0d8a5c1b6e74`,
    origin_name: 'DOC.doc',
    extension: null,
    mime_type: 'application/msword',
    type: 'file',
  },
];
/**
 * name and url share a file name that differs from both the id and origin_name, so none of these
 * can be derived from another. Here extension is filled, unlike in the video and the document.
 */
export const mockMediaImages = [
  {
    id: '27d5f8b3-1e9a-4c60-b74f-5a3c0e8d9b12',
    name: '84a1c6e9-3f7b-4d52-8e0c-9b6d2a5f1e37.jpg',
    status: 'completed',
    url: `${mediaHost}/images/84a1c6e9-3f7b-4d52-8e0c-9b6d2a5f1e37.jpg`,
    size: 324_722,
    origin_name: '5C9E1B7A-0D4F-4A83-9B62-E7F3D8C0A516.jpg',
    width: 800,
    height: 533,
    extension: 'jpeg',
    mime_type: 'image/jpeg',
    type: 'image',
  },
];

/**
 * id and rootGroupId change together; with only id replaced, the root would still be the community
 * from groupSummary.
 */
const privateCommunity = {
  ...groupSummary,
  id: '71b0e4d8-6a2c-4f95-8d3e-0c9f7a5b1e46',
  name: 'Test private community',
  privacy: 'PRIVATE',
  rootGroupId: '71b0e4d8-6a2c-4f95-8d3e-0c9f7a5b1e46',
};

/**
 * An error answer: it has no data, and the groups to join sit under meta.errors.requireGroups. The
 * second entry has isCommunity false and its own id but keeps the inherited rootGroupId, so it is
 * a group under the first one.
 */
export const mockViewContentJoinRequire = {
  code: 'content.group_join_required',
  meta: {
    message: 'Join at least one group to keep reading',
    errors: {
      requireGroups: [
        privateCommunity,
        {
          ...privateCommunity,
          id: 'ad3f9c57-8e1b-4026-97d4-5b0e6f2a8c13',
          name: 'Test private group',
          isCommunity: false,
        },
      ],
    },
    stack: [
      'GroupJoinRequiredException: Join at least one group to keep reading',
      '    at ContentGuard.check (content.guard.js:48:13)',
      '    at ContentController.getDetail (content.controller.js:112:20)',
    ],
  },
};
