import { phoneJourney } from './journey.ts';

phoneJourney('Run a community', async ({ backend, see, gone, press, type }) => {
  const club = [...backend.state.groups.values()].find(({ name }) => name === 'Supper Club')!;
  const goBack = () => press('header.back');
  await press('Communities');
  await press('Supper Club');
  await press('place_bar.menu');
  await press('header_menu.admin_tools');
  await press('group_administration.general_info');
  await press('general_info.name.edit');
  await type('edit_name', 'Supper Club West');
  await press('edit_sheet.save');
  await gone('edit_sheet');
  await press('general_info.privacy.edit');
  await press(/^Private/);
  await press('edit_sheet.save');
  await press('change_privacy.confirm');
  await gone('change_privacy');
  await see('Only its members see who is in it and what is written.');
  await goBack();
  await press('group_administration.membership_policy');
  await see('policy.isJoinApproval');
  await press('policy.isInvitedOnly.true');
  await press('change_settings.confirm');
  await gone('policy.isJoinApproval'); // nobody asks to join any more
  const { name, privacy, settings } = club;
  if (name !== 'Supper Club West' || privacy !== 'PRIVATE' || !settings.isInvitedOnly) {
    throw new Error(JSON.stringify({ name, privacy, settings }));
  }
});

phoneJourney(
  'Look up the past of a community, and report it',
  async ({ backend, see, press, type }) => {
    await press('Communities');
    await press('Castell Garden');
    await press('place_chips.about');
    await press(/^History/);
    await see(/^Changed the privacy to/);
    await press('header.back');
    await press('header.back');
    await press('place_bar.menu');
    await press('header_menu.report_community');
    await press('Fraud');
    await press('Money or investment scam');
    await type('report_community.description', 'They sell seeds that never come.');
    await press('report_community.submit');
    await see('Thank you. We’ll look into it.');
    if (![...backend.state.reports.values()].includes('FRAUD_SCAM')) throw new Error('Nobody heard of it.');
  },
  {
    arrange: ({ state }) => {
      const ann = [...state.members.values()].find(({ username }) => username === 'ann.whitfield')!;
      const garden = [...state.groups.values()].find(({ name }) => name === 'Castell Garden')!;
      garden.members.add(ann.id);
    },
  },
);
