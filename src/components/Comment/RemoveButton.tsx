import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { Icon } from '../../baseComponents/Icon/Icon';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { useT } from '../../locales/i18n';

interface RemoveButtonProps {
  onPress: () => void;
  /** Where it lies over what it removes. */
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Takes a picture or a GIF off a comment. */
export function RemoveButton({ style, ...rest }: RemoveButtonProps) {
  const t = useT();
  return (
    <ButtonV45 {...rest} aria-label={t('common:text_remove')} hitSlop={12} style={[styles.button, style]}>
      <Icon icon="iconCloseSmall" size={12} tintColor={colorTokens.colorIconDefault} />
    </ButtonV45>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorTokens.colorBackgroundPrimary,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.25)',
  },
});
