import { View } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { boxedTextScale } from '../../../baseComponents/typography';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { DividerV45 } from '../../../baseComponents/v4.5/Divider/DividerV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { ComRefBlock } from '../../../components/auth/ComRefBlock';
import type { PanelProps, SignUpPanel, SignUpParams } from '../../../components/auth/panels';
import { PanelScroll } from '../../../components/auth/PanelScroll';
import { SIGN_UP_COMPONENTS } from '../../../config/authConstants';
import { SIGNUP_REF_TYPE } from '../../../config/sharedConstants/commonCodes';
import { useT } from '../../../locales/i18n';
import { Sensitive } from '../../../platform/sessionRecording';
import { useAuthenWithReferralStore } from '../../../store/session/authenWithReferralStore';
import { type SocialSignUp, useSignUpWithSocialStore } from '../../../store/session/signUpWithSocialStore';
import { Apple } from '../Apple';
import { Facebook } from '../Facebook';
import { Google } from '../Google';
import { isReferredToPlace } from '../isReferredToPlace';
import { SocialOutcome } from '../SocialOutcome';
import { LoginWithInvitedEmailText } from './LoginWithInvitedEmailText';
import { PersonalRefInformation } from './PersonalRefInformation';

/** Offers all ways to an account, and says who invited the newcomer or where to. */
export function GeneralSignUp({ params, setScreen }: PanelProps<SignUpPanel> & { params: SignUpParams }) {
  const t = useT();
  const { inviteEmailCode, invitedEmail } = params;
  const isInvited = Boolean(inviteEmailCode && invitedEmail);
  const { type, referralCode, referralInfo } = useAuthenWithReferralStore();
  const hasPlace = isReferredToPlace(type);

  const social = {
    onlyIcon: false,
    type: isInvited ? SIGNUP_REF_TYPE.EMAIL : type,
    referralCode,
    inviteEmailCode,
    setScreen: (data: SocialSignUp) => {
      useSignUpWithSocialStore.getState().actions.setData(data);
      setScreen(SIGN_UP_COMPONENTS.SIGN_UP_WITH_SOCIAL);
    },
  };
  const description = isInvited
    ? `${t('auth:input_label_invited_email')}: ${invitedEmail}`
    : t('auth:text_welcome_description');

  return (
    <PanelScroll>
      {hasPlace && (
        <>
          {/* Its cover reaches the edges of the card. */}
          <View style={tw('-mt-large -mx-large')}>
            <ComRefBlock comInfo={referralInfo} />
          </View>
          <DividerV45 />
        </>
      )}
      <View style={tw('gap-tiny')}>
        <TextComponentV45.H3SemiBold role="heading" useI18n className="text-center">
          auth:text_sign_up_for_talvimo
        </TextComponentV45.H3SemiBold>
        {!hasPlace && (
          <Sensitive>
            <TextComponentV45.BodyMRegular color={colorTokens.colorTextSubtitle} className="text-center">
              {description}
            </TextComponentV45.BodyMRegular>
          </Sensitive>
        )}
      </View>
      {type === SIGNUP_REF_TYPE.PERSONAL && referralInfo?.id && (
        <PersonalRefInformation
          avatar={referralInfo.avatar}
          fullname={referralInfo.fullname}
          isVerified={referralInfo.isVerified}
        />
      )}
      <View style={tw('gap-base')}>
        <Google {...social} />
        <Facebook {...social} />
        <Apple {...social} />
        <ButtonV45
          onPress={() => setScreen(SIGN_UP_COMPONENTS.SIGN_UP_WITH_EMAIL)}
          className="h-11 flex-row items-center justify-center gap-small rounded-base border border-colorBorder bg-colorBackgroundPrimary px-large"
        >
          <Icon icon="iconEmailOutlined" size={24} tintColor={colorTokens.colorIconDefault} />
          <TextComponentV45.BodyMMedium
            useI18n
            numberOfLines={1}
            maxFontSizeMultiplier={boxedTextScale}
            className="shrink"
          >
            auth:text_sign_up_with_email
          </TextComponentV45.BodyMMedium>
        </ButtonV45>
      </View>
      <SocialOutcome />
      {isInvited && <LoginWithInvitedEmailText {...{ inviteEmailCode, invitedEmail }} />}
    </PanelScroll>
  );
}
