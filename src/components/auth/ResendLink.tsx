import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorPalette } from '../../baseComponents/v4.5/tokens';
import { type TextKey, useT } from '../../locales/i18n';

interface ResendLinkProps {
  question?: TextKey;
  answer?: TextKey;
  /** Until it can be sent again. */
  seconds: number;
  isWaiting?: boolean;
  onPress: () => void;
  testID?: string;
}

/** Has a code sent once more, or in another way. */
export function ResendLink({
  question = 'auth:text_did_not_receive_an_email',
  answer = 'auth:btn_resend_code',
  seconds,
  isWaiting = seconds > 0,
  onPress,
  testID,
}: ResendLinkProps) {
  const t = useT();
  return (
    <TextComponentV45.BodyMRegular className="text-center">
      {`${t(question).trim()} `}
      <TextComponentV45.BodyMMedium
        role="link"
        testID={testID}
        aria-disabled={isWaiting}
        color={colorPalette.blue[60]}
        suppressHighlighting={isWaiting}
        onPress={onPress}
        style={isWaiting && { opacity: 0.5 }}
      >
        {t(answer) + (seconds > 0 ? ` (${seconds}s)` : '')}
      </TextComponentV45.BodyMMedium>
    </TextComponentV45.BodyMRegular>
  );
}
