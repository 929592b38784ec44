import { act, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { beforeAll, expect, test, vi } from 'vitest';

import { changeTexts } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { useModalStore } from '../../../store/modalStore';
import { useWalletStore } from '../../../store/wallet/walletStore';
import type { WalletInfo } from '../../../wallet-core/records';
import { ResultActivateWallet } from './ResultActivateWallet';

beforeAll(() => changeTexts('en'));

const initialMetrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};
const { actions } = useWalletStore.getState();
const found = (status: WalletInfo['status'], isLoggedInNewDevice: boolean) => ({
  walletData: { status } as WalletInfo,
  isLoggedInNewDevice,
});

test.each([
  ['the wallet stands, and its key is elsewhere', found('activated', true), 'login-with-recovery-key'],
  ['the wallet stands', found('activated', false), 'wallet-portfolio'],
  ['there is none', found('not_activated', true), 'activate-wallet'],
  ['nobody knows', undefined, undefined],
])('after an activation without an answer, another try finds that %s', async (_, answer, route) => {
  const replace = vi.spyOn(rootNavigation, 'replace').mockReturnValue();
  const ask = vi.spyOn(actions, 'getWalletDetail').mockResolvedValue(answer);
  render(
    <SafeAreaProvider initialMetrics={initialMetrics}>
      <ResultActivateWallet />
    </SafeAreaProvider>,
  );
  await act(async () => screen.getByRole('button', { name: 'Try again' }).click());
  expect(ask).toHaveBeenCalledOnce();
  expect(replace.mock.calls).toEqual(route ? [[route]] : []);
  expect(Boolean(useModalStore.getState().toast)).toBe(!route);
  vi.restoreAllMocks();
});
