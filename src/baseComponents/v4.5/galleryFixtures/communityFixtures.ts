export const communityDetailData = {
  id: '1',
  groupId: '1',
  name: 'Harbour Photographers',
  slug: 'harbour',
  privacy: 'OPEN' as const,
  icon: '',
};
