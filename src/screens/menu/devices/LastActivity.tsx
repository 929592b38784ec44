/*
 * Shows a success note for the session in use, and otherwise the formatted time of last use.
 */
import { HelperText } from '../../../baseComponents/v4.5/HelperText/HelperText';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { formatLongTimeV2 } from '../../../components/Time/formatTime';
import { useLanguage } from '../../../locales/i18n';

/** When a login was last used, or that it is this one. */
export function LastActivity({ isCurrent, time }: { isCurrent: boolean; time?: string }) {
  const language = useLanguage();
  // The time is ignored for the current session. This branch must stay below the hook, which has
  // to run on every render.
  if (isCurrent) {
    return <HelperText type="success" useI18n text="settings:device_management:text_current_session" />;
  }
  // Without a time the text element is still drawn, but empty.
  return (
    <TextComponentV45.BodySRegular color={colorTokens.colorTextSubtitle}>
      {time && formatLongTimeV2(time, language)}
    </TextComponentV45.BodySRegular>
  );
}
