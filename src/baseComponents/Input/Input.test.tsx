import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { beforeAll, expect, test, vi } from 'vitest';

import { changeTexts } from '../../locales/i18n';
import { light } from '../theme';
import { getTextHelperColor } from './getTextHelperColor';
import { PasswordInput } from './PasswordInput';
import { SearchInput, type SearchInputHandle } from './SearchInput';
import { TextArea } from './TextArea';
import { type PlatformInput, TextInput } from './TextInput';

beforeAll(() => changeTexts('en'));

const field = (name = 'field') => screen.getByRole<HTMLInputElement>('textbox', { name });
const type = (element: HTMLElement, value: string) => fireEvent.change(element, { target: { value } });
const borderOf = (element: HTMLElement) =>
  getComputedStyle(element.parentElement!.parentElement!).borderTopColor;

test.each([
  ['TextInput', TextInput],
  ['TextArea', TextArea],
])('%s keeps what is typed until its value changes', (_, Field) => {
  const onChangeText = vi.fn<(text: string) => void>();
  const { rerender } = render(<Field label="field" value="a" onChangeText={onChangeText} />);
  type(field(), 'ab');
  expect(onChangeText).toHaveBeenCalledExactlyOnceWith('ab');
  rerender(<Field label="field" value="a" />);
  expect(field().value).toBe('ab');
  rerender(<Field label="field" />);
  expect(field().value).toBe('');
});

test.each([
  ['at rest', {}, false, light.colors.neutral5],
  ['focused', {}, true, light.colors.purple50],
  ['focused in a colour of its own', { activeOutlineColor: '#010203' }, true, '#010203'],
  ['not editable', { editable: false }, true, light.colors.neutral5],
  ['wrong', { error: true }, true, light.colors.red40],
])('a field %s has its own outline', (_, props, isFocused, color) => {
  render(<TextInput label="field" {...props} />);
  if (isFocused) act(() => field().focus());
  const [red, green, blue] = [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16));
  expect(borderOf(field())).toMatch(new RegExp(`rgba?\\(${red}, ?${green}, ?${blue}|${color}`, 'i'));
});

test('colours a hint by its type, and by none that it does not know', () => {
  const colors = (['warning', 'constructor' as 'error', undefined] as const).map(
    (name) => getTextHelperColor(light, name).color,
  );
  expect(colors).toEqual(['#F68511', '#2E3660', '#2E3660']);
});

test('counts the characters of a text that is longer than allowed', () => {
  render(<TextArea value={'a'.repeat(300)} />);
  expect(screen.getByText('300/255')).toBeTruthy();
});

test('shows a password for as long as its eye is open', () => {
  render(<PasswordInput value="secret" />);
  const input = screen.getByTestId<HTMLInputElement>('password_input');
  expect(input.type).toBe('password');
  fireEvent.click(screen.getByRole('button', { name: 'Show password' }));
  expect(input.type).toBe('text');
  fireEvent.click(screen.getByRole('button', { name: 'Hide password' }));
  expect(input.type).toBe('password');
});

test('the search field clears its text and keeps the focus, whoever holds it', () => {
  const onChangeText = vi.fn<(text: string) => void>();
  const handle = createRef<SearchInputHandle>();
  const inputRef = createRef<PlatformInput>();
  render(<SearchInput searchInputRef={handle} inputRef={inputRef} onChangeText={onChangeText} />);
  act(() => handle.current!.setText('a'));
  expect(onChangeText).not.toHaveBeenCalled();
  fireEvent.click(screen.getByRole('button', { name: 'Clear' }));
  expect(onChangeText).toHaveBeenCalledExactlyOnceWith('');
  expect(document.activeElement).toBe(inputRef.current);
  expect(screen.queryByRole('button', { name: 'Clear' })).toBeNull();
});

test.each([
  ['  ', 0],
  [' a ', 1],
])('a search for "%s" is sent %i times', (text, times) => {
  const onSubmitEditing = vi.fn<() => void>();
  render(<SearchInput value={text} onSubmitEditing={onSubmitEditing} />);
  fireEvent.keyDown(screen.getByRole('searchbox'), { key: 'Enter' });
  expect(onSubmitEditing.mock.calls).toEqual(Array.from({ length: times }, () => []));
});
