import { useEffect, useState } from 'react';
import { Platform, View } from 'react-native';

import { FormScroll } from '../../../baseComponents/keyboard/FormScroll';
import { TextInputV45 } from '../../../baseComponents/v4.5/InputForm/TextInputV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { validateFullName, validateUserName } from '../../../components/auth/names';
import { usePausedCheck } from '../../../components/auth/usePausedCheck';
import type { useCoverHeader } from '../../../components/User/useCoverHeader';
import { useT } from '../../../locales/i18n';
import { showFailure } from '../../../store/showFailure';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { CoverHeader } from '../header/CoverHeader';
import { useProfileCreationStore } from './profileCreationStore';
import { StepFoot } from './StepFoot';

interface BasicInfoStepProps {
  pictures: ReturnType<typeof useCoverHeader>;
  onContinues: () => void;
}

/** The pictures and names of the new profile, as others will see them. */
export function BasicInfoStep({ pictures, onContinues }: BasicInfoStepProps) {
  const t = useT();
  const { username, fullName, takenUsername, avatarImgUrl, bgImgUrl, loading, actions } =
    useProfileCreationStore();
  const [freeName, setFreeName] = useState('');
  const [isAsking, setAsking] = useState(false);
  useEffect(() => trackEvent({ event: TrackingEvent.PROFILE_CREATION_STEP_3 }), []);

  const nameError = fullName && validateFullName(fullName);
  const ruleError = username && validateUserName(username);
  const isTaken = username !== '' && username === takenUsername;
  const isChecking = usePausedCheck({
    value: username,
    isValid: username !== '' && !ruleError && !isTaken,
    ask: actions.checkUsername,
    tell: (isUsed) => {
      if (!isUsed) setFreeName(username);
    },
  });
  const isReady = Boolean(username && fullName.trim() && !nameError && !ruleError && !isTaken);

  /** Only a name that the service has called free leads on. Without an answer, the next press asks again. */
  const goOn = async () => {
    if (username === freeName) return onContinues();
    setAsking(true);
    try {
      await actions.goOnAs(username);
    } catch (failure) {
      showFailure(failure);
    }
    setAsking(false);
  };
  const check = (isGood: boolean) => ({
    rightIcon: isGood ? 'CircleCheck' : undefined,
    rightIconColor: colorTokens.colorIconSuccess,
  });
  return (
    <>
      <FormScroll>
        <CoverHeader size="form" pictures={pictures} bgImg={bgImgUrl} avatar={avatarImgUrl} name={fullName} />
        <View style={tw('items-center px-large gap-tiny')}>
          <TextComponentV45.H4SemiBold className="text-center" style={!fullName && { opacity: 0.4 }}>
            {fullName || t('menu:create_profile.step_3.your_full_name')}
          </TextComponentV45.H4SemiBold>
          <TextComponentV45.BodyMRegular
            numberOfLines={1}
            color={colorTokens.colorTextSubtitle}
            style={!username && { opacity: 0.4 }}
          >
            {username ? `@${username.toLowerCase()}` : t('menu:create_profile.step_3.username')}
          </TextComponentV45.BodyMRegular>
        </View>
        <View style={tw('p-large gap-large')}>
          <TextInputV45
            testID="create_profile.full_name"
            label={t('menu:create_profile.step_3.your_full_name')}
            placeholder={t('menu:create_profile.step_3.profile_name_placeholder')}
            autoCapitalize="words"
            autoCorrect={false}
            autoHighlightBorder
            editable={!loading}
            value={fullName}
            errorText={nameError || undefined}
            {...check(fullName.trim() !== '' && !nameError)}
            onChangeText={(text) => actions.setUserBasicInfo({ fullName: text })}
          />
          <TextInputV45
            testID="create_profile.username"
            label={t('auth:input_label_username')}
            placeholder={t('auth:input_label_username_placeholder')}
            autoCapitalize="none"
            autoCorrect={false}
            autoHighlightBorder
            keyboardType={Platform.OS === 'ios' ? 'email-address' : 'visible-password'}
            editable={!loading}
            loading={isChecking}
            value={username}
            style={username !== '' && { textTransform: 'lowercase' }}
            errorText={ruleError || (isTaken ? t('menu:create_profile.username_is_exist') : undefined)}
            {...check(username !== '' && username === freeName)}
            onChangeText={(text) => actions.setUserBasicInfo({ username: text.trim() })}
          />
        </View>
      </FormScroll>
      <StepFoot
        label="common:btn_continue"
        loading={loading || isAsking || pictures.loadingAvatar || pictures.loadingCover}
        disabled={!isReady}
        onPress={() => void goOn()}
      />
    </>
  );
}
