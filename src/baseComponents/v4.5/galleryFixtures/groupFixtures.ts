/*
 * Builds plain sample objects for groups, trees, members and service answers once, when the module
 * loads; nothing here has to be called. Small constants are combined by reference or by shallow
 * spread, so nested objects and arrays are often shared between exports, and a test that changes
 * one in place can change others. Since const initialisers run from top to bottom, a part has to
 * stand above the object that uses it. The field names follow several forms: camelCase in some
 * samples and snake_case in the joinable tree, so they are not interchangeable.
 */
import { GroupJoinStatus } from '../../../api/groupTypes';
import { GroupPrivacyType } from '../../../config/groupPrivacy';
import { pictures } from './pictures';
import { POST_DETAIL } from './postFixtures';

/** Groups, their members and settings as the group service sends them. */

const { OPEN } = GroupPrivacyType;
/**
 * Spread first into the answers below. The spread is shallow, so these answers hold the same meta
 * object, except where a later meta key replaces it.
 */
const answered = { code: 'api.ok', meta: { message: 'Success' } };

/**
 * joinStatus stands beside group here, not inside it. parentId is present but undefined, so
 * JSON.stringify would drop that key while it keeps the null ones.
 */
export const groupDetailData = {
  group: {
    id: '3f0c5c1e-8d5b-4a39-9a65-0c6a3f3f6a11',
    parentId: undefined,
    parents: ['b7b1b1c6-2c4f-4f0f-8f0a-7a1a6f0f9b22'],
    name: 'Weekend Bakers Community',
    slug: 'weekend-bakers-community-1641809088',
    description: 'Everybody who bakes bread on Sundays.',
    level: 1,
    icon: '',
    backgroundImgUrl: null,
    privacy: OPEN,
    chatId: 'q3w8e1r5t9y2u6i0o4p7a1s5d8',
    createdAt: '2022-01-10T10:04:48.685Z',
    updatedAt: '2022-01-10T10:04:48.928Z',
    deletedAt: null,
    userCount: 25,
    community: {
      id: '',
      groupId: '',
      name: 'test community',
      slug: '',
      description: '',
      icon: '',
      backgroundImgUrl: '',
      privacy: OPEN,
      userCount: 0,
      createdAt: '',
      updatedAt: '',
    },
  },
  joinStatus: GroupJoinStatus.MEMBER,
};

/**
 * Unlike groupDetailData, this is a flat group that carries joinStatus itself.
 */
export const discoverGroup = {
  id: '24',
  parentId: '22',
  name: 'Sourdough Beginners',
  slug: '6c2e9f4a-1d7b-4085-a3e6-8b0f5d9c7e21-1641835589',
  level: 4,
  createdBy: '1',
  description: null,
  icon: null,
  backgroundImgUrl: null,
  privacy: OPEN,
  chatId: 'z1x5c9v3b7n2m6q0w4e8r1t5y9',
  schemeId: 'f4a8c2e6-0b9d-4f13-8e57-6d1c3a7b5f90',
  createdAt: '2022-01-10T17:26:29.895Z',
  updatedAt: '2022-01-10T17:47:44.883Z',
  deletedAt: null,
  userCount: 7,
  joinStatus: GroupJoinStatus.VISITOR,
};

/**
 * The leaf of the tree, declared first because inner refers to it at once. In the tree nodes level
 * equals the number of parents and the last parent is parentId: here ['1', '10'] gives level 2 and
 * parentId '10'. userCount is a string, so it needs converting before any sum.
 */
const innermost = {
  id: '17',
  parentId: '10',
  name: 'Rye and Spelt',
  slug: 'd9b3f7a1-5e0c-4826-9f4d-2c8a6e1b7d53-1641835298',
  description: null,
  level: 2,
  parents: ['1', '10'],
  icon: null,
  backgroundImgUrl: null,
  privacy: OPEN,
  chatId: 'p9o5i1u7y3t8r4e0w6q2a5s1d7',
  createdAt: '2022-01-10T17:21:38.026Z',
  updatedAt: '2022-01-10T17:21:38.241Z',
  deletedAt: null,
  children: [],
  userCount: '18',
};
/**
 * Holds innermost by reference, so a change made there also shows in GROUP_TREE.
 */
const inner = {
  id: '10',
  parentId: '1',
  name: 'Bread',
  slug: '70e4a8c2-9f6b-4d35-b1e7-5a3d0c8f2b69-1641834908',
  description: null,
  level: 1,
  parents: ['1'],
  icon: null,
  backgroundImgUrl: null,
  privacy: OPEN,
  chatId: 'm4n8b2v6c0x5z9l3k7j1h4g8f2',
  createdAt: '2022-01-10T17:15:08.123Z',
  updatedAt: '2022-01-10T17:15:08.377Z',
  deletedAt: null,
  children: [innermost],
  userCount: '19',
};

/**
 * The root has null for both parentId and parents, not an empty array, so code that walks parents
 * must allow for null. The nesting runs 1, 10, 17.
 */
export const GROUP_TREE = {
  id: '1',
  parentId: null,
  name: 'Weekend Bakers Community',
  slug: 'weekend-bakers-community-1641809088',
  description: 'Everybody who bakes bread on Sundays.',
  level: 0,
  parents: null,
  icon: '',
  backgroundImgUrl: null,
  privacy: OPEN,
  chatId: 'q3w8e1r5t9y2u6i0o4p7a1s5d8',
  createdAt: '2022-01-10T10:04:48.685Z',
  updatedAt: '2022-01-10T10:04:48.928Z',
  deletedAt: null,
  children: [inner],
  userCount: '25',
  unique: '95c1e7d3-4b8f-4a60-8d2e-7f0b6a9c3e14',
};

/**
 * Spread after the group's own fields, which gives each entry its own copy of the flags. In the
 * map below children is emptied and the links run through the ui ids instead: 'tree_0_0_0' without
 * its last part is its parentUiId 'tree_0_0', and its three indices give uiLevel 2.
 */
const chosen = { hide: false, isCollapsing: false, isChecked: true };

/** By id, for a tree in which one chooses. The root can't be chosen. */
export const GROUP_TREE_WITH_SELECTING = {
  1: false,
  10: {
    ...inner,
    children: [],
    ...chosen,
    uiId: 'tree_0_0',
    parentUiId: 'tree_0',
    uiLevel: 1,
    childrenUiIds: ['tree_0_0_0'],
  },
  17: {
    ...innermost,
    children: [],
    ...chosen,
    uiId: 'tree_0_0_0',
    parentUiId: 'tree_0_0',
    uiLevel: 2,
    childrenUiIds: [],
  },
};

/**
 * Nodes of this form are identified by groupId, not id. The child has a null schemeId while its
 * parent has one, so both cases occur in one sample.
 */
export const GROUP_ASSIGNMENTS = {
  groupId: '1',
  schemeId: 'efgh',
  name: 'Weekend Bakers Community',
  level: 0,
  privacy: OPEN,
  icon: pictures.uploaded,
  description: 'Everybody who bakes bread on Sundays. Yummmmmmmmmmmmmmmmmmmm 123',
  children: [
    {
      groupId: '2',
      schemeId: null,
      name: 'Bread',
      level: 1,
      privacy: OPEN,
      icon: pictures.uploaded,
      description: 'https://group.talvimo.test/groups/2',
    },
  ],
};

/**
 * Used twice in adminDetail, once as it is and once as a shallow copy. Both therefore share this
 * one permissions array, and a push to it would show in the previous values too.
 */
const role = {
  id: '2b6d0f8a-7c4e-4195-a3b8-9e5f1d7c0a62',
  name: 'Admin',
  type: 'GROUP_ADMIN',
  permissions: [
    'view_group_profile',
    'view_group_members',
    'view_message',
    'view_message_history',
    'send_message',
    'send_files',
    'send_images',
    'react',
    'send_tickers',
    'mention_all_here',
    'pin_message',
    'view_post',
    'view_post_statistic',
    'create_post',
    'view_related_post',
    'report_member',
    'manage_member',
    'setting',
    'approve_post',
    'report_post',
    'mark_important_post',
    'delete_post',
    'edit_group_profile',
    'change_parent_group',
    'delete_message',
  ],
};

/**
 * The role is wrapped, so its name is read from roles[0].dataValues.name; roles[0].name is
 * undefined. The empty changed object fits the two equal sets of values.
 */
export const adminDetail = {
  id: '1',
  username: 'frida.moen',
  fullname: 'Frida Moen',
  avatar: pictures.userAvatar,
  chatUserId: 'a7s3d9f5g1h8j4k0l6z2x5c1v7',
  isAdmin: true,
  customRoleIds: [],
  roles: [
    {
      dataValues: role,
      previousDataValues: { ...role },
      changed: {},
      options: {
        isNewRecord: false,
        schema: 'orve',
        schemaDelimiter: '',
        includeValidated: true,
        raw: true,
        attributes: ['id', 'name', 'type', 'permissions'],
      },
      isNewRecord: false,
    },
  ],
};
/**
 * The counterpart without rights: isAdmin is false and roles is empty, so reading roles[0] gives
 * undefined.
 */
export const memberDetail = {
  id: '2',
  username: 'frida.moen',
  fullname: 'Jonas Weber',
  avatar: pictures.uploaded,
  chatUserId: 'b8n4m0q6w2e9r5t1y7u3i6o2p8',
  isAdmin: false,
  customRoleIds: [],
  roles: [],
};
/**
 * Each userCount matches the length of its data, 3 and 4, and has to be changed with it. The
 * entries within a list are one repeated object, so their ids can't serve as unique keys.
 */
export const memberData = {
  groupAdmin: { name: 'Admin', data: [adminDetail, adminDetail, adminDetail], userCount: 3 },
  groupMember: {
    name: 'Member',
    data: [memberDetail, memberDetail, memberDetail, memberDetail],
    userCount: 4,
  },
};

const shortQuestion = 'Why would you like to join our small group?';
const longQuestion = 'What did you bake last and who was there to eat it?';

/**
 * The map numbers the questions from 1 and makes just the first one required: place 0 gives id
 * 'string 1' and a text that starts with '1. '. The second question is longQuestion four times, 4
 * * 51 characters plus 3 spaces, or 207 before its number, which tests long text.
 */
export const MEMBERSHIP_QUESITONS = [
  shortQuestion,
  Array(4).fill(longQuestion).join(' '),
  shortQuestion,
  shortQuestion,
  shortQuestion,
].map((question, place) => ({
  id: `string ${place + 1}`,
  groupId: ' 1',
  question: `${place + 1}. ${question}`,
  isRequired: place === 0,
  createdAt: 'string',
  updatedAt: 'string',
}));

/**
 * Spread into each node of the joinable tree. Keys written after the spread win: the root's
 * description 'OPEN' replaces the null from here, while a description placed before the spread
 * would be lost.
 */
const treeNode = {
  chat_group_id: 'NEW_CHANNEL',
  is_archived: false,
  description: null,
  chat_id: 'unknown',
  background_img_url: pictures.cover,
  icon: pictures.groupAvatar,
  scheme_id: '4e8b2d6f-0a9c-4713-8f5e-1b7d3c9a6e05',
  created_by: 'c3f7a1e5-9d0b-4862-a4c8-6f2e0b8d5a17',
  community_id: '18d4c0a6-5f7e-4b92-9e3a-8c1f6d0b7e43',
  deleted_at: null,
};
/**
 * One object serves as both settings and affected_settings of a node, and for two nodes, so
 * changing it in place affects all of these.
 */
const byApproval = { is_join_approval: true };
/**
 * Joining goes by approval here as well; the difference from byApproval is that is_invited_only is
 * present and false instead of absent.
 */
const byInvitation = { is_invited_only: false, is_join_approval: true };
/**
 * Ordered from root to leaf, so the index is the level and slice(0, level) gives the ancestors:
 * level 2 gets the first two ids. Reordering the list would break parents and parent_id together.
 */
const treeIds = [
  '5b9e1c7d-3a0f-4684-8d2b-7e4c0f9a6d18',
  'e0a6d4b8-7c2f-4951-9b3e-1d8f5a0c7e62',
  '9c5f3e1a-0b8d-4276-a7e4-6f2b9d0c8a35',
  '27e1b9d5-4f6a-4c08-8e9d-3a7c5f0b1e84',
] as const;

/**
 * A single chain of four levels, with privacy going from OPEN through PRIVATE twice to CLOSED. The
 * root has an empty parents list and no parent_id key at all, and it alone needs no approval to
 * join.
 */
export const getPreviewJoinableGroupResponse = {
  ...answered,
  data: {
    id: treeIds[0],
    slug: '9f3b7d1e5a0c',
    level: 0,
    ...treeNode,
    name: 'Frida Bergen',
    description: 'OPEN',
    settings: { is_join_approval: false },
    affected_settings: { is_join_approval: false, is_active_membership_questions: false },
    parents: [],
    privacy: 'OPEN',
    created_at: '2023-06-27T02:57:55.532Z',
    updated_at: '2023-07-03T17:25:30.687Z',
    children: [
      {
        id: treeIds[1],
        slug: 'g-lv-1',
        level: 1,
        ...treeNode,
        name: 'g lv 1',
        settings: byApproval,
        affected_settings: byApproval,
        parent_id: treeIds[0],
        parents: treeIds.slice(0, 1),
        privacy: 'PRIVATE',
        created_at: '2023-06-27T02:58:33.716Z',
        updated_at: '2023-07-03T17:25:30.687Z',
        children: [
          {
            id: treeIds[2],
            slug: 'g-lv-2',
            level: 2,
            ...treeNode,
            name: 'g lv 2',
            settings: byApproval,
            affected_settings: byApproval,
            parent_id: treeIds[1],
            parents: treeIds.slice(0, 2),
            privacy: 'PRIVATE',
            created_at: '2023-06-27T02:59:24.325Z',
            updated_at: '2023-07-03T17:25:30.687Z',
            children: [
              {
                id: treeIds[3],
                slug: 'g-lv-3',
                level: 3,
                ...treeNode,
                name: 'back-end',
                settings: byInvitation,
                affected_settings: byInvitation,
                parent_id: treeIds[2],
                parents: treeIds.slice(0, 3),
                privacy: 'CLOSED',
                created_at: '2023-06-27T02:59:32.878Z',
                updated_at: '2023-07-07T02:56:03.463Z',
                children: [],
              },
            ],
          },
        ],
      },
    ],
  },
};

/**
 * The affected groups carry no id, and the last one has a null description, which a list has to
 * cope with.
 */
export const previewSettingsResponse = {
  ...answered,
  data: {
    affectedInnerGroups: [
      { name: 'Rolls', icon: pictures.groupAvatar, description: 'Rolls' },
      { name: 'Cakes', icon: pictures.groupAvatar, description: 'Cakes' },
      { name: 'Pies ', icon: pictures.groupAvatar, description: 'Pies' },
      { name: 'Tarts', icon: pictures.uploaded, description: 'add description' },
      { name: 'Ovens', icon: pictures.groupAvatar, description: null },
    ],
  },
};
/**
 * settings gives booleans for two of the four keys that changeableSettings names, so a lookup of
 * the other two in settings yields undefined.
 */
export const getSettingsResponse = {
  ...answered,
  data: {
    settings: { isInvitedOnly: false, isJoinApproval: false },
    changeableSettings: {
      isJoinApproval: '',
      isInvitedOnly: '',
      isActiveGroupTerms: '',
      isActiveMembershipQuestions: '',
    },
  },
};
export const previewPrivacyResponse = {
  ...answered,
  data: { affectedInnerGroupsMembershipApproval: [{ id: '1', name: 'test' }], badge: null },
};
/**
 * The two lists differ in form: a valid entry has name and description, an invalid one just a
 * message.
 */
export const getPreviewPrivacyResponse = {
  ...answered,
  data: {
    valid: [
      {
        name: 'Open',
        description: 'Anyone can find an open group and see who is in it and what they post.',
      },
    ],
    invalid: [{ message: 'The privacy can’t change because some inner groups are open groups.' }],
  },
};

/**
 * id and groupId differ, and it is groupId that appears in the parents of the groups that belong
 * to this community.
 */
const bakers = {
  id: '8e2c6a0d-9f4b-4317-b5e8-0d7a3f1c9b56',
  name: 'Weekend Bakers',
  groupId: 'b7b1b1c6-2c4f-4f0f-8f0a-7a1a6f0f9b22',
};
/**
 * Serves as both the group's id and its community's groupId, because at level 0 the group is the
 * community's own.
 */
const newsId = 'd5f9b3a7-1e0c-4d82-8a6f-4c7e2b0d9f31';

/**
 * This meta replaces the one from answered, so that one is spread in again to keep the message.
 * With total 3 and limit 25 from offset 0 everything fits on one page, hence hasNextPage is false.
 */
export const responseGetManagedGroups = {
  ...answered,
  meta: { ...answered.meta, total: 3, offset: 0, limit: 25, hasNextPage: false },
  data: [
    {
      id: newsId,
      name: 'Tin buổi sáng',
      icon: pictures.icon,
      level: 0,
      parents: [],
      privacy: 'PUBLIC',
      slug: '4c8e0a6d2f9b',
      description:
        '123. Sáng nay chợ nổi họp sớm hơn mọi ngày vì trời nắng đẹp, các ghe từ các tỉnh lân cận đã về từ nửa đêm để kịp bán hoa và trái cây cho khách phương xa, còn người dân thì mua bánh mì và cà phê sữa đá.',
      backgroundImgUrl: pictures.cover,
      community: { id: '62b0d8f4-7a3e-4c19-9d5b-1f8c6e0a4b97', name: 'Tin buổi sáng', groupId: newsId },
      userCount: 13,
    },
    {
      id: '0a7d5f3b-8c1e-4692-a0d4-9b6e2f8c7a15',
      name: 'Bread',
      icon: null,
      level: 1,
      parents: [bakers.groupId],
      privacy: 'PUBLIC',
      slug: '70e4a8c2-9f6b-4d35-b1e7-5a3d0c8f2b69-1641834908',
      description: null,
      backgroundImgUrl: null,
      community: bakers,
      userCount: 24,
    },
    {
      id: 'f1c8e4a0-6b9d-4f57-8e3c-5d0a7b2f9c68',
      name: 'Cakes',
      icon: pictures.uploaded,
      level: 1,
      parents: [bakers.groupId],
      privacy: 'PUBLIC',
      slug: 'cakes-1641834977',
      description: 'https://group.talvimo.test/groups/cakes',
      backgroundImgUrl: pictures.uploaded,
      community: bakers,
      userCount: 31,
    },
  ],
};

/**
 * One constant keeps id and groupId equal; communityId is a different id.
 */
const languagesId = '3d9f7b5e-0c2a-4e86-b8d1-6a4f9c0e7b23';

/**
 * Written without answered because its message differs. joinStatus and userCount occur both in
 * group and beside it, so the two places must be kept equal. Here settings and community are
 * arrays of strings, not objects with fields.
 */
export const responseCommunityLanguages = {
  code: 'api.ok',
  meta: { message: 'Cập nhật thành công' },
  data: {
    group: {
      affectedSettings: ['settings'],
      avatarImg: ['picture'],
      backgroundImg: ['picture'],
      backgroundImgUrl: pictures.cover,
      community: ['community'],
      communityId: 'a4e0c6f2-8d7b-4915-9c3e-0b5f8d2a6e79',
      createdAt: '2024-09-15T12:13:28.683Z',
      description: 'Hello',
      groupId: languagesId,
      icon: pictures.icon,
      id: languagesId,
      isAssignedBadge: false,
      isCommunity: true,
      isInDefaultGroupSet: false,
      isLinkedNft: false,
      joinStatus: 'JOINED',
      languages: ['vi'],
      level: 0,
      name: 'Lanterns',
      postAverageWeekly: 0,
      privacy: 'OPEN',
      settings: ['settings'],
      slug: 'b5d1f7a3c9e0',
      teamName: 'b5d1f7a3c9e0',
      totalPendingMembers: 0,
      userCount: 2,
    },
    joinStatus: 'JOINED',
    userCount: 2,
  },
};

/**
 * Array(25) alone has only empty slots, which map would skip; fill puts the same POST_DETAIL in
 * all of them. The 25 entries share one id and one object, so a change to one shows in all. The
 * type argument keeps the elements from being any.
 */
export const groupPostData = Array<typeof POST_DETAIL>(25).fill(POST_DETAIL);
