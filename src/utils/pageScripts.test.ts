/*
 * Runs the built script in a separate context with a fake document and compares the value its
 * event carries with the original.
 */
import { runInNewContext } from 'node:vm';

import { expect, test } from 'vitest';

import { getInjectableJSMessage } from './pageScripts';

test('a page is handed a value as it is, whatever texts it holds', () => {
  const value = { text: '</script><!--\u2028\u2029"\'`' };
  const script = getInjectableJSMessage(value);
  // JSON.stringify leaves these three characters as they are, so their absence shows that the
  // escaping ran.
  expect(script).not.toMatch(/[<\u2028\u2029]/);
  const heard: unknown[] = [];
  const document = { dispatchEvent: ({ data }: MessageEvent) => heard.push(data) };
  runInNewContext(script, { document, MessageEvent });
  expect(heard).toEqual([value]);
});
