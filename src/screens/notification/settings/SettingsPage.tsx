import type { ReactNode } from 'react';
import { RefreshControl, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Header } from '../../../baseComponents/Header/Header';
import { Divider } from '../../../baseComponents/List/Divider';
import { TextComponent } from '../../../baseComponents/Text/TextComponent';
import { useTheme } from '../../../baseComponents/theme';
import { tw } from '../../../baseComponents/v4.5/tw';

interface SettingsPageProps {
  /** A key of the texts, or a text. */
  title?: string;
  description?: string;
  refreshing?: boolean;
  onRefresh?: () => void;
  children: ReactNode;
}

/** A page of settings in white blocks. */
export function SettingsPage({
  title,
  description,
  refreshing = false,
  onRefresh,
  children,
}: SettingsPageProps) {
  const { colors } = useTheme();
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={tw('flex-1 bg-colorBackgroundSurface')}>
      <Header title={title} useI18n />
      <ScrollView
        refreshControl={onRefresh && <RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
        contentContainerStyle={[tw('py-large gap-large'), { paddingBottom: bottom + 16 }]}
      >
        {Boolean(description) && (
          <TextComponent
            variant="bodyMRegular"
            useI18n
            color={colors.neutral40}
            style={{ paddingHorizontal: 16 }}
          >
            {description}
          </TextComponent>
        )}
        {children}
      </ScrollView>
    </View>
  );
}

/** Rows that belong together. */
export function SettingsBlock({
  title,
  isDisabled,
  children,
}: {
  title?: string;
  isDisabled?: boolean;
  children: ReactNode;
}) {
  const { colors } = useTheme();
  const rows = [children].flat().filter(Boolean);
  if (!rows.length) return null;
  return (
    <View>
      {Boolean(title) && (
        <TextComponent
          variant="bodyMSemiBold"
          role="heading"
          color={isDisabled ? colors.neutral30 : colors.neutral80}
          style={{ paddingHorizontal: 16, paddingBottom: 8 }}
        >
          {title}
        </TextComponent>
      )}
      <View style={tw('bg-colorBackgroundPrimary')}>
        {rows.map((row, place) => (
          <View key={place}>
            {place > 0 && <Divider margin={16} />}
            {row}
          </View>
        ))}
      </View>
    </View>
  );
}
