import { phoneJourney } from './journey.ts';
import type { View } from './screen.ts';

phoneJourney(
  'Gather contents in a series',
  async ({ system, backend, screen, until, see, gone, press, hold, drag, type, back }) => {
    const { contents } = backend.state;
    const series = () => [...contents.values()].find(({ title }) => title === 'One pot, many evenings');
    const leave = (within?: View) => (system === 'android' ? back() : press('header.back', within));

    await press('tab_createContentButton');
    await press('Write Series');
    await press('Supper Club');
    await press('selection_footer.next');
    await type('create_series.title', 'One pot, many evenings');
    await press('Upload Image');
    await gone('Upload Image');
    await press('create_series.save');
    await see('This series has no content yet.');

    await press('series_detail.add');
    for (const count of [1, 2]) {
      await press(/^Add content: /);
      while (series()?.itemIds.length !== count) await new Promise((resolve) => setTimeout(resolve, 20));
    }
    await leave(await see('add_contents.sheet'));
    await see('2 Contents');

    await press('series_detail.reorder');
    const [first, second] = series()!.itemIds;
    const row = await see(/, 2 \/ 2$/);
    screen.emit(row, 'topAccessibilityAction', { actionName: 'up' });
    await see('Reorder successful');
    if (series()?.itemIds.join() !== [second, first].join()) throw new Error('The order is the old one.');
    await drag(/, 1 \/ 2$/, 80);
    await until(() => series()?.itemIds[0] === first, 'The row was not dragged.');
    await hold(/^Remove /); // longer than what takes a row along
    await press('Remove');
    await gone(/, 2 \/ 2$/);
    // A screen reader takes each row as one thing.
    screen.emit(await see(/, 1 \/ 1$/), 'topAccessibilityAction', { actionName: 'remove' });
    await press('Remove');
    await gone(/, 1 \/ 1$/);
    await leave();
    await see('This series has no content yet.');
  },
);
