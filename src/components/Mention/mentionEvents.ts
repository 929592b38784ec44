/** Raised with every change of text or cursor in a field that takes mentions. */
export const MENTION_TYPED = 'autocomplete-on-selection-change';

export interface MentionTyped {
  /** Of the cursor. */
  position: number;
  value: string;
  /** Whose members may be mentioned: ids, joined by commas. */
  groupIds: string;
}
