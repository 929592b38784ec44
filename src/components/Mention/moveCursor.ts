import type { FieldHandle } from '../../baseComponents/v4.5/Input/TextInputV45';

/** Browsers name it after their own. */
type Selectable = Partial<Record<'setSelection' | 'setSelectionRange', (start: number, end: number) => void>>;

/** Goes on with writing at a place of a text that was just changed from outside. */
export const moveCursor = (field: FieldHandle | null, position: number) => {
  field?.focus(); // at once: what is typed before the text has changed would go nowhere
  requestAnimationFrame(() => {
    field?.focus();
    const { setSelectionRange, setSelection } = (field ?? {}) as Selectable;
    (setSelectionRange ?? setSelection)?.call(field, position, position);
  });
};
