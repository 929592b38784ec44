import dayjs from 'dayjs';
import { expect, test, vi } from 'vitest';

import { changeTexts } from '../locales/i18n';
import { setUpLanguage } from './language';

test('relative times are worded in the language of the texts, and the page says which one it is', async () => {
  const documentElement = { lang: '' };
  vi.stubGlobal('document', { documentElement });
  await changeTexts('en');
  setUpLanguage();
  const ago = (seconds: number, isShort = false) => dayjs().subtract(seconds, 'second').fromNow(isShort);
  expect([ago(300), ago(5), ago(5, true), ago(90_000)]).toEqual(['5m', 'a few seconds', 'now', '1d']);
  await changeTexts('vi');
  expect([ago(300), ago(5), ago(5, true)]).toEqual(['5m', 'vài giây trước', 'now']);
  expect(documentElement.lang).toBe('vi');
  await changeTexts('ja'); // has no texts of its own
  expect([dayjs.locale(), documentElement.lang]).toEqual(['en', 'en']);
  await changeTexts('en');
});
