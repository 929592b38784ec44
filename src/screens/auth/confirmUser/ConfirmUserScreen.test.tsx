import { act, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';

import { changeTexts } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { useVerifyEmailController } from '../verifyEmailController';
import { ConfirmUserScreen } from './ConfirmUserScreen';

beforeAll(() => changeTexts('en'));

const { actions } = useVerifyEmailController.getState();
const original = actions.confirmSignUp;
afterEach(() => {
  actions.confirmSignUp = original;
});

test.each([
  ['login', false, 'sign-in'],
  ['reset-password', false, 'forgot-password'],
  [undefined, false, 'sign-in'],
  [undefined, true, 'sign-in'],
])('redirected to %s, expired: %s, it goes on to %s', (redirectTo, isExpired, route) => {
  vi.useFakeTimers();
  const replace = vi.spyOn(rootNavigation, 'replace').mockReturnValue();
  actions.confirmSignUp = async () => {
    actions.setLinkIsExpired(isExpired);
    actions.setLoadingConfirmSignUp(false);
  };
  render(
    <SafeAreaProvider
      initialMetrics={{
        frame: { x: 0, y: 0, width: 390, height: 844 },
        insets: { top: 0, right: 0, bottom: 0, left: 0 },
      }}
    >
      <ConfirmUserScreen
        route={{ params: { params: { confirmationCode: 'C', username: 'u', redirectTo } } }}
      />
    </SafeAreaProvider>,
  );
  act(() => void vi.advanceTimersByTime(5000));
  expect(replace).toHaveBeenCalledTimes(isExpired ? 0 : 1);
  if (isExpired) act(() => screen.getByRole('button', { name: 'Close' }).click()); // it stays until then
  expect(replace).toHaveBeenCalledExactlyOnceWith(route);
});
