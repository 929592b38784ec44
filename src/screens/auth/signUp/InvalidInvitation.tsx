import { useEffect, useEffectEvent } from 'react';

import { Image } from '../../../baseComponents/Image/Image';
import { imageRegistry } from '../../../baseComponents/images';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import type { PanelProps, SignUpPanel } from '../../../components/auth/panels';
import { PanelScroll } from '../../../components/auth/PanelScroll';
import { useCountdown } from '../../../components/auth/useCountdown';
import { SIGN_UP_COMPONENTS } from '../../../config/authConstants';
import { useT } from '../../../locales/i18n';

/** One second longer than the line counts: it shows the 0 too. */
const redirectAfter = 5 + 1;

/** Says that a link invites nobody any more, and goes on to an ordinary sign-up. */
export function InvalidInvitation({ setScreen }: PanelProps<SignUpPanel>) {
  const t = useT();
  const [ticks] = useCountdown(redirectAfter);
  const time = Math.max(0, ticks - 1);
  const goOn = () => setScreen(SIGN_UP_COMPONENTS.GENERAL_SIGN_UP);
  const redirect = useEffectEvent(goOn);
  const isDue = ticks === 0;
  useEffect(() => {
    if (isDue) redirect();
  }, [isDue]);

  return (
    <PanelScroll isFull isCentred>
      <Image
        source={imageRegistry.img_link_invalid}
        className="self-center"
        style={{ width: 150, height: 150 }}
      />
      <TextComponentV45.H3SemiBold role="heading" useI18n className="text-center">
        common:link_invalid:title
      </TextComponentV45.H3SemiBold>
      <TextComponentV45.BodyMRegular color={colorTokens.colorTextSubtitle} className="text-center">
        {`${t('common:link_invalid:description_1')} ${t('common:link_invalid:description_2')}`}
      </TextComponentV45.BodyMRegular>
      <TextComponentV45.BodyMRegular color={colorTokens.colorTextDisable} className="text-center">
        {t(time < 2 ? 'common:link_invalid:text_count_down' : 'common:link_invalid:text_count_down_s', {
          time,
        })}
      </TextComponentV45.BodyMRegular>
      <TextComponentV45.BodyMRegular className="text-center">
        <TextComponentV45.BodyMMedium role="link" color={colorTokens.colorTextLink} onPress={goOn}>
          {t('common:link_invalid:text_tap_here')}
        </TextComponentV45.BodyMMedium>
        {` ${t('common:link_invalid:text_automatically_redirected')}`}
      </TextComponentV45.BodyMRegular>
    </PanelScroll>
  );
}
