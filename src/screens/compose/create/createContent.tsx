import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { IconButtonComponent } from '../../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { colorPalette } from '../../../baseComponents/v4.5/tokens';
import { showSheet } from '../../../components/Content/showSheet';
import { useT } from '../../../locales/i18n';
import { type CreateContentFrom, CreatingContentOptions } from './CreatingContentOptions';

/** Asks what the member wants to write. */
export const createContent = (from: CreateContentFrom = {}) =>
  showSheet(<CreatingContentOptions {...from} />);

/** The way to write in a group, over its timeline. */
export function FloatingCreateContent(from: CreateContentFrom) {
  const t = useT();
  const { bottom } = useSafeAreaInsets();
  return (
    <IconButtonComponent
      icon="PenLineSolid"
      iconSize={20}
      iconColor="white"
      testID="floating_create_content"
      aria-label={t('post:title_create_post')}
      onPress={() => createContent(from)}
      style={[styles.button, { bottom: bottom + 24 }]}
    />
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 8,
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorPalette.purple[50],
  },
});
