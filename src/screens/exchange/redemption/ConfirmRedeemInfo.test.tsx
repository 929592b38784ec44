import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator as createStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { beforeAll, expect, test, vi } from 'vitest';

import { changeTexts } from '../../../locales/i18n';
import { useRedeemTokenStore } from '../../../store/wallet/redeemTokenStore';
import { useWalletStore } from '../../../store/wallet/walletStore';
import { ConfirmRedeemInfo } from './ConfirmRedeemInfo';

beforeAll(() => changeTexts('en'));

const Stack = createStackNavigator();

test('the tokens go to the address that was on show when it was confirmed', async () => {
  const [own, ofWallet] = [`0x${'12'.repeat(20)}`, `0x${'34'.repeat(20)}`];
  useWalletStore.setState(({ wallet }) => void (wallet.data.smartAccountAddress = ofWallet));
  useRedeemTokenStore.setState(
    (state) => void (state.checkAddressState = { loading: false, arbAddress: own, canUse: true }),
  );
  const login = vi.spyOn(useWalletStore.getState().actions, 'loginWallet').mockResolvedValue();
  const { actions } = useRedeemTokenStore.getState();
  const confirm = vi.spyOn(actions, 'confirmRedemptionRate').mockResolvedValue();
  const insets = { top: 0, bottom: 0, left: 0, right: 0 };
  render(
    <SafeAreaProvider initialMetrics={{ insets, frame: { x: 0, y: 0, width: 390, height: 844 } }}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="confirm-redeem-info" component={ConfirmRedeemInfo} />
        </Stack.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>,
  );
  fireEvent.change(await screen.findByTestId('form_confirm_transaction.password'), {
    target: { value: 'Wallet-1' },
  });
  fireEvent.click(screen.getByRole('button', { name: 'Confirm redemption' }));
  act(actions.resetCheckAddressState); // the member has gone back meanwhile
  act(() => login.mock.lastCall![0].onSuccess?.());
  expect(confirm.mock.lastCall![0].publicAddress).toBe(own);
});
