import { act, fireEvent, render, screen } from '@testing-library/react';
import { useForm } from 'react-hook-form';
import { expect, test } from 'vitest';

import { InputToken } from './InputToken';

const Form = () => (
  <InputToken
    useFormData={useForm({ defaultValues: { amount: '1,234' } })}
    filedName="amount"
    unitToken="QAV"
  />
);

test('digits typed in the middle of an amount stand in their order', async () => {
  render(<Form />);
  const field = screen.getByTestId<HTMLInputElement>('input_token.amount');
  field.setSelectionRange(3, 3); // 1,2|34
  for (const digit of ['9', '8']) {
    const place = field.selectionStart!;
    const typed = field.value.slice(0, place) + digit + field.value.slice(place);
    // As browsers do: the text is there with the cursor behind the digit, and then it is told.
    Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!.set!.call(field, typed);
    field.setSelectionRange(place + 1, place + 1);
    await act(async () => void fireEvent.input(field));
  }
  expect(field.value).toBe('129,834');
});
