import { act, render, screen } from '@testing-library/react';
import { afterEach, expect, test } from 'vitest';

import { buildSettings } from '../../config/env';
import { useAppStore } from '../../store/appStore';
import { useCommonController } from '../../store/session/commonController';
import { DebugSwitch } from './DebugSwitch';

const before = { ...buildSettings };
afterEach(() => {
  Object.assign(buildSettings, { SUPER_USERS: undefined }, before);
  useCommonController.getState().reset();
});

test.each([
  ['pre', 'ann@example.com', true],
  ['pro', 'ann@example.com', false],
  ['pro', 'staff@example.com', true],
  ['pro', undefined, false],
])('in %s, %s has the debug log: %s', (environment, email, isOffered) => {
  Object.assign(buildSettings, { APP_ENV: environment, SUPER_USERS: 'boss@example.com, staff@example.com' });
  useCommonController.getState().actions.setMyProfile({ email });
  render(<DebugSwitch />);
  const row = screen.queryByText('Toggle Debug');
  expect(row !== null).toBe(isOffered);
  const isShown = () => useAppStore.getState().debuggerVisible;
  if (!row) return;
  act(() => row.click());
  expect(isShown()).toBe(true);
  act(() => row.click());
  expect(isShown()).toBe(false);
});
