import { View } from 'react-native';

import { IconButtonComponent } from '../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { useSpoken } from '../../locales/spoken';

interface CommentInputFooterProps {
  loading?: boolean;
  disabledBtnSend?: boolean;
  isHideBtnSend?: boolean;
  onPressIcon?: () => void;
  onPressImage?: () => void;
  onPressEmoji?: () => void;
  onPressSend: () => void;
}

/** The buttons below a comment's field: those that add something, and the one that sends. */
export function CommentInputFooter({
  loading,
  disabledBtnSend,
  isHideBtnSend,
  onPressIcon,
  onPressImage,
  onPressEmoji,
  onPressSend,
}: CommentInputFooterProps) {
  const t = useT();
  const spoken = useSpoken();
  const button = (icon: string, label: string, testID: string, onPress?: () => void) => (
    <IconButtonComponent.Quaternary
      size="medium"
      icon={icon}
      aria-label={label}
      testID={testID}
      disabled={!onPress || loading}
      onPress={onPress}
    />
  );
  return (
    <View style={[{ minHeight: 44 }, tw('flex-row items-center justify-end gap-tiny')]}>
      {button('iconReact', spoken('emoji'), 'comment_input.btn_emoji', onPressIcon)}
      {button('Image', spoken('image'), 'comment_input.btn_image', onPressImage)}
      {button('iconAddGif', spoken('gif'), 'comment_input.btn_gif', onPressEmoji)}
      {!isHideBtnSend && (
        <>
          <View style={[{ width: 1, height: 20 }, tw('bg-colorBorderDivider mx-tiny')]} />
          <IconButtonComponent.Primary
            type="ghost"
            size="medium"
            icon="PaperPlaneTopSolid"
            testID="comment_input.send"
            aria-label={t('common:text_send')}
            loading={loading}
            disabled={disabledBtnSend}
            onPress={onPressSend}
          />
        </>
      )}
    </View>
  );
}
