import { View } from 'react-native';

import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { formatLargeNumber } from '../../utils/formatLargeNumber';
import { showReaders } from './showReaders';

interface ContentFooterLiteProps {
  id: string;
  reactionsCount?: number | string;
  commentsCount?: number;
  totalUsersSeen?: number;
  isShowTotalUsersSeen?: boolean;
  onPressComment?: () => void;
}

/** The counts of a content's reactions, comments and readers, for places where nobody can add to them. */
export function ContentFooterLite({
  id,
  reactionsCount = 0,
  commentsCount = 0,
  totalUsersSeen = 0,
  isShowTotalUsersSeen = true,
  onPressComment,
}: ContentFooterLiteProps) {
  const t = useT();
  const comments = `${commentsCount} ${t(commentsCount > 1 ? 'post:label_comments' : 'post:label_comment')}`;
  return (
    <View style={tw('flex-row flex-wrap items-center gap-x-large px-large py-small')}>
      <TextComponentV45 variant="bodySRegular" color={colorTokens.colorTextSubtitle}>
        {`${reactionsCount} ${t('post:button_react', { count: reactionsCount })}`}
      </TextComponentV45>
      <ButtonV45 hitSlop={12} disabled={!onPressComment} onPress={onPressComment}>
        <TextComponentV45 variant="bodySRegular" color={colorTokens.colorTextSubtitle}>
          {comments}
        </TextComponentV45>
      </ButtonV45>
      {isShowTotalUsersSeen && (
        <ButtonV45 hitSlop={12} onPress={() => showReaders(id)} className="ml-auto">
          <TextComponentV45 variant="bodySRegular" color={colorTokens.colorTextSubtitle}>
            {`${t('post:label_seen_by')}${formatLargeNumber(totalUsersSeen)}`}
          </TextComponentV45>
        </ButtonV45>
      )}
    </View>
  );
}
