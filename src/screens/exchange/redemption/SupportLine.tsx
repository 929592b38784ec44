import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { REPORT_URL } from '../../../config/externalLinks';
import { useT } from '../../../locales/i18n';
import { openUrl } from '../../../platform/openUrl';

/** Where to turn when something doesn't work. */
export function SupportLine() {
  const t = useT();
  return (
    <TextComponentV45
      variant="bodyMRegular"
      color={colorTokens.colorTextDisable}
      className="text-center py-small"
    >
      {t('chain:token_swap:text_help')}
      <TextComponentV45
        variant="bodyMRegular"
        role="link"
        color={colorTokens.colorTextLink}
        onPress={() => void openUrl(REPORT_URL)}
      >
        {t('chain:token_swap:text_contact_support')}
      </TextComponentV45>
    </TextComponentV45>
  );
}
