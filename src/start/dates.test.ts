import dayjs from 'dayjs';
import { expect, test } from 'vitest';

import { changeTexts } from '../locales/i18n';
import { setUpDates } from './dates';

test('relative times are worded in the language of the texts', async () => {
  await changeTexts('en');
  setUpDates();
  const ago = (seconds: number, isShort = false) => dayjs().subtract(seconds, 'second').fromNow(isShort);
  expect([ago(300), ago(5), ago(5, true), ago(90_000)]).toEqual(['5m', 'a few seconds', 'now', '1d']);
  await changeTexts('vi');
  expect([ago(300), ago(5), ago(5, true)]).toEqual(['5m', 'vài giây trước', 'now']);
  await changeTexts('ja'); // has no texts of its own
  expect(dayjs.locale()).toBe('en');
  await changeTexts('en');
});
