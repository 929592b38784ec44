import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Icon } from '../../baseComponents/Icon/Icon';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useCommentsStore } from '../../store/content/commentsStore';
import { useReportContentStore } from '../../store/content/reportContentStore';

/** Tells the author of a hidden comment why others have reported it. */
export function ReportedComment({ id }: { id: string }) {
  const { bottom } = useSafeAreaInsets();
  const listed = useReportContentStore((state) => state.reportReasonCountsContents[id]);
  const marked = useCommentsStore((state) => state.comments[id]?.reportReasonsCount);
  return (
    <View
      testID="reported_comment"
      style={[tw('bg-colorBackgroundSurface p-large gap-tiny'), { paddingBottom: bottom + 16 }]}
    >
      <View style={tw('flex-row items-center gap-small')}>
        <Icon icon="iconFlagV45" size={24} tintColor={colorTokens.colorIconDefault} />
        <TextComponentV45.BodyMBold useI18n>comment:your_comment_was_hidden</TextComponentV45.BodyMBold>
      </View>
      {(listed ?? marked ?? []).map(({ reasonType }) => (
        <TextComponentV45.BodyMRegular key={reasonType} useI18n>
          {`content_report_reasons:${reasonType.toLowerCase()}`}
        </TextComponentV45.BodyMRegular>
      ))}
    </View>
  );
}
