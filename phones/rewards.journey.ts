import { phoneJourney } from './journey.ts';

phoneJourney('Claim the points of a mission', async ({ press, see }) => {
  await press('tab_menus');
  await press('menu.missions');
  const checkIn = await see('reward.daily.check_in');
  await press('Claim', checkIn);
  await see('Claimed', checkIn);
  await see('reward.total');
  await see('reward.achievement.set_up');
});
