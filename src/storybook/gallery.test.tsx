/*
 * Drives the whole gallery in a rendered page, from reading story files to choosing, searching and
 * logging. The tests share one set of stories, made of a working control, the same control without
 * a handler, and a story that throws. Each test but the first mounts the gallery with a remembered
 * story and then acts as a user would.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { expect, test, vi } from 'vitest';

import { Gallery } from './Gallery';
import { readStories, type StoryFile } from './readStories';
import { type Story, withArgs } from './storyFormat';

/**
 * Shared by the whole module and never reset, so only one test may press the live control.
 */
const pressed = vi.fn<() => void>();
/**
 * Disabled without a handler, which reveals whether the gallery has slipped one in.
 */
const Control = ({ onPress, label }: { onPress?: () => void; label: string }) => (
  <button type="button" disabled={!onPress} onClick={onPress}>
    {label}
  </button>
);
const Live: Story<{ onPress?: () => void; label: string }> = (args) => <Control {...args} />;
const fails: Story = () => {
  throw new Error('No drawing today');
};
const file = (title: string, stories: object) => ({ default: { title }, ...stories }) as unknown as StoryFile;

/**
 * Listed out of order on purpose: the first test relies on the sorting, and the third on dead
 * coming right after Live.
 */
const stories = readStories([
  {
    directory: './src',
    files: {
      './b.stories.tsx': file('base/Broken', { Fails: fails }),
      './Z.stories.tsx': file('base/v4.5/Control', {
        dead: withArgs(Live, { label: 'Dead' }),
        Live: withArgs(Live, { label: 'Live', onPress: pressed }),
      }),
    },
  },
]);

/**
 * Without metrics at the start, the provider holds its children back until it has measured the
 * screen.
 */
const initialMetrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};
/**
 * The storage answers any key with the same remembered id, and is returned so that a test can look
 * at what was written.
 */
function open(remembered?: string) {
  const storage = { getItem: () => remembered, setItem: vi.fn<(key: string, value: string) => void>() };
  render(
    <SafeAreaProvider initialMetrics={initialMetrics}>
      <Gallery stories={stories} storage={storage} />
    </SafeAreaProvider>,
  );
  return storage;
}

// Capitals have the lower codes: Z (90) comes before b (98), and L (76) before d (100).
test('files and stories come in the order of their characters, capitals first', () => {
  expect(stories.flatMap((group) => group.stories.map(({ id }) => id))).toEqual([
    'base/v4.5/Control/Live',
    'base/v4.5/Control/dead',
    'base/Broken/Fails',
  ]);
});

test('a remembered story that throws says so, and another one can be chosen', () => {
  // React reports a caught drawing error on the console too, which would clutter the test's
  // output.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const storage = open('base/Broken/Fails');
  expect(screen.getByRole('alert').textContent).toContain('No drawing today');
  fireEvent.click(screen.getByTestId('gallery.choose'));
  // The words are sought one by one and without regard to case, so the slash between Control and
  // Live doesn't matter.
  fireEvent.change(screen.getByPlaceholderText('Search'), { target: { value: 'control live' } });
  fireEvent.click(screen.getByTestId('gallery.base/v4.5/Control/Live'));
  expect(screen.queryByRole('alert')).toBeNull();
  expect(storage.setItem).toHaveBeenCalledWith(expect.anything(), 'base/v4.5/Control/Live');
});

test('the log hears the handlers that a story passes, and wakes no others', () => {
  open('base/v4.5/Control/Live');
  // The selector keeps to the button within the story, since its name may also stand elsewhere in
  // the gallery.
  fireEvent.click(screen.getByText('Live', { selector: '[data-testid=story] button' }));
  expect(pressed).toHaveBeenCalledOnce();
  fireEvent.click(screen.getByText('Actions (1)'));
  expect(screen.getByText('onPress')).toBeTruthy();
  fireEvent.click(screen.getByTestId('gallery.next'));
  expect(screen.getByText<HTMLButtonElement>('Dead').disabled).toBe(true);
});

test('a story that is gone opens the tree', () => {
  open('base/Gone/Story');
  expect(screen.getByTestId('gallery.base/Broken')).toBeTruthy();
  expect(screen.queryByTestId('story')).toBeNull();
});
