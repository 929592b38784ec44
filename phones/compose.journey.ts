import { phoneJourney } from './journey.ts';

phoneJourney('Write a post', async ({ system, backend, see, gone, press, type, back }) => {
  const { contents, groups, members } = backend.state;
  const [ann, lan] = ['ann.whitfield', 'nguyen.thi.lan'].map(
    (name) => [...members.values()].find(({ username }) => username === name)!.id,
  );
  const shared = [...groups.values()].filter((group) => group.members.has(ann!) && group.members.has(lan!));
  const own = () => [...contents.values()].filter(({ text }) => text.startsWith('Dinner on the roof'));
  const leave = () => (system === 'android' ? back() : press('header.back'));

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
  await leave();
  await see('Post Saved to Draft');

  const [draft] = own();
  if (draft?.images.length !== 3) throw new Error(`The draft has ${draft?.images.length} pictures.`);
  if (draft.mentions?.['nguyen.thi.lan'] !== lan) throw new Error('The draft mentions nobody.');

  await write();
  await type('create_post.text', 'Dinner on the roof is over.');
  await press('create_post.publish');
  await see('post_detail');
  await see('Dinner on the roof is over.');
});
