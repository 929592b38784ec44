import { StyleSheet, View } from 'react-native';

import { TouchableFade } from '../Button/Touchables';
import { TextComponent } from '../Text/TextComponent';
import type { HeaderProps } from './headerTypes';

/** Where one is. */
export const HeaderTitle = ({
  title,
  titleTextProps,
  subTitle,
  subTitleTextProps,
  useI18n,
  onPressHeader,
  renderCustomRightTitleComponent,
}: HeaderProps) => (
  <TouchableFade
    role={onPressHeader ? 'button' : 'none'}
    disabled={!onPressHeader}
    onPress={onPressHeader}
    style={styles.block}
  >
    <View style={styles.row}>
      {Boolean(title) && (
        <TextComponent
          testID="header.text"
          role="heading"
          variant="h5SemiBold"
          useI18n={useI18n}
          numberOfLines={1}
          {...titleTextProps}
          style={[styles.text, titleTextProps?.style]}
        >
          {title}
        </TextComponent>
      )}
      {renderCustomRightTitleComponent?.()}
    </View>
    {Boolean(subTitle) && (
      <TextComponent
        testID="header.subTitle"
        variant="bodyMRegular"
        useI18n={useI18n}
        numberOfLines={1}
        {...subTitleTextProps}
        style={[styles.text, subTitleTextProps?.style]}
      >
        {subTitle}
      </TextComponent>
    )}
  </TouchableFade>
);

const styles = StyleSheet.create({
  block: { paddingVertical: 8, justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center' },
  text: { marginRight: 8, flexShrink: 1 },
});
