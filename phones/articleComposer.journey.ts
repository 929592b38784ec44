import { type Travel, phoneJourney } from './journey.ts';

const body = [{ type: 'p', children: [{ text: 'Bún bò, rồi mưa.' }] }];

/** What the page in the web view would say; of another one than `before`. */
async function pageIn({ screen, see, system }: Travel, before?: number) {
  await see('Text of the article');
  const find = () => [...screen.all()].find(({ name, tag }) => name === 'RNCWebView' && tag !== before);
  while (!find()) await new Promise((resolve) => setTimeout(resolve, 20));
  const view = find()!;
  const { uri } = (view.props.source ?? view.props.newSource) as { uri: string };
  return {
    tag: view.tag,
    tell: (type: string, payload?: unknown, url = uri) =>
      screen.emit(view, 'topMessage', { data: JSON.stringify({ type, payload }), url }),
    fail: () => screen.emit(view, 'topLoadingError', { code: -2, description: 'net::ERR_INTERNET' }),
    /** The phone needs the memory that the page has taken. */
    end: () =>
      screen.emit(view, system === 'android' ? 'topRenderProcessGone' : 'topContentProcessDidTerminate', {}),
    /** The messages that the app has sent so far. */
    heard: () =>
      screen.commands
        .filter(({ name }) => name === 'injectJavaScript')
        .map(({ args }) => /JSON\.parse\((".*")\)/.exec(String(args[0]))?.[1])
        .flatMap((text) => (text ? [JSON.parse(JSON.parse(text) as string) as { type: string }] : [])),
  };
}

phoneJourney('Write an article', async (travel) => {
  const { open, press, see, type, gone, backend } = travel;
  const own = () => [...backend.state.contents.values()].findLast((content) => content.type === 'ARTICLE')!;
  await see('newsfeed_list');
  await open('create-article');
  await see('create_article.publish'); // until then there is no draft, and nothing can be pressed
  await press('create_article.section.title');
  await type('create_article.title', 'Một tối ở Huế');
  await press('create_article.save');
  await gone('create_article.title');
  await see('Một tối ở Huế');

  await press('create_article.section.content');
  const lost = await pageIn(travel);
  lost.fail();
  await gone('loading_indicator');
  await press('load_failed.retry');
  const page = await pageIn(travel, lost.tag);
  page.tell('onLoadEnd', undefined, 'https://elsewhere.example/article/webview/v1');
  if (page.heard().length) throw new Error('The article went to another page.');
  page.tell('onLoadEnd');
  if (page.heard()[0]?.type !== 'initEdit') throw new Error('The page has nothing to begin with.');
  page.tell('onInitializeEnd');
  await press('article_toolbar.marks');
  await press('article_toolbar.bold');
  const last = JSON.stringify(page.heard().at(-1));
  if (last !== '{"type":"toggleMark","payload":"bold"}') throw new Error(`The page was told ${last}.`);
  page.tell('onEditorChange', { rawContent: 'Bún bò, rồi mưa.', contentState: body });
  await see('Post auto-saved');

  page.end();
  const next = await pageIn(travel, page.tag);
  next.tell('onLoadEnd');
  const first = next.heard().at(-1) as { payload?: { contentState?: unknown } };
  if (JSON.stringify(first.payload?.contentState) !== JSON.stringify(body)) {
    throw new Error(`A page that was ended goes on with ${JSON.stringify(first)}.`);
  }
  await press('create_article.save');
  await gone('article_toolbar.back');
  if (own().body !== JSON.stringify(body)) throw new Error(`The draft holds ${own().body}.`);
});
