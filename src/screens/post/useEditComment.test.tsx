import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { editComment } from './editComment';
import { useEditComment } from './useEditComment';

vi.mock('./editComment', () => ({ editComment: vi.fn<() => Promise<boolean>>() }));
vi.mock('../../components/alerts/useLeaveQuestion', () => ({ useLeaveQuestion: () => () => undefined }));

test('a picture keeps the name that its author knows it by when the text beside it changes', async () => {
  const size = { width: 4, height: 3 };
  const picture = {
    id: '1',
    url: 'https://a.example/1.png',
    name: '1.png',
    originName: 'bread.png',
    ...size,
  };
  const { result } = renderHook(() =>
    useEditComment({ id: 'c', content: 'old', media: { images: [picture] } }),
  );
  act(() => result.current.handleContentChange('new'));
  await act(() => result.current.handleSave());
  expect(vi.mocked(editComment).mock.lastCall![0].data.media).toEqual({
    images: [{ id: '1', name: picture.url, origin_name: 'bread.png', ...size }],
  });
});
