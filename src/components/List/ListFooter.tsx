import { type StyleProp, View, type ViewStyle } from 'react-native';

import { LoadingIndicator } from '../../baseComponents/Spinner/LoadingIndicator';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { LoadFailed } from './LoadFailed';

interface ListFooterProps {
  hasNextPage: boolean;
  hasFailed: boolean;
  onRetry: () => void;
  /** A key of the texts: says that there is no more. */
  end?: string;
  style?: StyleProp<ViewStyle>;
}

/** Stands below the rows of a list that comes page by page: more is coming, could not come, or was all seen. */
export const ListFooter = ({ hasNextPage, hasFailed, onRetry, end, style }: ListFooterProps) => (
  <View style={[tw('items-center'), style]}>
    {hasFailed ? (
      <LoadFailed isFooter onRetry={onRetry} />
    ) : hasNextPage ? (
      <LoadingIndicator size="small" />
    ) : (
      Boolean(end) && (
        <TextComponentV45 variant="bodyMRegular" useI18n color={colorTokens.colorTextSubtitle}>
          {end}
        </TextComponentV45>
      )
    )}
  </View>
);
