import { GroupJoinStatus } from '../../../api/groupTypes';
import { GroupPrivacyType } from '../../../config/groupPrivacy';
import { samplePhoto } from '../../../storybook/samplePhoto';
import { MEMBERSHIP_QUESITONS, responseGetManagedGroups } from './groupFixtures';
import { pictures } from './pictures';

/** Communities, their members and requests as the group service sends them. */

const { OPEN, PRIVATE } = GroupPrivacyType;

export const communities = [
  {
    id: 0,
    groupId: 0,
    name: 'string',
    slug: 'string',
    description: 'string',
    backgroundImgUrl: 'string',
    teamId: 'string',
    privacy: OPEN,
    icon: pictures.icon,
    members: [
      {
        id: 0,
        chatUserId: 'string',
        email: 'string',
        username: 'string',
        fullname: 'string',
        phone: 'string',
        address: 'string',
        description: 'string',
        gender: 'MALE',
        birthday: '2022-04-26T08:29:58.579Z',
        avatar: pictures.icon,
        backgroundImgUrl: pictures.cover,
        language: ['string'],
        relationshipStatus: null,
      },
    ],
    createdAt: '2022-04-26T08:29:58.579Z',
    updatedAt: '2022-04-26T08:29:58.579Z',
    userCount: 0,
    joinStatus: GroupJoinStatus.UNABLE_TO_JOIN,
    settings: { isActiveGroupTerms: false },
  },
];

export const communityDetailData = {
  id: '1',
  groupId: '1',
  name: 'Harbour Photographers',
  slug: 'harbour',
  privacy: OPEN,
  description: 'Description',
  icon: samplePhoto,
  backgroundImgUrl: pictures.cover,
  teamId: 'string',
  createdAt: '2022-04-26T08:29:58.579Z',
  updatedAt: '2022-04-26T08:29:58.579Z',
  userCount: 5,
  joinStatus: GroupJoinStatus.MEMBER,
};
export const communityDetailDataWithInvitation = {
  ...communityDetailData,
  joinStatus: GroupJoinStatus.BE_INVITED,
  invitation: {
    id: 'test',
    inviter: { id: 'test', username: 'test', fullname: 'test', avatar: 'test', isDeactivated: false },
    invitedAt: '2022-04-26T08:29:58.579Z',
  },
};

export const listDiscoverCommunities = [
  communityDetailData,
  { ...communityDetailData, id: '2', name: 'Dog Community' },
  { ...communityDetailData, id: '3', name: 'Pig Community' },
  { ...communityDetailData, id: '4', name: 'Cat Community' },
  { ...communityDetailData, id: '5', name: 'Chicken Community' },
];
export const listYourCommunities = listDiscoverCommunities.map(
  ({ joinStatus: _, ...community }) => community,
);

export const listOwnCommunity = [
  {
    id: 'c8a4e0f6-2d9b-4753-8e1f-5b7d3a9c0e62',
    groupId: '4f0b6d2a-9c7e-4318-a5d9-1e8c6f3b0a74',
    name: 'Hội những người yêu bếp',
    privacy: OPEN,
    slug: 'e7c3a9f5b1d0',
    description: 'Bếp',
    icon: pictures.groupAvatar,
    backgroundImgUrl: pictures.cover,
    userCount: 1,
  },
];

const members = [
  {
    id: 'd0b6f2a8-4e9c-4175-8b3d-7f5a1c9e0d46',
    username: 'admin',
    fullname: 'Admin',
    avatar: pictures.userAvatar,
  },
  {
    id: '6a2e8c4f-0d7b-4593-9f1e-3b9d5a7c0f81',
    username: 'ines.duarte',
    fullname: 'Inês Duarte',
    avatar: pictures.uploaded,
  },
  {
    id: 'b9f5d1a7-3c8e-4062-a7b4-0e6c2f8d9a13',
    username: 'oskar.lind',
    fullname: 'Oskar Lind',
    avatar: pictures.userAvatar,
  },
  {
    id: '1c7a3e9d-5b0f-4846-8d2c-9a4f6e0b7c58',
    username: 'long.lucas',
    fullname: `Lucas Lindenthal${'s'.repeat(49)}`,
    avatar: pictures.uploaded,
  },
  {
    id: '83d9b5f1-7e2a-4c04-b6e8-4c0a8f5d1b97',
    username: 'noor.haddad',
    fullname: 'Noor Haddad',
    avatar: pictures.uploaded,
  },
  {
    id: 'f5a1c7e3-9b6d-4280-8f4a-2d8b0c6e9f35',
    username: 'longer.luise',
    fullname: `${'longer than 100 characters! '.repeat(2)}Luise F.`,
    avatar: pictures.uploaded,
  },
  {
    id: '2e8c4a0f-6d1b-4f97-a3c5-8b5e7d9f0a62',
    username: 'qzxkvjwpt',
    fullname: 'Tim 42',
    avatar: pictures.userAvatar,
  },
] as const;

export const groupDetailData = {
  group: {
    id: '07d3b9f5-1a6c-4e82-9d0b-5f7e3c8a2b46',
    parentId: '94e0c6a2-8f5b-4d17-b1e3-7a9c0d4f6e58',
    parents: ['94e0c6a2-8f5b-4d17-b1e3-7a9c0d4f6e58'],
    name: 'Group Test 1',
    slug: 'group-test-1',
    description: 'Oh yeah',
    level: 1,
    createdBy: members[0].id,
    icon: pictures.groupAvatar,
    backgroundImgUrl: pictures.cover,
    privacy: PRIVATE,
    chatId: 'c6v2b8n4m0l9k5j1h7g3f9d5s1',
    schemeId: '5b1f7d3a-9e6c-4840-8c2f-0a4e6b8d9f71',
    createdAt: '2022-04-14T08:11:39.703Z',
    updatedAt: '2022-09-05T02:54:46.243Z',
    deletedAt: null,
    settings: { isJoinApproval: false },
    totalPendingMembers: 0,
    userCount: 7,
    teamName: '27505c',
    joinStatus: GroupJoinStatus.VISITOR,
    members,
  },
  teamName: '27505c',
  userCount: 7,
  joinStatus: GroupJoinStatus.VISITOR,
  totalPendingMembers: 0,
};

const [news, bread, cakes] = responseGetManagedGroups.data;

export const listManage = [
  { ...news!, privacy: OPEN, userCount: 11 },
  { ...bread!, privacy: OPEN, userCount: 22 },
  { ...cakes!, privacy: OPEN, userCount: 30 },
];
export const listYourGroups = listManage.slice(1).map(({ slug: _, ...group }) => group);

const longName = 'Đ ó l à m ộ t c á i t ê n r ấ t d à i c ả c ộ n g đ ồ n g n à y';

const ownedCommunities = [
  {
    id: 'a1e7c3f9-5d0b-4826-9b4e-6c8f2a0d7e15',
    name: '20230627 Planning',
    slug: '0b6f2d8a4c9e',
    description: null,
    privacy: 'PRIVATE',
    user_count: 1,
  },
  {
    id: '5c0a6e2d-8b4f-4971-a3d7-1f9b5e7c0a83',
    name: 'Riverside Gardeners',
    slug: '7e3a9c5f1d0b',
    description: 'Beds, seeds and soup',
    icon: pictures.icon,
    background_img_url: pictures.icon,
    privacy: 'OPEN',
    user_count: 119,
  },
  {
    id: 'e9d5b1f7-3c6a-4048-8e2b-0d4f7a9c6e31',
    name: longName,
    slug: 'd4b0f6a2c8e5',
    description: 'a < b < c, write to us @',
    icon: pictures.icon,
    privacy: 'OPEN',
    user_count: 64,
  },
  {
    id: '26f2d8b4-0e7c-4593-9a1f-5b3d9e6c8a07',
    name: 'Board Games',
    slug: '1f9c5e7a3b0d',
    description: null,
    privacy: 'PRIVATE',
    user_count: 1,
  },
  {
    id: 'b3a9e5c1-7f4d-4260-8d6b-2e0c8f5a9d74',
    name: 'Harbour Photographers',
    slug: '8a4e0c6f2d7b',
    description: 'With or without a tripod',
    privacy: 'OPEN',
    user_count: 2,
  },
  {
    id: '70f6c2a8-4b1e-4d37-b9e5-8c6a0d3f7b52',
    name: 'Q&A',
    slug: '5d1b7f9c3e0a',
    description: null,
    privacy: 'PRIVATE',
    user_count: 1,
  },
  {
    id: 'cd3f9b5e-1a8c-4704-9f2d-4e7b0c6a8f96',
    name: 'Night Shift',
    slug: 'c2e8a4f0b6d1',
    description: 'For everybody who is awake',
    privacy: 'PRIVATE',
    user_count: 2,
  },
  {
    id: '19c5e1a7-6d3b-4f80-a4c8-7b9f2e5d0a63',
    name: 'Hội yêu cà phê',
    slug: '3b7d1f9e5c0a',
    description: 'Cà phê sáng thứ bảy',
    icon: pictures.icon,
    privacy: 'OPEN',
    user_count: 6,
  },
].map((community) => ({
  icon: pictures.groupAvatar,
  background_img_url: pictures.cover,
  ...community,
  level: 0,
  parents: [] as string[],
  community: { id: community.id.replace(/^.{8}/, '0c0ffee0'), name: community.name, group_id: community.id },
}));

const ownedInnerGroups = [
  {
    of: 7,
    id: '84b0f6d2-9e5a-4c17-8b3f-1d7c5a9e0f28',
    name: 'Phin',
    slug: 'phin',
    privacy: 'PRIVATE',
    user_count: 1,
  },
  {
    of: 2,
    id: 'fa6c2e8b-5d1f-4943-9c0a-3f8e7b4d6a15',
    name: `A group whose name does not end${'e'.repeat(33)}`,
    slug: 'longname',
    privacy: 'OPEN',
    user_count: 45,
  },
  {
    of: 1,
    id: '3e0a7c4f-8b6d-4215-a7e9-5c1b9f0d2e84',
    name: 'Compost',
    slug: 'compost',
    privacy: 'OPEN',
    user_count: 1,
  },
].map(({ of, ...group }) => ({
  ...group,
  description: null,
  icon: pictures.groupAvatar,
  background_img_url: pictures.cover,
  level: 1,
  parent_id: ownedCommunities[of]!.id,
  parents: [ownedCommunities[of]!.id],
  community: ownedCommunities[of]!.community,
}));

export const getManagedCommunitiesResponse = {
  code: 'api.ok',
  meta: { message: 'Success', total: 11, offset: 0, limit: 25, hasNextPage: false },
  data: [...ownedCommunities, ...ownedInnerGroups],
};

export const previewMemberDetail = {
  id: '1',
  username: 'test',
  fullname: 'Test Name',
  avatar: pictures.uploaded,
};
const chatUserId = 'x4c0v6b2n8m1a7s3d9f5g0h6j2k';
export const adminDetail = { ...previewMemberDetail, roles: { name: 'COMMUNITY_ADMIN' }, chatUserId };
export const memberDetail = { ...previewMemberDetail, roles: { name: 'MEMBER' }, chatUserId };
export const previewMemberData = Array<typeof previewMemberDetail>(10).fill(previewMemberDetail);
export const memberData = {
  community_admin: {
    data: Array<typeof adminDetail>(5).fill(adminDetail),
    userCount: 5,
    name: 'COMMUNITY_ADMIN',
  },
  community_member: {
    data: Array<typeof memberDetail>(6).fill(memberDetail),
    userCount: 6,
    name: 'COMMUNITY_MEMBER',
  },
};

export const memberRequestDetail = {
  id: '26',
  userId: '16',
  createdAt: '2022-05-21T08:09:22.320Z',
  updatedAt: '2022-06-06T08:12:53.483Z',
  groupId: '2',
  status: 'waiting',
  user: {
    id: '16',
    username: 'lena.fischer',
    fullname: 'Lena Fischer',
    avatar: pictures.uploaded,
    country: 'Norway',
    city: 'Bergen',
    email: 'lena.fischer@example.com',
    phone: null,
    countryCode: null,
    latestWork: null,
  },
  membershipAnswers: [],
};

const [short, long] = MEMBERSHIP_QUESITONS;
const question = short!.question;
const answer = 'This is answer.....';
export const mockAnswers = [
  { question, answer, isRequired: true },
  { question: long!.question, answer: '' },
  { question, answer },
];
