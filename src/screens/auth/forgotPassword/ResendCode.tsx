import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorPalette } from '../../../baseComponents/v4.5/tokens';
import { useT } from '../../../locales/i18n';

interface ResendCodeProps {
  /** Until it can be sent again. */
  seconds: number;
  onPress: () => void;
}

export function ResendCode({ seconds, onPress }: ResendCodeProps) {
  const t = useT();
  const isWaiting = seconds > 0;
  return (
    <TextComponentV45.BodyMRegular className="text-center">
      {`${t('auth:text_did_not_receive_an_email')} `}
      <TextComponentV45.BodyMMedium
        role="link"
        aria-disabled={isWaiting}
        color={colorPalette.blue[60]}
        suppressHighlighting={isWaiting}
        onPress={onPress}
        style={isWaiting && { opacity: 0.5 }}
      >
        {t('auth:btn_resend_code') + (isWaiting ? ` (${seconds}s)` : '')}
      </TextComponentV45.BodyMMedium>
    </TextComponentV45.BodyMRegular>
  );
}
