import { type ReactNode, useState } from 'react';
import { Platform, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { ContentActor, MentionMap } from '../../api/contentTypes';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { whenMemberGoes } from '../../store/ofMember';
import { escapeMarkDown } from '../../utils/escapeMarkDown';
import { TrackingEvent } from '../../utils/tracking/events';
import { TrackingEventContentReadAction } from '../../utils/tracking/eventValues';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { Markdown } from '../Markdown/Markdown';
import { MarkdownView } from '../Markdown/MarkdownView';
import { belowMarkdown } from '../Markdown/styles';
import { CopyableView } from './CopyableView';
import { getShortContent } from './getShortContent';

export interface CollapsibleTextProps {
  content?: string;
  /** The text is cut when it is longer than this. */
  limitLength?: number;
  /** How much a cut text keeps. */
  shortLength?: number;
  useMarkdown?: boolean;
  /** Shows what a search has marked in the text, and few other marks. */
  useMarkdownView?: boolean;
  limitMarkdownTypes?: boolean;
  mentions?: MentionMap;
  onPressAudience?: (user: ContentActor) => void;
  copyEnabled?: boolean;
  /** Fades the end of a cut text out, in place of the row below it. Once open, it stays open. */
  useShowMoreGradient?: boolean;
  BottomRightComponent?: ReactNode;
  /** Tells analytics when a member reads on. */
  isTracking?: boolean;
  onToggleShowTextContent?: () => void;
  /** The id of the content in a list that draws only what is near: an open text stays open. */
  rememberAs?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const opened = new Set<string>();
whenMemberGoes('openedTexts', () => opened.clear());

const Link = ({ children, onPress }: { children: string; onPress: () => void }) => (
  <Pressable role="button" hitSlop={12} onPress={onPress}>
    <TextComponentV45 variant="bodyMMedium" useI18n color={colorTokens.colorTextLink}>
      {children}
    </TextComponentV45>
  </Pressable>
);

/** A member's text, cut to its beginning until the reader wants more. Its state belongs to one content: give it a key. */
export function CollapsibleText({
  content = '',
  limitLength = 120,
  shortLength = 120,
  useMarkdown = false,
  useMarkdownView = false,
  limitMarkdownTypes,
  mentions,
  onPressAudience,
  copyEnabled = false,
  useShowMoreGradient = false,
  BottomRightComponent,
  isTracking = false,
  onToggleShowTextContent,
  rememberAs,
  style,
  testID,
}: CollapsibleTextProps) {
  const [isExpanded, setExpanded] = useState(rememberAs !== undefined && opened.has(rememberAs));
  const short = getShortContent(content, limitLength, shortLength);
  const isCut = Boolean(short) && !isExpanded;
  const shown = isCut ? short : content;
  const isFading = isCut && useShowMoreGradient;

  const toggle = () => {
    setExpanded(!isExpanded);
    if (rememberAs !== undefined) opened[isExpanded ? 'delete' : 'add'](rememberAs);
    onToggleShowTextContent?.();
    if (isExpanded || !isTracking) return;
    trackEvent({
      event: TrackingEvent.CONTENT_READ,
      properties: { content_type: 'POST', action: TrackingEventContentReadAction.SEE_MORE },
    });
  };

  const text = useMarkdownView ? (
    <MarkdownView limitMarkdownTypes testID={testID}>
      {shown}
    </MarkdownView>
  ) : useMarkdown ? (
    <Markdown
      value={shown}
      mentions={mentions}
      limitMarkdownTypes={limitMarkdownTypes}
      onPressAudience={onPressAudience}
      textTestID={testID}
    />
  ) : (
    <TextComponentV45 variant="bodyMRegular" testID={testID}>
      {shown}
    </TextComponentV45>
  );

  const body = (
    <>
      <View style={[useMarkdown && !isFading && styles.markdown, style]}>
        {text}
        {/* A cut text opens wherever it is pressed: its links wait until it is whole. */}
        {useMarkdown && isCut && (
          <Pressable aria-hidden tabIndex={-1} style={styles.cover} onPress={toggle} />
        )}
      </View>
      {useShowMoreGradient
        ? isFading && (
            <View style={styles.fade}>
              <Link onPress={toggle}>common:three_dot_see_more</Link>
            </View>
          )
        : Boolean(short) && (
            <View style={tw('flex-row items-center justify-between')}>
              <Link onPress={toggle}>{isExpanded ? 'common:text_see_less' : 'common:text_see_more'}</Link>
              {BottomRightComponent}
            </View>
          )}
    </>
  );
  return copyEnabled ? (
    <CopyableView content={() => escapeMarkDown(content)}>{body}</CopyableView>
  ) : (
    <View>{body}</View>
  );
}

const gradient = 'linear-gradient(to bottom, #ffffff00 0%, #ffffff 37%)';

const styles = StyleSheet.create({
  markdown: { marginBottom: -belowMarkdown },
  cover: StyleSheet.absoluteFill,
  fade: {
    marginTop: -25,
    paddingVertical: 8,
    ...Platform.select<ViewStyle>({
      web: { backgroundImage: gradient },
      default: { experimental_backgroundImage: gradient },
    }),
  },
});
