import type { FieldHandle } from './TextInputV45';

/** Browsers name it after their own, and tell what is written. */
type Selectable = Partial<
  Record<'setSelection' | 'setSelectionRange', (start: number, end: number) => void>
> & {
  value?: string;
};

/** What is written in a field; `text` where the field can't tell. */
export const writtenIn = (field: FieldHandle | null, text: string) =>
  (field as Selectable | null)?.value ?? text;

/** Marks a part of what is written in a field, which the next key replaces; an empty part is the cursor. */
export function selectText(field: FieldHandle | null, start: number, end: number) {
  const { setSelectionRange, setSelection } = (field ?? {}) as Selectable;
  (setSelectionRange ?? setSelection)?.call(field, start, end);
}
