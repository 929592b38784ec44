import { phoneJourney } from './journey.ts';

phoneJourney('Let somebody into a community, and invite another', async ({ see, gone, press, type }) => {
  await press('Communities');
  await press('Supper Club');
  await press('place_chips.members');
  await see(/^Members \(/);
  await press('Member Requests');
  const request = await see('join_request');
  await press(/^Approve: /, request);
  await see('The request is approved.');
  await press('members.invite');
  await press('invite_sheet.in_app');
  await type('Search for people', 'grace');
  await press('Grace Okafor');
  await press('invite_people.send');
  await gone('invite_people.send');
  await see('Your invitations are sent.');
});
