import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import type { TextKey } from '../../locales/i18n';

interface DetailRowProps {
  label: TextKey;
  /** Explains the name, beside it. */
  help?: ReactNode;
  /** As it is to be read, in the member's language. */
  value?: string;
  /** Smaller, under the value. */
  below?: string;
  /** In place of the value. */
  children?: ReactNode;
}

/** One fact of a payment, its name on the left. */
export const DetailRow = ({ label, help, value, below, children }: DetailRowProps) => (
  <View style={tw('flex-row justify-between gap-large')}>
    <View style={[styles.name, tw('flex-row items-center gap-tiny')]}>
      <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle} className="shrink">
        {label}
      </TextComponentV45.BodyMRegular>
      {help}
    </View>
    {children ?? (
      <View style={tw('shrink items-end')}>
        <TextComponentV45.BodyMMedium className="text-right">{value}</TextComponentV45.BodyMMedium>
        {Boolean(below) && (
          <TextComponentV45.BodySRegular color={colorTokens.colorTextSubtitle} className="text-right">
            {below}
          </TextComponentV45.BodySRegular>
        )}
      </View>
    )}
  </View>
);

// A long value gives way to it.
const styles = StyleSheet.create({ name: { flexShrink: 0, maxWidth: '60%' } });
