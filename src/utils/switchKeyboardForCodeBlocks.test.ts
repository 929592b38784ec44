/*
 * Checks which keyboard is chosen for cursors inside and outside of code blocks, on both systems.
 * The "|" in each text marks the cursor.
 */
import { Platform } from 'react-native';
import { expect, test, vi } from 'vitest';

import { switchKeyboardForCodeBlocks } from './switchKeyboardForCodeBlocks';

test.each([
  ['ios', 'a\n```\nlet b|\n```\nc', 'email-address'],
  ['ios', 'a\n```\nlet b\n```\nc|', 'default'],
  ['ios', 'a|\n```\nlet b\n```', 'default'],
  ['ios', 'a\n```\nstill open|', 'email-address'],
  ['ios', '```js\nlet b|', 'default'],
  ['android', '```\nlet b|', 'default'],
] as const)('on %s %j is typed with the %s keyboard', (system, typed, expected) => {
  vi.spyOn(Platform, 'OS', 'get').mockReturnValue(system);
  // Only the one bar is taken out, so its index is also the cursor's place in the remaining text.
  expect(switchKeyboardForCodeBlocks(typed.replace('|', ''), typed.indexOf('|'))).toBe(expected);
});
