/// <reference types="vite/client" />
import { fireEvent, render, screen } from '@testing-library/react';
import axe from 'axe-core';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { PortalHost } from '../baseComponents/layer/Portal';
import { changeTexts } from '../locales/i18n';
import { Surfaces } from '../navigation/overlays/Surfaces';
import { useModalStore } from '../store/modalStore';
import { useNetworkStore } from '../store/networkStore';
import { readStories, type StoryFile } from './readStories';
import type { Story } from './storyFormat';

/**
 * Gives a loader for each path and not the modules, so a story file is imported when its own test
 * runs.
 */
const stories = import.meta.glob<StoryFile>('../**/*.stories.tsx');
/**
 * These files match the pattern above as well, so they are checked twice: as first drawn, and
 * after each press of a button.
 */
const raising = import.meta.glob<StoryFile>('../**/{AlertModal,BottomSheet,Overlays}.stories.tsx');

/** These show controls alone that in the app stand among others, which name and hold them. */
const alone = [
  'base/Button/IconOnly',
  'base/Button.Raise/All_Overview',
  'base/CheckBox/NoLabel',
  'base/Radio/NoLabel',
  'base/Toggle/Default',
  'base/v4.5/Avatar/AvatarImage',
  'base/v4.5/Button/IconButton/',
  'base/v4.5/CheckBoxListItem/All_Overview',
  'base/v4.5/ProgressBar/',
  'base/v4.5/TabBarItem/All_Overview',
  'base/v4.5/TextInput/SingleLine',
  'base/v4.5/TextInput/WithChip',
  'base/v4.5/ToggleSwitch/All_Overview',
];

/**
 * The provider holds its children back until it knows the insets. The test environment does no
 * layout to measure them, so they are given.
 */
const initialMetrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};
const draw = (Drawn: Story) =>
  render(
    <SafeAreaProvider initialMetrics={initialMetrics}>
      <Drawn {...Drawn.args} />
      <Surfaces />
      <PortalHost />
    </SafeAreaProvider>,
  );

/**
 * Sends a single file through the same `readStories` as the gallery, so the ids have the form that
 * `alone` is matched against.
 */
const read = async (path: string, load: () => Promise<StoryFile>) =>
  readStories([{ directory: '', files: { [path]: await load() } }]).flatMap((group) => group.stories);

/** What needs a layout, such as contrasts, only a real browser can judge. */
async function findFaults(place: string) {
  // Runs on the whole body and not on the rendered container, so that content placed elsewhere in
  // the page is checked too.
  const { violations } = await axe.run(document.body, {
    runOnly: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa'],
    rules: { 'color-contrast': { enabled: false }, 'scrollable-region-focusable': { enabled: false } },
    resultTypes: ['violations'],
  });
  // One line per element: a rule broken by two elements gives two faults, and a page without
  // violations gives an empty list.
  return violations.flatMap(({ id, nodes }) => nodes.map(({ html }) => `${place}: ${id} in ${html}`));
}

beforeAll(() => changeTexts('en'));
/**
 * The stores live outside the React tree, so unmounting a story leaves its changes in them.
 */
const reset = () => [useModalStore, useNetworkStore].forEach((store) => store.getState().reset());
beforeEach(() => {
  reset();
  // Nearly all of the time would go into looking up what the style sheet says of each element.
  vi.spyOn(window, 'getComputedStyle').mockImplementation((element) => (element as HTMLElement).style);
});

// A control for the check itself: if axe ran without finding anything, the tests below would pass
// for the wrong reason.
test('the check finds a button without a name', async () => {
  draw(() => <button type="button" />);
  expect(await findFaults('here')).toEqual(['here: button-name in <button type="button"></button>']);
});

test.each(Object.entries(stories))('%s', async (path, load) => {
  // Collected over all stories of the file before comparing, so one failure lists every fault and
  // not just the first.
  const faults: string[] = [];
  for (const { id, Story: Drawn } of await read(path, load)) {
    const { unmount } = draw(Drawn);
    // Stories in `alone` skip the check but are still drawn, so one that throws fails its test all
    // the same.
    if (!alone.some((start) => id.startsWith(start))) faults.push(...(await findFaults(id)));
    unmount();
  }
  expect(faults).toEqual([]);
});

test.each(Object.entries(raising))('%s, raised', async (path, load) => {
  const faults: string[] = [];
  for (const { Story: Drawn } of await read(path, load)) {
    // `count` starts at 1 just to let the first round begin, and is then set to the real number of
    // buttons. With three buttons the rounds are 0, 1 and 2. Each round draws the story afresh,
    // because the press before may have changed it.
    for (let place = 0, count = 1; place < count; place++) {
      const { unmount } = draw(Drawn);
      // Throws when there is no button at all, so a story without one fails here.
      const buttons = screen.getAllByRole('button');
      count = buttons.length;
      const button = buttons[place]!;
      fireEvent.click(button);
      faults.push(...(await findFaults(button.textContent)));
      unmount();
      // Clears what the press left in the stores, or the next round would start with it still
      // there.
      reset();
    }
  }
  expect(faults).toEqual([]);
});
