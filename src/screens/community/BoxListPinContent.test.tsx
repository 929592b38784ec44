import { act, render, screen } from '@testing-library/react';
import { beforeAll, expect, test } from 'vitest';

import { changeTexts } from '../../locales/i18n';
import { usePinContent } from '../../store/content/pinContentStore';
import { usePostsStore } from '../../store/content/postsStore';
import { BoxListPinContent } from './BoxListPinContent';

beforeAll(() => changeTexts('en'));

test('a pinned content that is gone leaves no gap, and the last one takes the heading along', () => {
  const { addToPosts, deletePostLocal } = usePostsStore.getState().actions;
  addToPosts({ data: ['one', 'other'].map((id) => ({ id, type: 'POST', content: id })) });
  usePinContent.setState((state) => {
    state.groupPinContent.g = { isLoading: false, data: ['one', 'other'] };
  });
  render(<BoxListPinContent id="g" />);
  const row = () => screen.getByTestId('pin_content_item').parentElement!.parentElement!;
  act(() => deletePostLocal('one'));
  expect(row().children).toHaveLength(1);
  act(() => deletePostLocal('other'));
  expect(screen.queryByTestId('pinned_contents')).toBeNull();
});
