import { expect, test } from 'vitest';

import type { FieldHandle } from '../../baseComponents/v4.5/InputForm/TextInputV45';
import { moveCursor } from './moveCursor';

test('the cursor stays where it has gone by the next frame', async () => {
  const [field, next] = [document.createElement('input'), document.createElement('input')];
  document.body.append(field, next);
  moveCursor(field as unknown as FieldHandle, 'Hello', 0);
  expect(document.activeElement).toBe(field);
  next.focus();
  await new Promise(requestAnimationFrame);
  expect(document.activeElement).toBe(next);
});
