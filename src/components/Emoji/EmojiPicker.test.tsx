import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { createRef } from 'react';
import { expect, test } from 'vitest';

import { timeOut } from '../../utils/timeOut';
import { EmojiPicker, type EmojiPickerHandle } from './EmojiPicker';
import { useEmojiPickerStore } from './emojiPickerStore';

test('the section that was pressed stays the current one until the list moves on', async () => {
  const picker = createRef<EmojiPickerHandle>();
  render(<EmojiPicker emojiPickerRef={picker} onEmojiPress={() => {}} />);
  const state = () => useEmojiPickerStore.getState();
  await waitFor(() => expect(state().data.length).toBeGreaterThan(3));
  const list = screen.getByTestId('emoji_picker');
  const scrollTo = (y: number) => fireEvent.scroll(list, { target: { scrollTop: y } });
  const [, , third = 0] = state().emojiSectionIndexByOffset;
  act(() => picker.current!.scrollToSectionIndex(2));
  // Browsers tell of a place more than once.
  for (let event = 0; event < 2; event++) {
    scrollTo(third);
    await timeOut(150);
  }
  expect(state().currentSectionIndex).toBe(2);
  scrollTo(third - 10);
  await waitFor(() => expect(state().currentSectionIndex).toBe(1));
});
