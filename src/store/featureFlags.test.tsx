import { act, renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';

import { flagSwitches } from '../../test/standIns';
import { FeatureFlag } from '../config/featureFlags';
import { addFlagAttributes, featureFlagClient, useFeatureIsOn } from './featureFlags';
import { resetAllStores } from './ofMember';

const flags = flagSwitches();

test('a feature is off until the flags are there, and follows the service from then on', async () => {
  const { result } = renderHook(() => useFeatureIsOn(FeatureFlag.QAV_WALLET));
  expect(result.current).toBe(false);
  await act(() => featureFlagClient!.load());
  expect(result.current).toBe(true);
  act(() => flags.set(FeatureFlag.QAV_WALLET, false));
  expect(result.current).toBe(false);
  act(flags.clear);
});

test('the next member is judged by nothing that the last one was', () => {
  addFlagAttributes({ email: 'ann@example.com', is_verified: true });
  addFlagAttributes({ com_id: '1' });
  expect(featureFlagClient!.getAttributes()).toMatchObject({
    email: 'ann@example.com',
    com_id: '1',
    platform: 'IOS',
  });
  resetAllStores();
  expect(Object.keys(featureFlagClient!.getAttributes())).toEqual(['platform', 'app_version']);
});
