import type { TextStyle } from 'react-native';

export type InlineNode =
  | { kind: 'text'; text: string }
  /** `mark` is what a search has found, or looks as `style` says. */
  | { kind: 'strong' | 'emph' | 'del' | 'mark'; style?: TextStyle; children: InlineNode[] }
  | { kind: 'code'; text: string }
  | { kind: 'link'; href: string; children: InlineNode[] }
  | { kind: 'image'; src: string; alt: string; linkDestination?: string }
  | { kind: 'atMention'; name: string }
  | { kind: 'channelLink'; name: string }
  | { kind: 'emoji'; name: string }
  | { kind: 'hashtag'; name: string };

export type HeadingLevel = 1 | 2 | 3 | 4 | 5 | 6;
export type Align = '' | 'left' | 'center' | 'right';

export interface ListItem {
  /** The number before it. */
  index: number;
  /** The rest of an item that an image was taken out of: it has no bullet of its own. */
  isContinued?: boolean;
  children: BlockNode[];
}

export type BlockNode =
  /** `isFirst` is false for a paragraph that follows another one. */
  | { kind: 'paragraph'; isFirst: boolean; children: InlineNode[] }
  | { kind: 'heading'; level: HeadingLevel; children: InlineNode[] }
  | { kind: 'codeBlock'; text: string; language: string }
  | { kind: 'blockQuote'; children: BlockNode[] }
  /** `level` holds over how deep it stands. */
  | { kind: 'list'; isOrdered: boolean; start: number; level?: number; items: ListItem[] }
  | { kind: 'table'; align: Align[]; rows: InlineNode[][][] }
  | { kind: 'image'; src: string; alt: string; linkDestination?: string }
  | { kind: 'thematicBreak' };
