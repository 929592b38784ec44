import { View } from 'react-native';

import type { ContentActor } from '../../api/contentTypes';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { CollapsibleText } from '../../components/CollapsibleText/CollapsibleText';
import { ContentAvatar } from '../../components/Content/ContentAvatar';
import { Username } from '../../components/Content/Username';
import { Markdown } from '../../components/Markdown/Markdown';
import { TimeView } from '../../components/Time/TimeView';
import { rootNavigation } from '../../navigation/navigation';
import { useMessagesStore } from '../../store/content/messagesStore';
import { isShowGradientUserAvatarNFT, isUserLinkedNFT } from '../../store/session/profileHelpers';

const cutLength = 200;

const wayTo = ({ id, isDeactivated }: ContentActor = {}) =>
  id && !isDeactivated ? () => rootNavigation.navigate('user-profile', { userId: id }) : undefined;

/** Without reasons there is nothing to tell of it. */
export function openReportedMessage(messageId: string) {
  if (!useMessagesStore.getState().messages[messageId]?.reasonStats?.length) return;
  // Opened anew, as in a browser, its page asks for the report.
  rootNavigation.navigate('reported-message-detail', { messageId, reportId: messageId });
}

interface MessageItemProps {
  messageId: string;
  /** The whole message, on its own page. */
  isReportedMessageDetail?: boolean;
}

/** A chat message that was hidden. */
export function MessageItem({ messageId, isReportedMessageDetail = false }: MessageItemProps) {
  const record = useMessagesStore((state) => state.messages[messageId]);
  const { reportedMember, targetCreateAt, message = '', files = [], reasonStats = [] } = record ?? {};
  const openSender = wayTo(reportedMember);
  const open =
    reasonStats.length && !isReportedMessageDetail ? () => openReportedMessage(messageId) : undefined;
  return (
    <View style={tw('flex-row gap-small px-large')}>
      <ContentAvatar
        variant="medium"
        showBorder
        source={reportedMember?.avatar}
        aria-label={reportedMember?.fullname}
        isNFT={isUserLinkedNFT(reportedMember?.userNft)}
        showGradient={isShowGradientUserAvatarNFT(reportedMember?.userNft)}
        onPress={openSender}
      />
      <View style={tw('flex-1 gap-tiny')}>
        <View style={tw('flex-row items-center gap-small')}>
          <Username
            actor={reportedMember}
            isShowBadges
            isShowUserBadge={false}
            onPress={openSender}
            className="shrink"
          />
          <TimeView
            type="short"
            time={targetCreateAt}
            textProps={{ variant: 'bodySRegular', color: colorTokens.colorTextSubtitle }}
          />
        </View>
        <ButtonV45 role={open ? 'link' : 'none'} disabled={!open} onPress={open} className="gap-tiny">
          {isReportedMessageDetail ? (
            <Markdown value={message} />
          ) : (
            <CollapsibleText
              key={messageId}
              useMarkdown
              limitMarkdownTypes
              content={message}
              shortLength={cutLength}
              limitLength={cutLength}
            />
          )}
          {files.map(({ id, name }) => (
            <TextComponentV45 key={id} variant="bodyMRegular" color={colorTokens.colorTextLink}>
              {name}
            </TextComponentV45>
          ))}
        </ButtonV45>
      </View>
    </View>
  );
}
