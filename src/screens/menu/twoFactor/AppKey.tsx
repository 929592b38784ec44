import { useEffect, useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';

import { imageRegistry } from '../../../baseComponents/images';
import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { type TextKey, useT } from '../../../locales/i18n';
import { QrCode } from '../../../platform/qrCode';
import { Sensitive } from '../../../platform/sessionRecording';
import { copyAndTell } from '../../../store/copyAndTell';
import { use2FA } from './twoFactorStore';

const texts = 'settings:two_factor_authen:security_code_via_app';
const copiedTime = 1000;
const boxHeight = 148;
/** Wide enough for the button's words; where that is too wide, it stands below the code. */
const besideCode = { flexGrow: 1, flexShrink: 1, flexBasis: 152 };

function CopyKey({ secret }: { secret: string }) {
  const t = useT();
  const [isCopied, setCopied] = useState(false);
  useEffect(() => {
    if (!isCopied) return;
    const timer = setTimeout(() => setCopied(false), copiedTime);
    return () => clearTimeout(timer);
  }, [isCopied]);
  const copy = () => {
    if (isCopied) return;
    void copyAndTell(secret, undefined, { isSensitive: true });
    setCopied(true);
  };
  return (
    <ButtonV45.Secondary
      type="ghost"
      size="large"
      icon="iconCopy"
      testID="two_factor.copy_key"
      onPress={copy}
    >
      {t(isCopied ? `${texts}:text_copied` : `${texts}:text_copy_key`)}
    </ButtonV45.Secondary>
  );
}

/** The key for an authenticator app, to scan or to type. */
function Key() {
  const { keyUri, secret, appRequesting, actions } = use2FA();
  const box = [
    tw('flex-row flex-wrap items-center gap-base rounded-lg bg-colorBackgroundSurface p-large'),
    { minHeight: boxHeight },
  ];
  if (!secret) {
    return (
      <View style={[box, tw('justify-center')]}>
        {appRequesting ? (
          <LoadingIndicator size="small" />
        ) : (
          <ButtonV45.Secondary useI18n testID="two_factor.retry" onPress={() => void actions.init2FAApp()}>
            common:btn_try_again
          </ButtonV45.Secondary>
        )}
      </View>
    );
  }
  return (
    <Sensitive>
      <View style={box}>
        <QrCode value={keyUri} size={116} logo={imageRegistry.qav_logo_circle} logoSize={32} />
        <View style={[tw('gap-small'), besideCode]}>
          <View style={tw('rounded-base border border-colorBorder bg-colorBackgroundPrimary p-small')}>
            <TextComponentV45.BodyMMedium selectable testID="two_factor.key">
              {secret}
            </TextComponentV45.BodyMMedium>
          </View>
          <CopyKey secret={secret} />
        </View>
      </View>
    </Sensitive>
  );
}

const Instruction = ({ title, text }: { title: TextKey; text: TextKey }) => (
  <View style={tw('gap-xSmall')}>
    <TextComponentV45.BodyMMedium useI18n>{title}</TextComponentV45.BodyMMedium>
    <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle}>
      {text}
    </TextComponentV45.BodyMRegular>
  </View>
);

/** Gives the member a new key, and says what to do with it. */
export function AppKey({ onNext }: { onNext: () => void }) {
  const { height } = useWindowDimensions();
  const isReady = use2FA((state) => Boolean(state.secret) && !state.appRequesting);
  const { init2FAApp } = use2FA((state) => state.actions);
  useEffect(() => void init2FAApp(), [init2FAApp]);
  return (
    <View testID="two_factor.app_key" style={tw('px-large pb-large gap-large')}>
      <TextComponentV45.H5SemiBold
        role="heading"
        useI18n
      >{`${texts}:enable_title`}</TextComponentV45.H5SemiBold>
      <Key />
      <TextComponentV45.H5SemiBold useI18n>{`${texts}:text_instructions`}</TextComponentV45.H5SemiBold>
      <ScrollView
        nestedScrollEnabled
        style={{ maxHeight: height / 3 }}
        contentContainerStyle={tw('gap-base')}
      >
        <Instruction title={`${texts}:step_1_title`} text={`${texts}:step_1_desc`} />
        <Instruction title={`${texts}:step_2_title`} text={`${texts}:step_2_desc`} />
        <Instruction title={`${texts}:step_3_title`} text={`${texts}:step_3_desc`} />
      </ScrollView>
      <ButtonV45.Primary size="large" useI18n testID="two_factor.next" disabled={!isReady} onPress={onNext}>
        common:btn_next
      </ButtonV45.Primary>
    </View>
  );
}
