import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Blocks } from './Blocks';
import { MarkdownContext } from './context';
import { markFollowing, readMarkdown } from './parseMarkdown';
import { limitedViewParser, viewParser } from './viewParser';

interface MarkdownViewProps {
  /** The markdown text. Anything else draws nothing. */
  children?: unknown;
  /** Keeps tables, quotes, rules, lists, headings and links as they were written. */
  limitMarkdownTypes?: boolean;
  /** In place of the browser or the app that a link belongs to. */
  onLinkPress?: (url: string) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Web addresses and names into which a search has put its marks, whole again. */
const mend = (text: string) =>
  text.replace(/\S*:\/\/\S+|@\[.*?\]/g, (found) => found.replace(/==(.+?)==/g, '$1'));

/** Draws a text in which a search has marked "==what it found==". */
export function MarkdownView({
  children,
  limitMarkdownTypes = false,
  onLinkPress,
  style,
  testID = 'markdown_view',
}: MarkdownViewProps) {
  if (typeof children !== 'string' || !children) return null;
  const parser = limitMarkdownTypes ? limitedViewParser : viewParser;
  const nodes = markFollowing(readMarkdown(parser, mend(children)));
  return (
    <MarkdownContext value={{ textTestID: testID, onLinkPress }}>
      <View style={style}>
        <Blocks nodes={nodes} />
      </View>
    </MarkdownContext>
  );
}
