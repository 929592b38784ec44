import { cursorIn } from '../../baseComponents/v4.5/Input/selectText';
import type { FieldHandle } from '../../baseComponents/v4.5/InputForm/TextInputV45';
import { formatTextWithEmoji } from '../Emoji/emojiText';
import { moveCursor } from '../Mention/moveCursor';

interface Writing {
  text: string;
  /** The cursor's place by the field's events; nothing before the member has moved in this text. */
  cursor: { current?: number };
  onChangeText: (text: string) => void;
}

/** Puts an emoji where the cursor stands. One goes on with writing behind it. */
export function addEmoji(name: string, field: FieldHandle | null, { text, cursor, onChangeText }: Writing) {
  const at = cursor.current === undefined ? text.length : cursorIn(field, cursor.current);
  const next = formatTextWithEmoji(text, name, at);
  const behind = text.length - at;
  cursor.current = next.length - behind;
  onChangeText(next);
  moveCursor(field, next, behind);
}
