import { newestPosts, plain } from '../e2e/readable.ts';
import { phoneJourney, type Travel } from './journey.ts';

/** The web view on screen; another one than `before`. */
export const pageOf = ({ screen, until }: Travel, before?: number) =>
  until(
    () => [...screen.shown()].find(({ name, tag }) => name === 'RNCWebView' && tag !== before),
    'There is no page.',
  );

phoneJourney('Turn the lucky wheel', async (travel) => {
  const { open, press, gone, screen, mayLead } = travel;
  await open('lucky-wheel-webview');
  const first = await pageOf(travel);
  screen.emit(first, 'topLoadingError', { code: -1009, domain: 'NSURLErrorDomain', description: 'offline' });
  await press('load_failed.retry');
  await gone('load_failed.retry');
  const page = await pageOf(travel, first.tag);
  const elsewhere = 'https://films.example/embed/1';
  if (!mayLead(page, { url: elsewhere, isFrame: true })) throw new Error('A film in the page stays blank.');
  if (mayLead(page, { url: elsewhere })) throw new Error('The page leads elsewhere.');
});

phoneJourney(
  'Read a page on a phone without a browser',
  async (travel) => {
    await travel.press('tab_menus');
    await travel.press('menu.settings');
    await travel.press('menu.settings.privacy-and-term');
    const page = await pageOf(travel);
    if (!travel.mayLead(page, { url: 'https://films.example/' })) throw new Error('It is stuck.');
    if (travel.mayLead(page, { url: 'films://1' })) throw new Error('It opens another app.');
  },
  { refuses: ['BROWSER'] },
);

phoneJourney(
  'Play a page that somebody’s post names',
  async (travel) => {
    await travel.press('Play now');
    const { props } = await pageOf(travel);
    if (props.newSource.uri !== 'https://films.example/watch?autoplay=1') {
      throw new Error(`It plays ${props.newSource.uri}.`);
    }
    // What Android's view refuses stands in its own test.
    if (props.mediaCapturePermissionGrantType !== 'deny') throw new Error('It may ask for the camera.');
  },
  {
    arrange: (backend) => {
      const text = '[![video](https://films.example/still.png)](https://films.example/watch)';
      for (const post of newestPosts(backend)) Object.assign(post, plain, { text });
    },
  },
);
