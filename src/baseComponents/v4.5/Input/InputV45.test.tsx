import { act, fireEvent, render, screen } from '@testing-library/react';
import { useForm, useWatch } from 'react-hook-form';
import { beforeAll, expect, test, vi } from 'vitest';

import { changeTexts } from '../../../locales/i18n';
import { TextInputV45, type TextInputV45Props } from '../InputForm/TextInputV45';
import { SearchBar } from '../SearchBar/SearchBar';
import { TextInputController } from './TextInputController';

beforeAll(() => changeTexts('en'));

test.each([
  ['email', 'ann@x', undefined, 'Not an address'],
  ['email', 'ann@x', 'Not an address', null],
  ['fullName', ' ann@x ', undefined, 'Not an address'],
])('a form keeps what was typed into "%s" as "%s"', async (name, kept, helperContent, shown) => {
  const validateValue = vi.fn<(text: string) => void>();
  let values = {};
  function Form() {
    const useFormData = useForm<Record<string, string>>({ mode: 'onChange' });
    values = useWatch({ control: useFormData.control });
    return (
      <TextInputController
        {...{ useFormData, name, validateValue, helperContent }}
        rules={{ pattern: { value: /\.com/, message: 'Not an address' } }}
      />
    );
  }
  render(<Form />);
  const field = screen.getByRole<HTMLInputElement>('textbox');
  await act(async () => fireEvent.change(field, { target: { value: ' ann@x ' } }));
  expect(values).toEqual({ [name]: kept });
  expect(validateValue.mock.calls).toEqual([[' ann@x ']]);
  expect(screen.queryByText('Not an address')?.textContent ?? null).toBe(shown);
  expect(field.getAttribute('aria-invalid')).toBe('true');
});

const onFocus = () => {};
test.each<[string, TextInputV45Props, string]>([
  ['its owner says nothing', {}, '1px'],
  ['it follows its own focus', { autoHighlightBorder: true }, '2px'],
  ['its owner listens', { autoHighlightBorder: true, onFocus }, '1px'],
  ['its owner says so', { isFocus: true, onFocus }, '2px'],
  ['it is switched off', { isFocus: true, errorText: 'Wrong', disabled: true }, '1px'],
])('a field with the focus has its border when %s', (_, props, width) => {
  const { container } = render(<TextInputV45 {...props} />);
  fireEvent.focus(screen.getByRole('textbox'));
  const box = container.firstElementChild!.firstElementChild!;
  expect(getComputedStyle(box).borderTopWidth).toBe(width);
});

test('a search is only asked for with more than blanks, and clearing it tells so', () => {
  const [onSubmitEditing, onChangeText] = [vi.fn<() => void>(), vi.fn<(text: string) => void>()];
  render(<SearchBar {...{ onSubmitEditing, onChangeText }} value="  " />);
  const field = screen.getByRole<HTMLInputElement>('searchbox');
  fireEvent.keyDown(field, { key: 'Enter' });
  expect(onSubmitEditing).not.toHaveBeenCalled();
  fireEvent.change(field, { target: { value: 'ann' } });
  fireEvent.keyDown(field, { key: 'Enter' });
  expect(onSubmitEditing).toHaveBeenCalledOnce();
  fireEvent.click(screen.getByRole('button', { name: 'Clear' }));
  expect([field.value, onChangeText.mock.calls]).toEqual(['', [['ann'], ['']]]);
});
