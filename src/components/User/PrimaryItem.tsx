import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { BadgeRecord } from '../../api/contentTypes';
import { Avatar, type AvatarProps } from '../../baseComponents/Avatar/Avatar';
import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { Checkbox, type CheckboxProps } from '../../baseComponents/Checkbox/Checkbox';
import { Icon, type IconProps } from '../../baseComponents/Icon/Icon';
import type { ImageSource } from '../../baseComponents/Image/formatSource';
import { imageRegistry } from '../../baseComponents/images';
import { TextComponent, type TextComponentProps } from '../../baseComponents/Text/TextComponent';
import { Toggle } from '../../baseComponents/Toggle/Toggle';
import { AvatarNFTComponent, type AvatarNFTProps } from '../../baseComponents/v4.5/Avatar/AvatarNFTComponent';
import { TextNameNFT } from '../../baseComponents/v4.5/GradientText/TextNameNFT';
import { useT } from '../../locales/i18n';
import { useSpoken } from '../../locales/spoken';
import { DeactivatedView } from './DeactivatedView';
import { UserBadge } from './UserBadge';
import { VerifiedView } from './VerifiedView';

export interface PrimaryItemProps {
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  LeftComponent?: ReactNode;
  avatar?: ImageSource;
  /** Draws the place of an avatar also when there is none. */
  showAvatar?: boolean;
  avatarProps?: AvatarProps;
  showAvatarNFT?: boolean;
  showGradientAvatarNFT?: boolean;
  avatarNFTProps?: AvatarNFTProps;
  leftIcon?: string;
  leftIconProps?: IconProps;
  title?: string;
  titleProps?: TextComponentProps;
  showTitleNFT?: boolean;
  isVerified?: boolean;
  isDeactivated?: boolean;
  showingBadges?: (BadgeRecord | undefined)[];
  subTitle?: string;
  subTitleProps?: TextComponentProps;
  showSubTitleNFT?: boolean;
  ContentComponent?: ReactNode;
  onPressCheckbox?: (isChecked: boolean) => void;
  isChecked?: boolean;
  checkboxProps?: CheckboxProps;
  onPressToggle?: (isOn: boolean) => void;
  toggleChecked?: boolean;
  onPressEdit?: () => void;
  onPressMenu?: () => void;
  menuIconTestID?: string;
  RightComponent?: ReactNode;
}

function Title(props: PrimaryItemProps) {
  const { title, titleProps, showTitleNFT, isVerified, isDeactivated, showingBadges } = props;
  if (!title) return null;
  return (
    <View style={styles.line}>
      {showTitleNFT ? (
        <TextNameNFT
          label={title}
          variant={titleProps?.variant === 'code' ? undefined : titleProps?.variant}
          numberOfLines={2}
        />
      ) : (
        <TextComponent
          testID="primary_item.title"
          aria-hidden={Boolean(props.onPress)}
          variant="bodyMSemiBold"
          numberOfLines={2}
          {...titleProps}
          style={styles.title}
        >
          {title}
        </TextComponent>
      )}
      <VerifiedView isVerified={isVerified} size={12} />
      {isDeactivated ? (
        <DeactivatedView className="ml-xSmall" />
      ) : (
        <UserBadge
          showingBadges={showingBadges}
          itemSeparator={2}
          customSizeBadgeItem={20}
          className="ml-xSmall"
        />
      )}
    </View>
  );
}

function Face(props: PrimaryItemProps) {
  const { avatar, showAvatar, showAvatarNFT, showGradientAvatarNFT, avatarProps, avatarNFTProps } = props;
  if (!showAvatar && !avatar) return null;
  return showAvatarNFT ? (
    <AvatarNFTComponent
      variant="medium"
      source={avatar || imageRegistry.img_user_avatar_default}
      showGradient={showGradientAvatarNFT}
      {...avatarNFTProps}
    />
  ) : (
    <Avatar source={avatar} isRounded {...avatarProps} />
  );
}

/** The controls at the end of the row. */
function Actions(props: PrimaryItemProps) {
  const { title, onPressCheckbox, isChecked, checkboxProps, onPressToggle, toggleChecked } = props;
  const { onPressEdit, onPressMenu, menuIconTestID } = props;
  const t = useT();
  const spoken = useSpoken();
  return (
    <>
      {onPressCheckbox && (
        <Checkbox aria-label={title} isChecked={isChecked} onPress={onPressCheckbox} {...checkboxProps} />
      )}
      {onPressToggle && (
        <Toggle aria-label={title} isChecked={toggleChecked} onValueChanged={onPressToggle} />
      )}
      {onPressEdit && <Icon icon="edit" aria-label={t('common:btn_edit')} onPress={onPressEdit} />}
      {onPressMenu && (
        <Icon icon="menu" aria-label={spoken('more')} buttonTestID={menuIconTestID} onPress={onPressMenu} />
      )}
    </>
  );
}

/** A row that shows who or what something is, and what can be done with it. */
export function PrimaryItem(props: PrimaryItemProps) {
  const { onPress, style, testID, leftIcon, leftIconProps, title, subTitle, subTitleProps } = props;
  const row = { testID, style: [styles.row, style] };
  const content = (
    <>
      {props.LeftComponent}
      <Face {...props} />
      {leftIcon && <Icon icon={leftIcon} size={14} {...leftIconProps} />}
      <View style={styles.content}>
        <Title {...props} />
        {Boolean(subTitle) && (
          <View style={styles.line}>
            <TextComponent
              testID="primary_item.subTitle"
              aria-hidden={Boolean(onPress)}
              variant="bodyMRegular"
              numberOfLines={2}
              {...subTitleProps}
              style={[styles.title, subTitleProps?.style]}
            >
              {subTitle}
            </TextComponent>
            {props.showSubTitleNFT && <Icon icon="iconNFTUsername" size={16} style={styles.mark} />}
          </View>
        )}
        {props.ContentComponent}
      </View>
      <Actions {...props} />
      {props.RightComponent}
    </>
  );
  if (!onPress) return <View {...row}>{content}</View>;
  const press = () => onPress();
  return (
    // A finger presses the row anywhere. Keyboards and readers find a button that lies in it, beside its
    // controls: inside a button they would reach none of them. Its name is what the row says.
    <TouchableFade {...row} role="none" accessible={false} tabIndex={-1} onPress={press}>
      <TouchableFade
        aria-label={[title, subTitle].filter(Boolean).join(', ')}
        onPress={press}
        style={styles.button}
      />
      {content}
    </TouchableFade>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8, paddingHorizontal: 12 },
  button: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  content: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center' },
  title: { flexShrink: 1 },
  mark: { marginLeft: 2 },
});
