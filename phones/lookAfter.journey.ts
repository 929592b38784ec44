import type { Backend } from '../backend/server.ts';
import { newestPosts, plain } from '../e2e/readable.ts';
import { phoneJourney } from './journey.ts';

/** A post of Ann's on top of her feed, in the community that she looks after. */
function arrange({ state }: Backend) {
  const ann = [...state.members.values()].find(({ username }) => username === 'ann.whitfield')!;
  const [club] = state.groups.values();
  state.pinned.forEach(() => {}); // chosen before this one is there
  const [post] = newestPosts({ state } as Backend);
  const counts = { react_fire: 2, react_thumbs_up: 3 };
  Object.assign(post!, plain, { text: 'Soup on Friday', actorId: ann.id, groupIds: [club!.id], counts });
}

phoneJourney(
  'Pin a post, and put it first',
  async ({ see, gone, press }) => {
    const item = 'newsfeed_list.post.item';
    await see('Soup on Friday');
    await press('5 Reactions');
    await press('On fire');
    await press('bottom_sheet.overlay');
    await press('Menu', await see(item));
    await press('Pin/Unpin');
    await press('Supper Club');
    await press('Save');
    await see('Your pins are saved.');
    await press('Supper Club', await see(item));
    await see('pinned_contents');
    await press('Menu', await see('pin_content_item'));
    await press('Reorder');
    await see('Drag and drop to reorder pinned');
    await press('header.back.button');
    await press('Menu', await see('pin_content_item'));
    await press('Unpin');
    await see('Unpinned successfully');
    await gone('Unpin');
  },
  { arrange },
);
