import { phoneJourney } from './journey.ts';
import type { Screen } from './screen.ts';

const rest = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** Who opens a list sees its first rows. */
function expectFirstRows(screen: Screen, testID: string) {
  const list = screen.find(testID)!;
  const texts = [...screen.shown([list])].filter(({ name }) => name === 'RCTText');
  const { y: top } = screen.boxOf(list);
  const above = texts.filter((text) => screen.boxOf(text).y + screen.boxOf(text).height <= top);
  const hidden = above.map((text) => screen.texts(text).join('')).join(', ');
  if (!texts.length) throw new Error(`${testID} shows no text.`);
  if (hidden) throw new Error(`${above.length} of ${texts.length} texts lie above ${testID}: ${hidden}`);
}

for (const [chip, testID] of [
  ['your_groups', 'your_groups_tree'],
  ['discover_groups', 'discover_groups'],
] as const) {
  phoneJourney(`See the first of a community’s groups: ${chip}`, async ({ screen, see, press }) => {
    await press('Communities');
    await press('Supper Club');
    await press(`place_chips.${chip}`);
    await see(/./, await see(testID));
    await rest(2000);
    expectFirstRows(screen, testID);
  });
}

phoneJourney('See whom a search for people has found', async ({ screen, see, press, type }) => {
  await press('Communities');
  await press('Supper Club');
  await press('place_chips.members');
  await press('members.invite');
  await press('invite_sheet.in_app');
  await type('Search for people', 'grace');
  await see('Grace Okafor');
  await rest(2000);
  expectFirstRows(screen, 'joinable_users');
});
