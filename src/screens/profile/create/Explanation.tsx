import { useEffect } from 'react';
import { ScrollView, View } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { Image } from '../../../baseComponents/Image/Image';
import { imageRegistry } from '../../../baseComponents/images';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { type TextKey, useT } from '../../../locales/i18n';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { StepFoot } from './StepFoot';

const steps: Record<1 | 2, { lines: [icon: string, title: TextKey, text: TextKey][]; event: string }> = {
  1: {
    lines: [
      [
        'CircleUserSolid',
        'menu:create_profile.step_1.content_1_title',
        'menu:create_profile.step_1.content_1_des',
      ],
      [
        'UserShieldSolid',
        'menu:create_profile.step_1.content_2_title',
        'menu:create_profile.step_1.content_2_des',
      ],
      [
        'ArrowRightArrowLeft',
        'menu:create_profile.step_1.content_3_title',
        'menu:create_profile.step_1.content_3_des',
      ],
    ],
    event: TrackingEvent.PROFILE_CREATION_STEP_1,
  },
  2: {
    lines: [
      [
        'LockOpenSolid',
        'menu:create_profile.step_2.content_1_title',
        'menu:create_profile.step_2.content_1_des',
      ],
      [
        'ShieldCheckSolid',
        'menu:create_profile.step_2.content_2_title',
        'menu:create_profile.step_2.content_2_des',
      ],
      [
        'CircleUserSolid',
        'menu:create_profile.step_2.content_3_title',
        'menu:create_profile.step_2.content_3_des',
      ],
      [
        'SquareInfoSolid',
        'menu:create_profile.step_2.content_4_title',
        'menu:create_profile.step_2.content_4_des',
      ],
    ],
    event: TrackingEvent.PROFILE_CREATION_STEP_2,
  },
};

/** Says what an additional profile is, on two pages. */
export function Explanation({ step, onContinues }: { step: 1 | 2; onContinues: () => void }) {
  const t = useT();
  const { lines, event } = steps[step];
  useEffect(() => trackEvent({ event }), [event]);
  return (
    <>
      <ScrollView contentContainerStyle={tw('pb-large')}>
        {step === 1 && (
          <Image
            source={imageRegistry.img_create_profile_step_1}
            style={{ width: '100%', aspectRatio: 2 }}
            contentFit="cover"
          />
        )}
        <View style={tw('p-large gap-extraLarge')}>
          {step === 1 && (
            <TextComponentV45.H3SemiBold role="heading">
              {t('menu:create_profile.step_1.title')}
            </TextComponentV45.H3SemiBold>
          )}
          {lines.map(([icon, title, text]) => (
            <View key={icon} style={tw('flex-row gap-base')}>
              <Icon icon={icon} size={20} tintColor={colorTokens.colorIconBrand} />
              <View style={tw('flex-1 gap-tiny')}>
                <TextComponentV45.H5SemiBold>{t(title)}</TextComponentV45.H5SemiBold>
                <TextComponentV45.BodyMRegular color={colorTokens.colorTextSubtitle}>
                  {t(text)}
                </TextComponentV45.BodyMRegular>
              </View>
            </View>
          ))}
        </View>
      </ScrollView>
      <StepFoot label="common:btn_continue" onPress={onContinues} />
    </>
  );
}
