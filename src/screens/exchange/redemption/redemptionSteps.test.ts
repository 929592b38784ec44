import { expect, test } from 'vitest';

import { prepareDataForSteps } from './redemptionSteps';
import { getNextSwapTime, shouldSwapToken } from './releaseTimes';

const voucher = [{ address: '0x1', balance: 1 }];

// Of each step: done, active, or locked; then what the third one offers.
test.each([
  [false, 'completed', voucher, 'active locked locked locked', ''],
  [true, undefined, [], 'done active locked locked', ''],
  [true, 'updating_wallet', [], 'done done active locked', ''],
  [true, 'updating_wallet', voucher, 'done done active locked', 'update'],
  [true, 'confirmed_wallet', voucher, 'done done done active', 'view'],
  [true, 'completed', voucher, 'done done done done+active', ''],
  [true, 'in_queued', voucher, 'done done active locked', ''],
])('steps of a member (verified: %s) in the state %s', (isVerified, state, vouchers, looks, offer) => {
  const steps = prepareDataForSteps(isVerified, state, vouchers);
  const look = ({ detail }: (typeof steps)[number]) =>
    [detail.isDone && 'done', detail.isActive && 'active'].filter(Boolean).join('+') || 'locked';
  expect(steps.map(look).join(' ')).toBe(looks);
  const { needWalletUpdate, viewDetailWallet } = steps[2]!.detail;
  expect(`${needWalletUpdate ? 'update' : ''}${viewDetailWallet ? 'view' : ''}`).toBe(offer);
});

test('a release is due after its period, and a minute later by what is told', () => {
  expect([149_999, 150_000].map((now) => shouldSwapToken('100', '50', now))).toEqual([false, true]);
  expect(getNextSwapTime('100', '50')).toEqual(new Date(210_000));
  expect(shouldSwapToken('0', '50')).toBe(true); // nothing was released yet
  expect(shouldSwapToken(undefined, '50')).toBe(false);
});
