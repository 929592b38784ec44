import type { Backend } from '../backend/server.ts';
import { newestPosts, plain } from '../e2e/readable.ts';
import { documentName, picked } from './forms.ts';
import { phoneJourney } from './journey.ts';

const rest = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

phoneJourney('Write a post', async ({ system, backend, screen, until, see, gone, press, type, back }) => {
  const { contents, groups, members } = backend.state;
  const [ann, lan] = ['ann.whitfield', 'nguyen.thi.lan'].map(
    (name) => [...members.values()].find(({ username }) => username === name)!.id,
  );
  const shared = [...groups.values()].filter((group) => group.members.has(ann!) && group.members.has(lan!));
  const own = () => [...contents.values()].filter(({ text }) => text.startsWith('Dinner on the roof'));
  const leave = () => (system === 'android' ? back() : press('header.back'));

  const isReady = () => !screen.find('create_post.publish')?.props.accessibilityState?.disabled;

  const write = async () => {
    await press('tab_createContentButton');
    await press('Write Post');
    await press(shared.map(({ name }) => name).toSorted()[0]!);
    await press('selection_footer.next');
  };

  await write();
  await type('create_post.text', 'Dinner on the roof tonight, @lan');
  const [bar] = (await see('header')).children;
  if (!bar?.props.marginTop) throw new Error('The header lies under the clock.');
  await press('Nguyễn Thị Lan', await see('mention_bar'));
  await gone('mention_bar');

  backend.faults.once('POST /upload/storage', { status: 500 });
  await press('post_toolbar.add_photo');
  await press('Retry');
  await gone('Retry');
  await until(isReady, 'The pictures don’t arrive.');
  await leave();
  await see('Post Saved to Draft');

  const [draft] = own();
  if (draft?.images.length !== 3) throw new Error(`The draft has ${draft?.images.length} pictures.`);
  if (draft.mentions?.['nguyen.thi.lan'] !== lan) throw new Error('The draft mentions nobody.');

  await write();
  await type('create_post.text', 'Dinner on the roof is over.');
  await until(isReady, 'It can’t go out.'); // its draft comes first
  await press('create_post.publish');
  await see('post_detail');
  await see('Dinner on the roof is over.');
});

phoneJourney('Tap a line low in a long post', async ({ screen, until, see, press }) => {
  await press('tab_createContentButton');
  await press('Write Post');
  await press('Supper Club');
  await press('selection_footer.next');
  const page = await see('create_post.content');
  await press('create_post.text');
  screen.emit(
    screen.all().find(({ name }) => name === 'KeyboardControllerView')!,
    'topFocusedInputSelectionChanged',
    { selection: { start: { x: 0, y: 680, position: 900 }, end: { x: 2, y: 700, position: 900 } } },
  );
  // The page may move by less at first, while it is still being laid out.
  const hasScrolled = () =>
    screen.commands.some(
      ({ name, view, args }) => name === 'scrollTo' && view.tag === page.tag && Number(args[1]) >= 300,
    );
  // The keyboard takes the lower half.
  screen.emit(page, 'topLayout', { layout: { ...screen.boxOf(page), height: 400 } });
  await until(hasScrolled, 'The keyboard covers the line.');
});

phoneJourney('Attach pictures that have gone, and a document', async ({ backend, until, see, press }) => {
  await press('tab_createContentButton');
  await press('Write Post');
  await press('Supper Club');
  await press('selection_footer.next');
  picked.isGone = true;
  await press('post_toolbar.add_photo');
  await see('Retry');
  picked.isGone = false;
  for (const _ of [1, 2, 3]) await press(/^Remove Image/);
  await press('post_toolbar.add_file');
  const { name } = await until(
    () => [...backend.state.uploads.values()].find(({ kind, file }) => kind === 'files' && file),
    'No document has come.',
  );
  if (name !== documentName) throw new Error(`The document is called ${name}.`);
});

/** A post of Ann's own, on top of her feed. */
function ownPost({ state }: Pick<Backend, 'state'>) {
  const ann = [...state.members.values()].find(({ username }) => username === 'ann.whitfield')!;
  const [club] = state.groups.values();
  const [post] = newestPosts({ state } as Backend);
  return Object.assign(post!, plain, { actorId: ann.id, groupIds: [club!.id] });
}

phoneJourney('Change another post while one is in hand', async (phone) => {
  const { backend, until, see, gone, press, type } = phone;
  const bread = Object.assign(ownPost(backend), { text: 'Bread at seven' });
  await press('tab_createContentButton');
  await press('Write Post');
  await press('Supper Club');
  await press('selection_footer.next');
  await type('create_post.text', `Soup at six, see http://group.talvimo.test/posts/${bread.id}`);
  await press('GROUP.TALVIMO.TEST');
  await see('Bread at seven');
  await press('More');
  await press('Edit post');
  await see('Edit Post');
  await type('create_post.text', 'Bread at nine');
  await press('create_post.publish');
  await gone('create_post.publish');
  await press('header.back');
  await see('Create Post');
  const texts = () => [...backend.state.contents.values()].map(({ text }) => text);
  await type('create_post.text', 'Soup at eight');
  await until(() => texts().includes('Soup at eight'), 'The draft is saved no more.');
  await press('create_post.publish');
  await gone('create_post.publish');
  if (!texts().includes('Soup at eight') || bread.text !== 'Bread at nine') {
    throw new Error('The two were mixed up.');
  }
});

phoneJourney('Read the beginning of a long post without the keyboard', async ({ screen, press, type }) => {
  await press('tab_createContentButton');
  await press('Write Post');
  await press('Supper Club');
  await press('selection_footer.next');
  await type('create_post.text', Array.from({ length: 90 }, (_, line) => `Line ${line + 1}`).join('\n'));
  const end = 90 * 21;
  const view = [...screen.all()].find(({ name }) => name === 'KeyboardControllerView')!;
  const selection = { start: { x: 0, y: end - 21, position: 700 }, end: { x: 2, y: end, position: 700 } };
  screen.emit(view, 'topFocusedInputSelectionChanged', { selection });
  const page = () => screen.find('create_post.content')!;
  await rest(300);
  screen.scroll(page(), { x: 0, y: 0 });
  await rest(300);
  const before = screen.commands.length;
  // On its way out the keyboard gives room back bit by bit, which React Native tells as layouts.
  // The cursor goes only after it, with Android's back button as with an iPhone's finger that drags it down.
  const { x, y, width, height } = screen.boxOf(page());
  for (const more of [60, 150, 300])
    screen.emit(page(), 'topLayout', { layout: { x, y, width, height: height + more } });
  await rest(300);
  const moved = screen.commands
    .slice(before)
    .find(({ name, view: list }) => name === 'scrollTo' && list.tag === page().tag);
  if (moved) throw new Error(`The page jumps from its top to ${String(moved.args[1])}.`);
});
