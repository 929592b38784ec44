import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { useKeyboardStatus } from '../../baseComponents/keyboard/useKeyboardStatus';
import { useToastFoot } from '../../baseComponents/Toast/toastFoot';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { ComRefBlock } from '../../components/auth/ComRefBlock';
import { PanelScroll } from '../../components/auth/PanelScroll';
import { SIGNUP_REF_TYPE } from '../../config/sharedConstants/commonCodes';
import type { TextKey } from '../../locales/i18n';
import { useAuthenWithReferralStore } from '../../store/session/authenWithReferralStore';
import { isReferredToPlace } from './isReferredToPlace';
import { PersonInviteInfo } from './PersonInviteInfo';
import { PrivacyCheckbox } from './PrivacyCheckbox';
import { SubHeader } from './SubHeader';
import { usePrivacyCheckbox } from './usePrivacyCheckbox';

interface SignUpFormProps {
  title: TextKey;
  description: TextKey;
  /** What stands above the community or group that a link or an e-mail invites to. */
  placeDescription: TextKey;
  /** An e-mail has invited the newcomer. */
  isInvited: boolean;
  loading: boolean;
  onBack: () => void;
  onSubmit: () => void;
  /** The fields. */
  children: ReactNode;
  /** Another way on, below the button. */
  footer?: ReactNode;
}

/** Points: in a lower window the keyboard and what stands below the fields would leave no room for a password's rules. */
const roomyHeight = 700;

/** What both forms for a new account have around their fields: who invites, the terms, the button. */
export function SignUpForm(props: SignUpFormProps) {
  const { type, referralInfo } = useAuthenWithReferralStore();
  const { agreedPrivacy, onPressCheckbox, onPressPrivacy } = usePrivacyCheckbox();
  const foot = useToastFoot();
  const keyboard = useKeyboardStatus();
  const isTight = useWindowDimensions().height < roomyHeight && keyboard.isOpen;
  const isPersonal = type === SIGNUP_REF_TYPE.PERSONAL && Boolean(referralInfo?.id);
  const hasPlace = (isReferredToPlace(type) || props.isInvited) && Boolean(referralInfo?.group?.id);
  return (
    <>
      <PanelScroll isFull>
        <SubHeader
          title={props.title}
          description={props.description}
          hideDescription={isPersonal || hasPlace}
          onBack={props.onBack}
        />
        {isPersonal && (
          <PersonInviteInfo fullname={referralInfo?.fullname} isVerified={referralInfo?.isVerified} />
        )}
        {hasPlace && (
          <>
            <TextComponentV45.BodyMRegular useI18n className="text-center">
              {props.placeDescription}
            </TextComponentV45.BodyMRegular>
            <ComRefBlock comInfo={referralInfo} />
          </>
        )}
        {props.children}
      </PanelScroll>
      <View ref={foot} style={[tw('p-large gap-large'), isTight && { display: 'none' }]}>
        <PrivacyCheckbox
          agreed={agreedPrivacy}
          onPressCheckbox={onPressCheckbox}
          onPressPrivacy={onPressPrivacy}
        />
        <ButtonV45.Primary
          size="large"
          useI18n
          testID="sign_up.btn_sign_up"
          loading={props.loading}
          disabled={!agreedPrivacy}
          onPress={props.onSubmit}
        >
          auth:btn_sign_up
        </ButtonV45.Primary>
        {props.footer}
      </View>
    </>
  );
}
