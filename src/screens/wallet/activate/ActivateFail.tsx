import picture from '../../../../assets/images/activate-wallet-fail.png';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { openLink } from '../../../components/browser/openLink';
import { REPORT_URL } from '../../../config/externalLinks';
import { useT } from '../../../locales/i18n';
import { Outcome } from './Outcome';

export function ActivateFail() {
  const t = useT();
  return (
    <Outcome picture={picture} title="chain:title_activation_fail" text="chain:text_problem_activating">
      <TextComponentV45.BodyMRegular color={colorTokens.colorTextSubtitle} className="text-center">
        {t('chain:text_please')}
        <TextComponentV45.BodyMSemiBold
          role="link"
          color={colorTokens.colorTextLink}
          className="underline"
          onPress={() => openLink(REPORT_URL)}
        >
          {t('chain:text_contact_us')}
        </TextComponentV45.BodyMSemiBold>
        {t('chain:text_support')}
      </TextComponentV45.BodyMRegular>
    </Outcome>
  );
}
