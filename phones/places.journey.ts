import type { Backend } from '../backend/server.ts';
import { newestPosts, plain } from '../e2e/readable.ts';
import { phoneJourney } from './journey.ts';

const rest = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** Puts the newest posts into a community and into a group of it. */
function arrange(backend: Backend) {
  const groups = [...backend.state.groups.values()];
  for (const [place, name] of ['Supper Club', 'Weeknight Dinners'].entries()) {
    const { id } = groups.find((group) => group.name === name)!;
    const createdAt = backend.state.now() - place * 1000; // nothing else between them
    Object.assign(newestPosts(backend)[place]!, plain, { text: `Hello, ${name}`, groupIds: [id], createdAt });
  }
}

phoneJourney(
  'Open a community and a group',
  async ({ system, see, press, back }) => {
    await see('Hello, Supper Club');
    await press('Supper Club');
    await see('page_content.post.item');
    await press('Posts');
    await press('place_chips.about');
    await press('Back');
    await press('place_bar.menu');
    await press('header_menu.copy_link');
    if (system === 'android') await back();
    else await press('header.back');
    await see('Hello, Weeknight Dinners');
    await press('Weeknight Dinners');
    await see('page_content.post.item');
    await press('place_bar.menu');
    await press('header_menu.leave_group');
    await see(/You will also leave/);
  },
  { arrange },
);

function pinOne(backend: Backend) {
  const { groups, pinned } = backend.state;
  const [club] = groups.values();
  const [post, other] = newestPosts(backend);
  Object.assign(post!, plain, { text: 'Soup on Friday', groupIds: [club!.id] });
  Object.assign(other!, plain, { text: 'Something else', groupIds: [club!.id] });
  pinned.set(club!.id, [post!.id]);
}

phoneJourney(
  'Open a pinned post by its middle',
  async ({ see, press }) => {
    await press('Supper Club', await see('newsfeed_list.post.item'));
    await see('pinned_contents');
    await press('pin_content_item'); // in its middle
    await see('post_detail');
  },
  { arrange: pinOne },
);

phoneJourney(
  'Stay at the tabs of a timeline when another one is chosen',
  async ({ screen, see, press, scroll }) => {
    await press('Supper Club', await see('newsfeed_list.post.item'));
    await see('page_content.post.item');
    await scroll('page_content', 500);
    for (const name of ['Important', 'All']) {
      const tab = () => screen.boxOf(screen.find(name, screen.find('page_content'))!).y;
      const before = tab();
      await press(name, await see('page_content'));
      await rest(1500);
      if (Math.abs(tab() - before) > 300) throw new Error(`The page jumps by ${Math.round(before - tab())}.`);
    }
  },
  {
    arrange: (backend) => {
      const [club] = backend.state.groups.values();
      for (const content of backend.state.contents.values()) content.importantUntil = undefined;
      const posts = newestPosts(backend).slice(0, 8);
      for (const post of posts) Object.assign(post, plain, { groupIds: [club!.id] });
      posts[5]!.importantUntil = Infinity;
    },
  },
);
