import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { expect, test, vi } from 'vitest';

import { useVideoPlayerStore } from '../../store/videoPlayerStore';
import { VideoPlayerWebView } from './VideoPlayerWebView';

vi.mock('../../components/Video/VideoPlayer', () => ({
  VideoPlayer: ({ src, shouldPlay }: { src: string; shouldPlay: boolean }) =>
    `${shouldPlay ? 'plays' : 'shows'} ${src}`,
}));

test('the full-screen player closes, and then plays the next video', async () => {
  const { show } = useVideoPlayerStore.getState().actions;
  const initialMetrics = {
    frame: { x: 0, y: 0, width: 390, height: 844 },
    insets: { top: 0, right: 0, bottom: 0, left: 0 },
  };
  render(
    <SafeAreaProvider initialMetrics={initialMetrics}>
      <NavigationContainer>
        <VideoPlayerWebView />
      </NavigationContainer>
    </SafeAreaProvider>,
  );
  act(() => show({ src: 'one.mp4' }));
  await screen.findByText('plays one.mp4');
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  await vi.waitFor(() => expect(screen.queryByRole('button')).toBeNull());
  act(() => show({ src: 'two.mp4' }));
  await screen.findByText('plays two.mp4');
});
