import { beforeAll, expect, test } from 'vitest';

import { changeTexts } from '../../locales/i18n';
import { validateFullName, validateUserName } from './names';

beforeAll(() => changeTexts('en'));

test.each([
  ['', 'Username is required!'],
  ['1x', 'Username must be between 3 to 32 characters'],
  ['a'.repeat(33), 'Username must be between 3 to 32 characters'],
  ['.ann', 'Username must start with a letter'],
  ['ann b', 'Username can not contain special characters, including whitespaces'],
  ['John.Doe', undefined],
])('username "%s": %s', (name, message) => expect(validateUserName(name)).toBe(message));

test.each([
  ['', 'Name is required!'],
  ['Bo', 'Name must be between 3 to 64 characters'],
  ['Anna2', 'Name can not contain numbers'],
  ['Anna_B', 'Name can not contain special characters'],
  ['Nguyễn Văn A', undefined],
  ['O’Neil-Smith', undefined],
])('full name "%s": %s', (name, message) => expect(validateFullName(name)).toBe(message));
