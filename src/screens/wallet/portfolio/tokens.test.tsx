import { NavigationContainer } from '@react-navigation/native';
import { render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';

import { startBackend } from '../../../../test/backend';
import { signInAs } from '../../../../test/member';
import { FeatureFlag } from '../../../config/featureFlags';
import { useWalletStore } from '../../../store/wallet/walletStore';
import { WalletPortfolio } from './WalletPortfolio';

vi.mock('../../../store/featureFlags', () => ({
  useFeatureIsOn: (flag: string) => flag === FeatureFlag.QAV_WALLET,
}));

let backend: Awaited<ReturnType<typeof startBackend>>;
beforeAll(async () => {
  backend = await startBackend();
  await signInAs('grace@example.com');
});
afterAll(() => backend.stop());

const insets = { top: 0, right: 0, bottom: 0, left: 0 };
const initialMetrics = { insets, frame: { x: 0, y: 0, width: 390, height: 844 } };
const open = () =>
  render(
    <SafeAreaProvider initialMetrics={initialMetrics}>
      <NavigationContainer>
        <WalletPortfolio />
      </NavigationContainer>
    </SafeAreaProvider>,
  );

test('tokens are shown as they are at this visit, not as they were at the one before', async () => {
  const { actions } = useWalletStore.getState();
  await actions.getWalletDetail();
  const load = vi.spyOn(actions, 'getWalletDetail');
  open().unmount();
  await load.mock.results[0]!.value; // comes when nobody looks any more
  backend.faults.once('GET /v1/wallet', { delay: 200 });
  open();
  expect(screen.queryByTestId('portfolio.token.TVM')).toBeNull();
  expect(await screen.findByTestId('portfolio.token.TVM')).toBeTruthy();
});
