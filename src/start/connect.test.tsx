import { expect, test, vi } from 'vitest';

import { push } from '../platform/push';
import { sessionPorts } from '../store/session/ports';
import { definePorts } from '../utils/ports';
import { connect } from './connect';

// Android without Google's services refuses always, any other phone now and then.
test('a phone without a push service lets members switch profiles and sign out', async () => {
  connect();
  for (const way of ['getToken', 'deleteToken'] as const) {
    vi.spyOn(push, way).mockRejectedValue(new Error('MISSING_INSTANCEID_SERVICE'));
  }
  await expect(sessionPorts.getPushToken()).resolves.toBeUndefined();
  await expect(sessionPorts.deletePushToken()).resolves.toBeUndefined();
});

test('every port is filled', () => {
  connect();
  definePorts('odd', { forgotten: () => {} });
  expect(connect).toThrow('Nobody fills odd.forgotten');
});
