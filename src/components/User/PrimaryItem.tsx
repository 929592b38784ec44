import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { BadgeRecord } from '../../api/contentTypes';
import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { Icon, type IconProps } from '../../baseComponents/Icon/Icon';
import type { ImageSource } from '../../baseComponents/Image/formatSource';
import { TextComponent, type TextComponentProps } from '../../baseComponents/Text/TextComponent';
import { AvatarNFTComponent } from '../../baseComponents/v4.5/Avatar/AvatarNFTComponent';
import { AvatarV45 } from '../../baseComponents/v4.5/Avatar/AvatarV45';
import { TogglableCheckBox } from '../../baseComponents/v4.5/Selection/TogglableCheckBox';
import { ToggleSwitch } from '../../baseComponents/v4.5/Selection/ToggleSwitch';
import { DeactivatedView } from './DeactivatedView';
import { TextNameNFT } from '../../baseComponents/v4.5/GradientText/TextNameNFT';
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
  avatarProps?: React.ComponentProps<typeof AvatarV45>;
  showAvatarNFT?: boolean;
  showGradientAvatarNFT?: boolean;
  avatarNFTProps?: React.ComponentProps<typeof AvatarNFTComponent>;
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
        <TextNameNFT label={title} numberOfLines={2} />
      ) : (
        <TextComponent
          testID="primary_item.title"
          variant="bodyMSemiBold"
          numberOfLines={2}
          {...titleProps}
          style={styles.title}
        >
          {title}
        </TextComponent>
      )}
      {isVerified && <VerifiedView isVerified size={12} />}
      {isDeactivated ? (
        <DeactivatedView />
      ) : (
        <UserBadge showingBadges={showingBadges} itemSeparator={4} className="ml-tiny" />
      )}
    </View>
  );
}

function Avatar(props: PrimaryItemProps) {
  const { avatar, showAvatar, showAvatarNFT, showGradientAvatarNFT, avatarProps, avatarNFTProps } = props;
  if (!showAvatar && !avatar) return null;
  return showAvatarNFT ? (
    <AvatarNFTComponent
      source={avatar}
      customSize={32}
      showGradient={showGradientAvatarNFT}
      {...avatarNFTProps}
    />
  ) : (
    <AvatarV45 source={avatar} customSize={40} isCircle {...avatarProps} />
  );
}

/** A row that shows who or what something is, and what can be done with it. */
export function PrimaryItem(props: PrimaryItemProps) {
  const { onPress, style, testID, leftIcon, subTitle, onPressCheckbox, onPressToggle, title } = props;
  const { isChecked = false, toggleChecked = false, onPressEdit, onPressMenu } = props;
  return (
    <TouchableFade
      role={onPress ? 'button' : 'none'}
      testID={testID}
      disabled={!onPress}
      onPress={onPress}
      style={[styles.row, style]}
    >
      {props.LeftComponent}
      <Avatar {...props} />
      {leftIcon && <Icon icon={leftIcon} size={14} {...props.leftIconProps} />}
      <View style={styles.content}>
        <Title {...props} />
        {Boolean(subTitle) && (
          <View style={styles.line}>
            <TextComponent
              testID="primary_item.subTitle"
              variant="bodyMRegular"
              numberOfLines={2}
              {...props.subTitleProps}
            >
              {subTitle}
            </TextComponent>
            {props.showSubTitleNFT && <Icon icon="iconNFTUsername" size={16} />}
          </View>
        )}
        {props.ContentComponent}
      </View>
      {onPressCheckbox && (
        <TogglableCheckBox
          aria-label={title}
          isChecked={isChecked}
          onToggle={() => onPressCheckbox(!isChecked)}
        />
      )}
      {onPressToggle && (
        <ToggleSwitch aria-label={title} isChecked={toggleChecked} onValueChanged={onPressToggle} />
      )}
      {onPressEdit && <Icon icon="edit" onPress={onPressEdit} />}
      {onPressMenu && <Icon icon="menu" buttonTestID={props.menuIconTestID} onPress={onPressMenu} />}
      {props.RightComponent}
    </TouchableFade>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8, paddingHorizontal: 12 },
  content: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center' },
  title: { flexShrink: 1 },
});
