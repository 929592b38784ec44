import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { getEnv } from '../../config/env';
import { PREFIX_URL } from '../../config/linkPrefixes';
import { useT } from '../../locales/i18n';
import { openInAppBrowser } from '../browser/openInAppBrowser';

const openStandards = () =>
  void openInAppBrowser(`${PREFIX_URL}${getEnv('SELF_DOMAIN')}/community-standards`);

/** Asks whoever reports something to be truthful. */
export function StandardsNotice({ texts }: { texts: 'user:report_user' | 'communities:report_community' }) {
  const t = useT();
  return (
    <TextComponentV45.BodyMRegular color={colorTokens.colorTextSubtitle}>
      {`${t(`${texts}:description_1`)} `}
      <TextComponentV45.BodyMRegular role="link" color={colorTokens.colorTextLink} onPress={openStandards}>
        {t(`${texts}:description_2`)}
      </TextComponentV45.BodyMRegular>
      .
    </TextComponentV45.BodyMRegular>
  );
}
