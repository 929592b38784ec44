import { phoneJourney } from './journey.ts';

phoneJourney('Found a community and a group in it', async ({ backend, see, gone, press, type }) => {
  await press('Communities');
  await press('communities.create');
  await type('create_community.name', 'Night Bakers');
  await press('create_community.privacy');
  await press(/^Private/);
  await press('OK');
  await gone('Select privacy');
  await press('create_community.create');
  await press('place_header.create_inner_group');
  await type('create_inner_group.name', 'Rye on Sundays');
  await see('Closed');
  await press('create_inner_group.create');
  await gone('create_inner_group');
  await see('Rye on Sundays');
  const [community, group] = [...backend.state.groups.values()].slice(-2);
  if (community?.privacy !== 'PRIVATE' || group?.parentId !== community.id) {
    throw new Error(`${community?.privacy}, ${group?.parentId}`);
  }
});
