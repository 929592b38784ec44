import { useState } from 'react';
import { Animated, Easing, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { isStill } from '../../baseComponents/animation/isStill';
import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { Icon } from '../../baseComponents/Icon/Icon';
import { ShadowView } from '../../baseComponents/v4.5/Shadow/ShadowView';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useCommentsStore } from '../../store/content/commentsStore';
import { useMessagesStore } from '../../store/content/messagesStore';
import { usePostsStore } from '../../store/content/postsStore';
import { useReportContentStore } from '../../store/content/reportContentStore';
import { own } from '../../utils/own';
import { TimeView } from '../Time/TimeView';
import { reportReasons } from './reportReasons';

const titles = {
  CONTENT: 'post:your_content_was_hidden',
  COMMENT: 'comment:your_comment_was_hidden',
  MESSAGE: 'common:your_message_was_hidden',
} as const;

const [lineHeight, gap, above] = [24, 4, 8];

interface CollapsibleContentReportViewProps {
  id: string;
  type: keyof typeof titles;
}

/** Why others have reported it, and when it was hidden for that. */
function useContentReportDetail({ id, type }: CollapsibleContentReportViewProps) {
  const content = usePostsStore((state) => (type === 'CONTENT' ? state.posts[id] : undefined));
  const comment = useCommentsStore((state) => (type === 'COMMENT' ? state.comments[id] : undefined));
  const message = useMessagesStore((state) => (type === 'MESSAGE' ? state.messages[id] : undefined));
  const listed = useReportContentStore((state) => state.reportReasonCountsContents[id]);
  if (message) return { reasons: message.reasonStats ?? [], updatedAt: message.processedAt };
  const { reportReasonsCount = [], updatedAt } = content ?? comment ?? {};
  return { reasons: listed ?? reportReasonsCount, updatedAt: updatedAt ?? undefined };
}

/** Tells the author of what was hidden why it was, at the foot of its page. */
export function CollapsibleContentReportView({ id, type }: CollapsibleContentReportViewProps) {
  const { bottom } = useSafeAreaInsets();
  const { reasons, updatedAt } = useContentReportDetail({ id, type });
  const [isOpen, setOpen] = useState(false);
  const [progress] = useState(() => new Animated.Value(0));
  const toggle = () => {
    setOpen(!isOpen);
    Animated.timing(progress, {
      toValue: isOpen ? 0 : 1,
      duration: isStill() ? 0 : 150,
      easing: (value) => Easing.circle(value),
      useNativeDriver: false, // heights are laid out by the script
    }).start();
  };
  const between = <Value extends string | number>(from: Value, to: Value) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [from, to] as string[] });
  const height = reasons.length && above + reasons.length * (lineHeight + gap) - gap;
  return (
    <ShadowView variant="shadow4" className="p-large" style={{ paddingBottom: bottom + 16 }}>
      <View style={tw('rounded-lg px-large py-small bg-colorBackgroundSurface')}>
        <TouchableFade
          testID="content_report"
          aria-expanded={isOpen}
          onPress={toggle}
          style={[{ minHeight: 44 }, tw('flex-row items-center gap-small')]}
        >
          <Icon icon="iconFlagV45" size={24} tintColor={colorTokens.colorIconDefault} />
          <View style={tw('flex-1')}>
            <TextComponentV45 variant="bodyMBold" useI18n>
              {titles[type]}
            </TextComponentV45>
            <TimeView
              type="fullDateTime"
              time={updatedAt}
              textProps={{ variant: 'bodySRegular', color: colorTokens.colorTextSubtitle }}
            />
          </View>
          <Animated.View style={{ transform: [{ rotate: between('0deg', '180deg') }] }}>
            <Icon icon="iconChevronDown" size={20} tintColor={colorTokens.colorIconDefault} />
          </Animated.View>
        </TouchableFade>
        <Animated.View aria-hidden={!isOpen} style={{ height: between(0, height), overflow: 'hidden' }}>
          <View style={{ gap, paddingTop: above }}>
            {reasons.map(({ reasonType }) => (
              <View key={reasonType} style={[{ height: lineHeight }, tw('flex-row gap-tiny')]}>
                <TextComponentV45 variant="bodyMRegular">•</TextComponentV45>
                <TextComponentV45 variant="bodyMRegular" useI18n numberOfLines={1} className="flex-1">
                  {own(reportReasons, reasonType) ?? reasonType}
                </TextComponentV45>
              </View>
            ))}
          </View>
        </Animated.View>
      </View>
    </ShadowView>
  );
}
