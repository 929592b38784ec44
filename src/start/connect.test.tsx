import { expect, test } from 'vitest';

import { definePorts } from '../utils/ports';
import { connect } from './connect';

test('every port is filled, but for those whose feature is still to come', () => {
  connect();
  definePorts('odd', { forgotten: () => {} });
  expect(connect).toThrow('Nobody fills odd.forgotten');
});
