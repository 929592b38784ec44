import { act, fireEvent, render, screen } from '@testing-library/react';
import { useImperativeHandle } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { expect, test, vi } from 'vitest';

import { deviceEvents } from '../../platform/deviceEvents';
import type { VideoSurfaceProps } from '../../platform/videoSurface';
import { STOP_ALL_VIDEO } from './feedVideos';
import { PostVideoPlayer } from './PostVideoPlayer';

const player = vi.hoisted(() => ({
  load: vi.fn<() => Promise<void>>(),
  play: vi.fn<() => void>(),
  pause: () => {},
}));
vi.mock('../../platform/videoSurface', () => ({
  VideoSurface({ ref }: VideoSurfaceProps) {
    useImperativeHandle(ref, () => ({ ...player, seek: () => {}, isPlaying: () => false }));
    return null;
  },
}));
vi.mock('@react-navigation/native', async (original) => ({
  ...(await original<object>()),
  useIsFocused: () => true,
}));

const frame = { x: 0, y: 0, width: 390, height: 844 };
const insets = { top: 0, right: 0, bottom: 0, left: 0 };

test.each([
  ['stays still when it was left while it loaded', true, 0],
  ['plays once it has loaded', false, 1],
])('a video %s', async (_, isLeft, played) => {
  player.play.mockClear();
  let arrive = () => {};
  player.load.mockReturnValue(new Promise<void>((resolve) => (arrive = resolve)));
  render(
    <SafeAreaProvider initialMetrics={{ frame, insets }}>
      <PostVideoPlayer data={{ id: 'a', url: 'https://a.test/film.mp4' } as never} />
    </SafeAreaProvider>,
  );
  fireEvent.click(screen.getByRole('button'));
  act(() => {
    if (isLeft) deviceEvents.emit(STOP_ALL_VIDEO);
  });
  await act(async () => arrive());
  expect(player.play).toHaveBeenCalledTimes(played);
});
