import type { FieldHandle } from '../../baseComponents/v4.5/Input/TextInputV45';
import { formatTextWithEmoji } from '../Emoji/emojiText';
import { moveCursor } from '../Mention/moveCursor';

interface Writing {
  text: string;
  /** Where the field's cursor stood last; nothing before the field was used. Browsers don't tell of every move. */
  cursor: { current?: number };
  onChangeText: (text: string) => void;
}

/** Puts an emoji where the cursor stands. One goes on with writing behind it. */
export function addEmoji(name: string, field: FieldHandle | null, { text, cursor, onChangeText }: Writing) {
  const at = Math.min(cursor.current ?? text.length, text.length); // the text may have been emptied since
  const next = formatTextWithEmoji(text, name, at);
  const behind = text.length - at;
  cursor.current = next.length - behind;
  onChangeText(next);
  moveCursor(field, next, behind);
}
