import { selectText, writtenIn } from '../../baseComponents/v4.5/Input/selectText';
import type { FieldHandle } from '../../baseComponents/v4.5/InputForm/TextInputV45';

/** Goes on with writing so many characters before the end of a text that was just changed from outside. */
export const moveCursor = (field: FieldHandle | null, text: string, behind: number) => {
  field?.focus(); // at once: what is typed before the text has changed would go nowhere
  requestAnimationFrame(() => {
    const position = writtenIn(field, text).length - behind; // a quick key may have been pressed since
    selectText(field, position, position);
  });
};
