import { password, phoneJourney, signIn } from './journey.ts';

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

phoneJourney('Found a community, and fill it with people', async (phone) => {
  const { backend, see, gone, press, type, emit } = phone;
  const { state } = backend;
  const [grace, nora] = ['grace@example.com', 'nora.quist@example.org'];
  const signOut = async () => {
    await press('tab_menus');
    await press('menu.log_out');
    await press('alert_modal.confirm');
    await see('sign_in.btn_login');
  };
  const follow = (address: string) =>
    emit('url', { url: state.outbox.findLast(({ to }) => to === address)?.link });

  await press('Communities');
  await press('communities.create');
  await type('create_community.name', 'Night Bakers');
  await press('create_community.create');
  await press('place_header.change_cover');
  await see('Your changes are saved.');
  const community = [...state.groups.values()].at(-1)!;
  if (!community.cover.includes('/uploads/')) throw new Error(`The cover is ${community.cover}`);
  await press('place_header.create_inner_group');
  await type('create_inner_group.name', 'Rye on Sundays');
  await see('Closed');
  await press('create_inner_group.create');
  await gone('create_inner_group');
  await press('header.back');

  await press('place_header.invite');
  await press('invite_sheet.in_app');
  await type('Search for people', 'nguyen thi lan');
  await press('Nguyễn Thị Lan');
  await press('invite_people.send');
  await gone('invite_people.send');
  await press('members.invite');
  await press('invite_sheet.email');
  for (const address of [grace, nora]) {
    await type('Enter email address', address);
    await press('Add');
    await see(address);
  }
  await press('invite_emails.send');
  await gone('invite_emails.send');
  await press('header.back');
  await press('header.back');
  await signOut();

  await signIn(phone, 'lan@example.com');
  await press('tab_notification');
  await press(/Night Bakers/);
  await press('Chấp nhận', await see('invitation_view'));
  await gone('invitation_view');
  await press('header.back');
  await signOut();

  follow(grace);
  await see('Invited email'); // what stood there before goes with its fields
  await type('sign_in.input_password', password);
  await press('sign_in.btn_login');
  await see('place_chips.your_groups');
  await press('header.back');
  await signOut();

  follow(nora);
  await press('Sign up with email');
  await type('sign_up.input_username', 'nora.quist');
  await type('sign_up.input_full_name', 'Nora Quist');
  await type('new_password.password', password);
  await press(/^You have read & agreed/);
  await press('Sign up');
  await press('Done');
  await see('place_chips.your_groups');
  await press('header.back');
  await signOut();

  await signIn(phone, 'ann@example.com');
  await press('Communities');
  await press('Night Bakers');
  await press('place_chips.members');
  for (const name of ['Nguyễn Thị Lan', 'Grace Okafor', 'Nora Quist']) await see(name);
});
