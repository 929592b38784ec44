import { createContext } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import type { ContentActor, MentionMap } from '../../api/contentTypes';

export interface MarkdownOptions {
  mentions?: MentionMap;
  onPressAudience?: (user: ContentActor) => void;
  /** Goes on paragraphs, headings and lists. */
  paragraphStyles?: StyleProp<ViewStyle>;
  textTestID: string;
  /** In place of opening what a link leads to. */
  onLinkPress?: (url: string) => void;
}

export const MarkdownContext = createContext<MarkdownOptions>({ textTestID: 'markdown_text' });
