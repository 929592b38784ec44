import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { PolicyOption, PolicySwitch } from './PolicyOptions';

const row = { label: 'Approval', isBusy: false, lock: 'Not now', onPress: () => {}, testID: 'row' };
// A button around a control hides from iPhones' screen reader what is set.
test.each([
  ['a switch', 'switch', true, <PolicySwitch key="" {...row} isOn />],
  ['an answer', 'radio', false, <PolicyOption key="" {...row} isChosen={false} />],
] as const)('%s that is locked still says whether it is on', (_, role, checked, control) => {
  render(control);
  expect(screen.getAllByRole(role, { name: 'Approval', checked })).toHaveLength(1);
  expect(screen.queryByRole('button')).toBeNull();
});
