export const groupDetailData = {
  group: {
    id: '3f0c5c1e-8d5b-4a39-9a65-0c6a3f3f6a11',
    parentId: undefined,
    parents: ['b7b1b1c6-2c4f-4f0f-8f0a-7a1a6f0f9b22'],
    name: 'Weekend Bakers Community',
    slug: 'weekend-bakers-community-1641809085',
    description: 'Everybody who bakes bread on Sundays.',
    level: 1,
    icon: '',
    backgroundImgUrl: null,
    privacy: 'OPEN' as const,
    userCount: 25,
    community: { name: 'test community' },
  },
};
