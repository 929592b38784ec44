import { phoneJourney } from './journey.ts';
import { textOf } from './screen.ts';

phoneJourney('Look at every control', async ({ press, tap, see, screen }) => {
  await press('tab_menus');
  await press('menu.version');
  await press('gallery.base/Avatar');
  await press('gallery.base/Avatar/Action');
  await see('story');
  let count = 1;
  for (let next; (next = screen.find('gallery.next')); count++) {
    await tap(next);
    const story = textOf(await see('gallery.choose'));
    const error = screen.find('story.error');
    if (error) throw new Error(`${story}: ${textOf(error)}`);
  }
  if (count < 150) throw new Error(`There are only ${count}.`);
});
