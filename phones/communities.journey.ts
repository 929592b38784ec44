import { phoneJourney } from './journey.ts';

phoneJourney(
  'Open the communities and put pins in order',
  async ({ system, see, gone, press, back }) => {
    await press('Communities');
    await see('Your Pins');
    await see('Supper Club');
    await press('Discover');
    await see('Aberdeen Book Club');
    await press('Your Communities');
    await press('Edit');
    await see('Edit your pins');
    await press('Reorder');
    await see('Reorder your pins');
    await see(/^Golden Hour, 2 \/ 3$/);
    if (system !== 'android') return;
    await back();
    await gone('Reorder your pins');
    await see('Edit your pins');
    await back();
    await gone('Edit your pins');
  },
  {
    arrange: ({ state }) => {
      const ann = [...state.members.values()].find(({ username }) => username === 'ann.whitfield')!;
      const pins = ['Supper Club', 'Golden Hour', 'Pages After Dark'].map(
        (name) =>
          [...state.groups.values()].find((group) => group.isCommunity && group.name === name)!.communityId,
      );
      state.pinnedCommunities.set(ann.id, pins);
    },
  },
);
