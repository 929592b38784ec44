import { View } from 'react-native';

import { columnWidth } from '../../../baseComponents/dimension';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { Image } from '../../../baseComponents/Image/Image';
import { imageRegistry } from '../../../baseComponents/images';
import { ButtonComponentV45 } from '../../../baseComponents/v4.5/Button/ButtonComponentV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { openInAppBrowser } from '../../../components/browser/openInAppBrowser';
import { POLICY_URL } from '../../../config/externalLinks';
import { type TextKey, useT } from '../../../locales/i18n';
import { EkycPage, Note } from './EkycPage';

const steps: [icon: string, text: TextKey][] = [
  ['iconID', 'ekyc:take_a_photo_of_your_ID_text'],
  ['iconUserProfileOutlined', 'ekyc:face_liveness_matching_text'],
];

export function Introduction({ onPressButton }: { onPressButton: () => void }) {
  const t = useT();
  return (
    <EkycPage
      title="ekyc:verify_profile_title"
      description="ekyc:secure_your_account_for_safer_access_text"
      picture={
        <Image
          source={imageRegistry.img_verify_header}
          style={{ width: columnWidth, height: columnWidth / 2 }}
        />
      }
      footer={
        <>
          <TextComponentV45.BodySRegular className="text-center">
            {t('ekyc:verify_profile_bottom_text')}
            <TextComponentV45.BodySSemiBold
              role="link"
              color={colorTokens.colorTextLink}
              onPress={() => void openInAppBrowser(POLICY_URL)}
            >
              {t('auth:text_privacy_terms')}
            </TextComponentV45.BodySSemiBold>
            .
          </TextComponentV45.BodySRegular>
          <ButtonComponentV45 size="large" useI18n testID="ekyc.start" onPress={onPressButton}>
            ekyc:btn_get_started
          </ButtonComponentV45>
        </>
      }
    >
      {steps.map(([icon, text]) => (
        <View
          key={icon}
          style={tw('flex-row items-center gap-base rounded-base bg-colorBackgroundStateActivePurple p-base')}
        >
          <Icon icon={icon} size={24} tintColor={colorTokens.colorIconBrand} />
          <TextComponentV45.BodyMMedium useI18n className="shrink">
            {text}
          </TextComponentV45.BodyMMedium>
        </View>
      ))}
      <Note lead="ekyc:text_important" text="ekyc:important_description" />
    </EkycPage>
  );
}
