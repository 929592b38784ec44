import { type StyleProp, View, type ViewStyle } from 'react-native';

import type { ButtonWrapperProps } from '../../Button/ButtonWrapper';
import { Icon } from '../../Icon/Icon';
import type { ImageSource } from '../../Image/formatSource';
import { Image, type ImageProps } from '../../Image/Image';
import { imageRegistry } from '../../images';
import type { TextVariant } from '../../typography';
import { ButtonV45 } from '../Button/ButtonV45';
import { ShadowView } from '../Shadow/ShadowView';
import { TextComponentV45 } from '../Text/TextComponentV45';
import { colorTokens } from '../tokens';
import { type Classes, mix, tw } from '../tw';
import {
  type AvatarPrivacy,
  type AvatarVariant,
  getAvatarNFTSizeByVariant,
  getAvatarVariant,
  getPrivacyContainerStylesByVariant,
  getPrivacyIcon,
  getPrivacyIconSizeByVariant,
  textAvatarVariants,
} from './avatarLooks';
import { withSizes } from './sized';

export interface AvatarV45Props {
  variant?: AvatarVariant;
  isCircle?: boolean;
  showBorder?: boolean;
  source?: ImageSource;
  imageProps?: ImageProps;
  /** Initials in place of the picture. */
  text?: string;
  textColor?: string;
  textVariant?: TextVariant;
  privacy?: AvatarPrivacy;
  actionIcon?: string;
  onPress?: () => void;
  disabled?: boolean;
  customSize?: number;
  containerProps?: ButtonWrapperProps;
  style?: StyleProp<ViewStyle>;
  className?: Classes;
  'aria-label'?: string;
}

function BaseAvatar({
  variant = 'large',
  isCircle = true,
  showBorder = false,
  source,
  imageProps,
  text,
  textColor = colorTokens.colorTextOnColorStatis,
  textVariant,
  privacy,
  actionIcon,
  onPress,
  disabled,
  customSize,
  containerProps,
  style,
  className,
  'aria-label': ariaLabel,
}: AvatarV45Props) {
  const look = getAvatarVariant(variant, isCircle, showBorder, Boolean(text));
  const side = customSize ?? getAvatarNFTSizeByVariant(variant);
  const size = { width: side, height: side };
  // Long lists hold many of them. One that can't be pressed and has no mark is a single view.
  const isPlain = !privacy && !onPress && !containerProps;
  const frame = [
    !isPlain && tw('self-start'),
    tw(look.className, Boolean(text) && 'bg-colorButtonBrandPrimary'),
    look.ring,
    size,
    mix(className, style),
  ];
  const picture = text ? (
    <View style={frame as StyleProp<ViewStyle>}>
      <TextComponentV45 variant={textVariant ?? textAvatarVariants(variant)} color={textColor}>
        {text}
      </TextComponentV45>
    </View>
  ) : (
    <Image
      source={source}
      placeholderSource={imageRegistry.img_user_avatar_default}
      accessibilityLabel={ariaLabel}
      {...imageProps}
      style={[frame, imageProps?.style] as ImageProps['style']}
    />
  );
  const face = privacy ? (
    // The mark stands at its corner, however wide its surroundings stretch.
    <View style={tw('self-start')}>
      {picture}
      <View
        style={[tw('absolute bottom-0 right-0 items-center'), getPrivacyContainerStylesByVariant(variant)]}
      >
        <Icon
          icon={getPrivacyIcon(privacy)}
          size={getPrivacyIconSizeByVariant(variant)}
          tintColor={colorTokens.colorIconBrand}
        />
      </View>
    </View>
  ) : (
    picture
  );
  const avatar =
    onPress || containerProps ? (
      <ButtonV45 aria-label={ariaLabel} onPress={onPress} disabled={disabled} {...containerProps}>
        {face}
      </ButtonV45>
    ) : isPlain ? (
      picture
    ) : (
      <View>{face}</View>
    );
  if (!actionIcon) return avatar;
  return (
    <View>
      <View style={tw('self-start')}>
        {avatar}
        <ShadowView
          variant="header"
          testID="avatar.action_icon"
          className="absolute items-center justify-center"
          style={{ top: -4, right: -6, width: 20, height: 20, borderRadius: 10 }}
        >
          <Icon
            icon={actionIcon}
            size={16}
            tintColor={colorTokens.colorTextButtonLabelSecondary}
            onPress={onPress}
            aria-label={ariaLabel}
            buttonTestID="avatar.action_icon.button"
          />
        </ShadowView>
      </View>
    </View>
  );
}

/** The second generation's picture of a member, a group or a community. */
export const AvatarV45 = withSizes(BaseAvatar);
