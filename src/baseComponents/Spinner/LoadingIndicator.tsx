import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';

import { useSpoken } from '../../locales/spoken';
import { useTheme } from '../theme';
import { type Classes, mix } from '../v4.5/tw';

interface LoadingIndicatorProps extends ActivityIndicatorProps {
  className?: Classes;
}

/** The platform's own sign that a page or more of a list is on its way. */
export function LoadingIndicator({ className, style, ...rest }: LoadingIndicatorProps) {
  const { colors } = useTheme();
  const spoken = useSpoken();
  return (
    <ActivityIndicator
      testID="loading_indicator"
      aria-label={spoken('loading')}
      color={colors.gray40}
      {...rest}
      style={mix(className, style)}
    />
  );
}
