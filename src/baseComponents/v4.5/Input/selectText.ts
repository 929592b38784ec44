import type { FieldHandle } from '../InputForm/TextInputV45';

/** Browsers name it after their own, and tell what is written and where the cursor is. */
type Selectable = Partial<
  Record<'setSelection' | 'setSelectionRange', (start: number, end: number) => void>
> & {
  value?: string;
  selectionEnd?: number;
};

/** What is written in a field; `text` where the field can't tell. */
export const writtenIn = (field: FieldHandle | null, text: string) =>
  (field as Selectable | null)?.value ?? text;

/** Where the cursor of a field is; `told` by its events where the field can't tell. Browsers have no event for each move. */
export const cursorIn = (field: FieldHandle | null, told: number) =>
  (field as Selectable | null)?.selectionEnd ?? told;

/** Marks a part of what is written in a field, which the next key replaces; an empty part is the cursor. */
export function selectText(field: FieldHandle | null, start: number, end: number) {
  const { setSelectionRange, setSelection } = (field ?? {}) as Selectable;
  (setSelectionRange ?? setSelection)?.call(field, start, end);
}
