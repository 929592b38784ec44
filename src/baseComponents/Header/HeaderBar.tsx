import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useSpoken } from '../../locales/spoken';
import { Moving } from '../animation/Moving';
import type { MovingHandle } from '../animation/movingTypes';
import { Button } from '../Button/Button';
import { Icon } from '../Icon/Icon';
import { basePorts } from '../ports';
import { shadowStyle } from '../shadow';
import { useTheme } from '../theme';
import { HeaderTextButton } from './HeaderTextButton';
import { HeaderTitle } from './HeaderTitle';
import type { HeaderProps } from './headerTypes';

interface HeaderBarProps extends HeaderProps {
  titleRef: Ref<MovingHandle>;
  onBack: () => void;
  onToggleSearch: () => void;
  /** Lies over the whole row. */
  children: ReactNode;
}

const slop = (reach: number) => ({ top: reach, right: reach, bottom: reach, left: reach });

/** The row of a header, from its arrow to its last button. */
export function HeaderBar({ titleRef, onBack, onToggleSearch, children, ...props }: HeaderBarProps) {
  const { colors, elevations } = useTheme();
  const insets = useSafeAreaInsets();
  const spoken = useSpoken();
  const top = props.disableInsetTop ? 0 : insets.top;
  const { useI18n } = props;
  const white = { backgroundColor: colors.white };
  return (
    <View
      testID="header.content"
      style={[
        styles.bar,
        white,
        { paddingTop: props.disableInsetTop ? 4 : top },
        !props.removeBorderAndShadow && shadowStyle(elevations.e2),
        props.style,
      ]}
    >
      <View style={[styles.row, white]}>
        {!props.hideBack && (
          <Icon
            testID="header.back"
            buttonTestID="header.back.button"
            icon="iconBack"
            size={24}
            aria-label={spoken('back')}
            ignoreInternet
            hitSlop={slop(20)}
            style={styles.back}
            onPress={onBack}
          />
        )}
        {Boolean(props.leftIcon) && (
          <Icon
            testID="header.leftIcon"
            icon={props.leftIcon}
            size={24}
            aria-label={props.onPressHeader && spoken('details')}
            onPress={props.onPressHeader}
            {...props.leftIconProps}
            style={[styles.icon, props.leftIconProps?.style]}
          />
        )}
        {props.renderCustomLeftComponent?.()}
        <Moving ref={titleRef} isShownAtStart={!props.useAnimationTitle} style={styles.title}>
          <HeaderTitle {...props} />
        </Moving>
        {Boolean(props.icon) && props.onPressIcon && (
          <Icon
            testID="header.icon"
            buttonTestID="header.icon.button"
            icon={props.icon}
            size={20}
            aria-label={spoken('more')}
            style={styles.icon}
            onPress={props.onPressIcon}
          />
        )}
        {props.onSearchText && (
          <Icon
            buttonTestID={props.searchIconTestID ?? 'header.searchIcon.button'}
            icon="search"
            size={18}
            aria-label={spoken('search')}
            ignoreInternet
            hitSlop={slop(9)}
            style={styles.icon}
            onPress={onToggleSearch}
          />
        )}
        {props.onPressChat && (
          <View style={styles.chat}>
            {basePorts.renderChatButton({ testID: 'header.icon_chat', onPress: props.onPressChat })}
          </View>
        )}
        {props.onPressMenu && (
          <Button.Raise
            testID="header.menuIcon.button"
            size="small"
            icon={props.menuIcon ?? 'menu'}
            aria-label={spoken('menu')}
            onPress={props.onPressMenu}
          />
        )}
        {props.renderCustomComponent?.()}
        <HeaderTextButton
          text={props.buttonText}
          buttonProps={props.buttonProps}
          useI18n={useI18n}
          onPress={props.onPressButton}
        />
        <HeaderTextButton
          text={props.secondButtonText}
          buttonProps={props.secondButtonProps}
          useI18n={useI18n}
          onPress={props.onPressSecondButton}
        />
        {Boolean(props.rightIcon) && (
          <Button.Raise
            testID="header.rightIcon.button"
            size="small"
            icon={props.rightIcon}
            aria-label={spoken('more')}
            onPress={props.onRightPress}
          />
        )}
        {children}
      </View>
      <View style={[styles.strip, white, { height: top }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'flex-end', minHeight: 44, paddingVertical: 4 },
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 8,
    overflow: 'hidden',
  },
  back: { width: 44, height: 44, justifyContent: 'center' },
  icon: { padding: 4, marginRight: 4, justifyContent: 'center' },
  title: { flex: 1 },
  chat: { marginRight: 8 },
  strip: { position: 'absolute', top: 0, left: 0, right: 0 },
});
