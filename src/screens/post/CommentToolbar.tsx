import { type StyleProp, View, type ViewStyle } from 'react-native';

import { IconButtonComponent } from '../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { tw } from '../../baseComponents/v4.5/tw';
import { useSpoken } from '../../locales/spoken';

interface CommentToolbarProps {
  disableImageOption?: boolean;
  disableGifOption?: boolean;
  onSelectEmoij?: () => void;
  onSelectImage?: () => void;
  onSelectGif?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** What can be put into a comment that is there already. */
export function CommentToolbar({
  disableImageOption,
  disableGifOption,
  onSelectEmoij,
  onSelectImage,
  onSelectGif,
  style,
}: CommentToolbarProps) {
  const spoken = useSpoken();
  const button = (name: 'emoji' | 'image' | 'gif', icon: string, onPress?: () => void, disabled = false) =>
    onPress && (
      <IconButtonComponent.Quaternary
        size="medium"
        icon={icon}
        testID={`comment_toolbar.btn_${name === 'emoji' ? 'icon' : name}`}
        aria-label={spoken(name)}
        disabled={disabled}
        onPress={onPress}
      />
    );
  return (
    <View
      style={[
        { height: 56 },
        tw('flex-row items-center gap-small px-large bg-colorBackgroundPrimary'),
        tw('border-t border-colorBorderDivider'),
        style,
      ]}
    >
      {button('emoji', 'iconReact', onSelectEmoij)}
      {button('image', 'Image', onSelectImage, disableImageOption)}
      {button('gif', 'iconAddGif', onSelectGif, disableGifOption)}
    </View>
  );
}
