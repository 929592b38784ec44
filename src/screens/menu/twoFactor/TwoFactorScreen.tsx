import { type ComponentType, useEffect } from 'react';
import { View } from 'react-native';

import { PicturesAhead } from '../../../baseComponents/Image/PicturesAhead';
import { imageRegistry } from '../../../baseComponents/images';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { Block } from '../../../components/frame/Block';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { TWO_FACTOR_STATUS, TwoFactorType } from '../../../config/authConstants';
import { type TextKey, useT } from '../../../locales/i18n';
import { useModalStore } from '../../../store/modalStore';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { AppSetting } from './AppSetting';
import { EmailSetting } from './EmailSetting';
import { type TwoFactorStatus, use2FA } from './twoFactorStore';

interface Method {
  type: TwoFactorType;
  name: TextKey;
  description: TextKey;
  Sheet: ComponentType;
  event: string;
}

const methods: Method[] = [
  {
    type: TwoFactorType.EMAIL,
    name: 'settings:two_factor_authen:security_code_via_email:title',
    description: 'settings:two_factor_authen:security_code_via_email:description',
    Sheet: EmailSetting,
    event: TrackingEvent.TWO_FA_EMAIL_CLICKED,
  },
  {
    type: TwoFactorType.DEDICATED_APP,
    name: 'settings:two_factor_authen:security_code_via_app:title',
    description: 'settings:two_factor_authen:security_code_via_app:description',
    Sheet: AppSetting,
    event: TrackingEvent.TWO_FA_APP_CLICKED,
  },
];

function open({ type, Sheet, event }: Method, status: TwoFactorStatus) {
  const { clearErrors, init2FAEmail } = use2FA.getState().actions;
  clearErrors();
  if (type === TwoFactorType.EMAIL) void init2FAEmail();
  // The last one may still be on its way out, and what was done in it is over.
  const ContentComponent = <Sheet key={status} />;
  // A press beside it would lose a code that was half typed.
  useModalStore.getState().actions.showModal({ isOpen: true, closeOutSide: false, ContentComponent });
  trackEvent({ event, sendWithUserId: true, properties: { two_fa_status: status } });
}

function Item({ method }: { method: Method }) {
  const t = useT();
  const isKnown = use2FA((state) => state.isKnown);
  const isOn = use2FA((state) => state.settings[method.type]) ?? false;
  const status = isOn ? TWO_FACTOR_STATUS.DISABLE : TWO_FACTOR_STATUS.ENABLE;
  const Button = isOn ? ButtonV45.Tertiary : ButtonV45.Primary;
  const label = t(isOn ? 'common:text_disable' : 'common:text_enable');
  return (
    <View style={tw('flex-row items-center gap-base px-large py-base')}>
      <View style={tw('flex-1 gap-xSmall')}>
        <TextComponentV45.H5Medium>{t(method.name)}</TextComponentV45.H5Medium>
        <TextComponentV45.BodyMRegular color={colorTokens.colorTextSubtitle}>
          {t(method.description)}
        </TextComponentV45.BodyMRegular>
      </View>
      <View style={[tw('items-end'), { minWidth: 80 }]}>
        {isKnown ? (
          <Button
            testID={`two_factor.${method.type}.${status}`}
            aria-label={`${label}: ${t(method.name)}`}
            onPress={() => open(method, status)}
          >
            {label}
          </Button>
        ) : (
          <Block width={56} height={32} borderRadius={8} />
        )}
      </View>
    </View>
  );
}

/** The second factors that an account can have, and whether they are on. */
export function TwoFactorScreen() {
  const hasFailed = use2FA((state) => state.hasFailed);
  const { get2FAConfig, resetState } = use2FA((state) => state.actions);
  useEffect(() => {
    void get2FAConfig();
    return resetState;
  }, [get2FAConfig, resetState]);
  return (
    <View testID="two_factor_authentication" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        useI18n
        headerTitle={{ title: { text: 'settings:title_two_factor_authentication' } }}
      />
      <PicturesAhead sources={[imageRegistry.qav_logo_circle]} />
      {hasFailed ? (
        <LoadFailed onRetry={() => void get2FAConfig()} />
      ) : (
        methods.map((method) => <Item key={method.type} method={method} />)
      )}
    </View>
  );
}
