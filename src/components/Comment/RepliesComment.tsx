import type { CommentRecord } from '../../api/contentTypes';
import { Icon } from '../../baseComponents/Icon/Icon';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { useT } from '../../locales/i18n';
import { formatLargeNumber } from '../../utils/formatLargeNumber';
import { useIsCommentHidden } from './useIsCommentHidden';

interface RepliesCommentProps {
  commentData: CommentRecord;
  onPress?: (comment: CommentRecord) => void;
}

/** Tells how many replies a comment has, and leads to them. */
export function RepliesComment({ commentData, onPress }: RepliesCommentProps) {
  const t = useT();
  const isHidden = useIsCommentHidden(commentData.id);
  const { totalReply } = commentData;
  if (!totalReply) return null;
  const count = totalReply < 1000 ? totalReply : formatLargeNumber(totalReply);
  return (
    <ButtonV45
      disabled={isHidden}
      hitSlop={{ top: 6, bottom: 6 }}
      onPress={() => onPress?.(commentData)}
      className="flex-row items-center gap-tiny self-start ml-12 px-base"
      style={{ minHeight: 32 }}
    >
      <Icon icon="iconTurnDownRight" size={16} tintColor={colorTokens.colorIconDefault} />
      <TextComponentV45 variant="bodySMedium" color={colorTokens.colorTextButtonLabelSecondary}>
        {t('post:button_reply_count', { count })}
      </TextComponentV45>
    </ButtonV45>
  );
}
