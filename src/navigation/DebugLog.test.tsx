import { act, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { expect, test } from 'vitest';

import '../components/DebugLog/LoggerView'; // its code is there when it is asked for
import { useAppStore } from '../store/appStore';
import { DebugLog } from './DebugLog';

test('the debug log stands above the screens while it is turned on', async () => {
  const { setDebuggerVisible } = useAppStore.getState().actions;
  render(
    <SafeAreaProvider
      initialMetrics={{
        frame: { x: 0, y: 0, width: 390, height: 844 },
        insets: { top: 0, right: 0, bottom: 0, left: 0 },
      }}
    >
      <DebugLog />
    </SafeAreaProvider>,
  );
  const button = () => screen.queryByRole('button', { name: 'Debug log' });
  expect(button()).toBeNull();
  act(() => setDebuggerVisible(true));
  await screen.findByRole('button', { name: 'Debug log' });
  act(() => setDebuggerVisible(false));
  expect(button()).toBeNull();
});
