import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';

import { DividerV45 } from '../../baseComponents/v4.5/Divider/DividerV45';
import { HeaderV45 } from '../../baseComponents/v4.5/Header/HeaderV45';
import { RowPress } from '../../baseComponents/v4.5/Selection/RowPress';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { CommentItem } from '../../components/Comment/CommentItem';
import { useLanguage, useT } from '../../locales/i18n';
import type { ScreenProps } from '../../navigation/routeParams';
import { useCommentsStore } from '../../store/content/commentsStore';
import { useMessagesStore } from '../../store/content/messagesStore';
import { useReportContentStore } from '../../store/content/reportContentStore';
import { itemDate } from './items/itemDate';
import { MessageItem, openReportedMessage } from './MessageItem';
import { OwnList } from './OwnList';

const ReportedItem = ({ title, children }: { title: string; children: ReactNode }) => (
  <View
    testID="hidden_content.item"
    style={tw(
      'mx-large rounded-lg border border-colorBorderDivider bg-colorBackgroundPrimary overflow-hidden',
    )}
  >
    <TextComponentV45 variant="bodySMedium" className="px-large py-base">
      {title}
    </TextComponentV45>
    <DividerV45 />
    <View style={tw('py-base')}>{children}</View>
  </View>
);

function ReportedCommentItem({ commentId }: { commentId: string }) {
  const t = useT();
  const language = useLanguage();
  const updatedAt = useCommentsStore((state) => state.comments[commentId]?.updatedAt);
  const postId = useCommentsStore((state) => state.comments[commentId]?.postId);
  const isGone = useCommentsStore((state) => Boolean(state.comments[commentId]?.deleted));
  useEffect(() => {
    if (isGone) void useReportContentStore.getState().actions.getReportedComments();
  }, [isGone]);
  return (
    <ReportedItem title={t('common:hidden_comment_at', { time: itemDate(updatedAt, language) })}>
      <CommentItem
        commentId={commentId}
        postId={postId}
        showRepliesComment={false}
        showLoadPrevious={false}
      />
    </ReportedItem>
  );
}

function ReportedMessageItem({ messageId }: { messageId: string }) {
  const t = useT();
  const language = useLanguage();
  const processedAt = useMessagesStore((state) => state.messages[messageId]?.processedAt);
  return (
    // A long message takes the press on it to show the rest: the card around it leads on.
    <RowPress onPress={() => openReportedMessage(messageId)}>
      <ReportedItem title={t('common:hidden_message_at', { time: itemDate(processedAt, language) })}>
        <MessageItem messageId={messageId} />
      </ReportedItem>
    </RowPress>
  );
}

const kinds = {
  COMMENT: {
    title: 'common:hidden_comment',
    nothing: 'your_content:text_no_reported_comment',
    load: 'getReportedComments',
    draw: (id: string) => <ReportedCommentItem key={id} commentId={id} />,
  },
  MESSAGE: {
    title: 'common:hidden_message',
    nothing: 'your_content:text_no_reported_message',
    load: 'getReportedMessages',
    draw: (id: string) => <ReportedMessageItem key={id} messageId={id} />,
  },
} as const;

/** The member's own comments or chat messages that were hidden after reports. */
export function HiddenContentScreen({ route }: ScreenProps<'hidden-content'>) {
  const { type } = route.params;
  const { title, nothing, load, draw } = kinds[type];
  const slot = useReportContentStore((state) => state.reportedFeed[type]);
  useEffect(() => void useReportContentStore.getState().actions[load](true), [load]);
  return (
    <View style={tw('flex-1 bg-colorBackgroundSurface')}>
      <HeaderV45 disableInsetTop={false} useI18n headerTitle={{ title: { text: title } }} />
      <OwnList
        testID="hidden_content.list"
        slot={slot}
        load={(isRefresh) => void useReportContentStore.getState().actions[load](isRefresh)}
        renderItem={draw}
        nothing={{ title: nothing, subtitle: 'common:this_looks_great_keep_up_the_good_works' }}
      />
    </View>
  );
}
