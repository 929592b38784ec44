import type { FieldHandle } from '../../baseComponents/v4.5/Input/TextInputV45';

/** Browsers name it after their own, and tell what is written. */
type Selectable = Partial<
  Record<'setSelection' | 'setSelectionRange', (start: number, end: number) => void>
> & {
  value?: string;
};

/** Goes on with writing so many characters before the end of a text that was just changed from outside. */
export const moveCursor = (field: FieldHandle | null, text: string, behind: number) => {
  field?.focus(); // at once: what is typed before the text has changed would go nowhere
  requestAnimationFrame(() => {
    field?.focus();
    const { setSelectionRange, setSelection, value = text } = (field ?? {}) as Selectable;
    const position = value.length - behind; // a quick key may have been pressed since
    (setSelectionRange ?? setSelection)?.call(field, position, position);
  });
};
