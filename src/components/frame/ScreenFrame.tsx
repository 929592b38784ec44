import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { SvgPicture } from '../../baseComponents/icons/SvgPicture';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { useT } from '../../locales/i18n';
import { rootNavigation, useBackPressListener } from '../../navigation/navigation';

interface ScreenFrameProps {
  title?: string;
  children?: ReactNode;
}

/** A header with the way back, where every screen has it, and something in the middle below. */
export function ScreenFrame({ title, children }: ScreenFrameProps) {
  const t = useT();
  const { top, bottom } = useSafeAreaInsets();
  useBackPressListener(rootNavigation.goBack);
  const stack = useNavigation().getState();
  const hasBack = stack?.type === 'stack' && stack.index > 0;
  return (
    <View style={[styles.frame, { paddingTop: top, paddingBottom: bottom }]}>
      <View style={styles.header}>
        {hasBack && (
          <Pressable
            role="button"
            aria-label={t('common:btn_go_back')}
            onPress={rootNavigation.goBack}
            style={styles.back}
          >
            <SvgPicture name="iconNavigationBack" width={24} height={24} />
          </Pressable>
        )}
        <Text role="heading" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
      </View>
      <View style={styles.content}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: colorTokens.colorBackgroundPrimary },
  header: { height: 44, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 4 },
  back: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  title: {
    flex: 1,
    fontSize: 16,
    fontWeight: '600',
    color: colorTokens.colorTextTitle,
    paddingHorizontal: 8,
  },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 32, gap: 12 },
});
