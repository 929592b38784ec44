import { fireEvent, render, screen } from '@testing-library/react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { afterAll, beforeAll, expect, test } from 'vitest';

import { startBackend } from '../../../../test/backend';
import { signInAs } from '../../../../test/member';
import { RedeemTokenWelcome } from './RedeemTokenWelcome';

let backend: Awaited<ReturnType<typeof startBackend>>;
beforeAll(async () => {
  backend = await startBackend();
  await signInAs('grace@example.com');
});
afterAll(() => backend.stop());

test('a member who has registered isn’t told to do so when the service can’t be reached', async () => {
  backend.faults.set('GET /v1/wallet/redemptions/users', { status: 503 });
  render(
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <RedeemTokenWelcome />
    </SafeAreaProvider>,
  );
  const retry = await screen.findByText('Try again');
  expect(screen.queryByText('Check your email for instructions.')).toBeNull();
  backend.faults.clear();
  fireEvent.click(retry);
  await screen.findByText('Connect with MetaMask');
});
