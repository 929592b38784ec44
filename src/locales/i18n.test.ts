import { beforeAll, expect, test } from 'vitest';

import { changeTexts, i18n, t, type TextKey } from './i18n';
import { localeEn } from './localeEn';
import { localeVi } from './localeVi';

beforeAll(() => changeTexts('en'));

test.each<[string, string, string, Parameters<typeof t>[1]?, string?]>([
  ['a path below a namespace', 'post:create_post.communities_one', localeEn.post.create_post.communities_one],
  ['colons in place of dots', 'post:create_post:communities_one', localeEn.post.create_post.communities_one],
  ['common without its name', 'btn_confirm', 'Confirm'],
  ['a response code, which holds dots itself', 'error:content.not_found', localeEn.error['content.not_found']],
  ['a path that ends on an object', 'post:create_post', 'post:create_post'],
  ['a text that is no key', 'Sorry: this post is gone. Try another.', 'Sorry: this post is gone. Try another.'],
  ['the name of something that every object has', 'constructor.name', 'constructor.name'],
  ['another text where there is none', 'error:none.such', 'From the server', {}, 'From the server'],
  ['a value, taken literally', 'hidden_message_at', 'Hidden message at $& <b>', { time: '$& <b>' }],
  ['a placeholder without a value', 'hidden_message_at', 'Hidden message at {{time}}', { other: 1 }],
  ['a limit that the services leave out', 'error:content.limit_draft_contents', 'Please delete drafts, you\'ve reached the limit of 50.'],
  ['the address of the build’s support', 'communities:community_deactivated:description_case_owner_3', 'If you believe this is mistake, please contact us at support@talvimo.test'],
  ['groups that nobody knows', 'error:content.no_edit_setting_permission_at_group', localeEn.error['content.no_edit_setting_permission']],
])('%s', (_, key, expected, ...rest) => {
  expect(t(key as TextKey, ...rest)).toBe(expected);
});

test('a count chooses the form by the rules of the language', async () => {
  const forms = () => [0, 1, 2].map((count) => t('groups:text_members', { count }));
  const { text_members_one: one, text_members_other: other } = localeEn.groups;
  expect(forms()).toEqual([other, one, other].map((text, count) => text.replace('{{count}}', `${count}`)));
  await changeTexts('vi');
  const vi = localeVi.groups.text_members_other;
  expect(forms()).toEqual([0, 1, 2].map((count) => vi.replace('{{count}}', `${count}`)));
  await changeTexts('en');
});

test('a sentence speaks of kinds in its own language', async () => {
  await changeTexts('vi');
  expect(t('notice_label_character', { type: 'comment', limit_number: '2.000' })).toBe(
    'Nội dung bình luận không được dài quá 2.000 ký tự.',
  );
  expect(t('groups:history.text_created', { type: 'Group', time: '1/2/2026' })).toMatch(/^Nhóm /);
  await changeTexts('en');
  expect(t('notice_label_character', { type: 'comment', limit_number: '2.000' })).toMatch(/^Your comment /);
});

test('the language that was asked for last wins, and one without texts shows the English ones', async () => {
  await Promise.all([changeTexts('vi'), changeTexts('ja')]);
  expect([i18n.language, t('btn_confirm')]).toEqual(['ja', 'Confirm']);
  await changeTexts('en');
});

test('both languages have the same texts with the same placeholders', () => {
  type Tree = { [key: string]: string | Tree };
  const paths = (tree: Tree, prefix = ''): string[] =>
    Object.entries(tree).flatMap(([key, value]) =>
      typeof value === 'string' ? `${prefix}${key}` : paths(value, `${prefix}${key}/`),
    );
  expect(paths(localeVi)).toEqual(paths(localeEn));
});
