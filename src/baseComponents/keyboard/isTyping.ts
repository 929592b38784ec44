import { TextInput } from 'react-native';

/** Browsers know only the older name of it. */
type Fields = Partial<Record<'currentlyFocusedInput' | 'currentlyFocusedField', () => unknown>>;

/** Whether a field has the cursor: whoever types there is not to lose it to another one. */
export function isTyping() {
  const fields = TextInput.State as Fields;
  return Boolean(
    fields.currentlyFocusedInput ? fields.currentlyFocusedInput() : fields.currentlyFocusedField?.(),
  );
}
