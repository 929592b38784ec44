/*
 * Shows one login in detail and offers to end it. What it displays comes from the route params
 * that the device card passes on, not from the store, so the screen is a snapshot of the moment it
 * was opened. The store is used only for logging out, after askToLogOut has called back. The left
 * column names the system or phone type, and the right one the application, client, place and
 * times.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { formatLongTimeV2 } from '../../../components/Time/formatTime';
import { QAV_PLATFORM } from '../../../config/sharedConstants/commonCodes';
import { useLanguage, useT } from '../../../locales/i18n';
import type { ScreenProps } from '../../../navigation/routeParams';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { askToLogOut } from './askToLogOut';
import { DeviceIcon } from './DeviceIcon';
import { useDeviceManagement } from './deviceStore';
import { applicationLabel, clientOf } from './deviceTexts';
import { LastActivity } from './LastActivity';

/** One login, and the way to end it. */
export function ReviewSessionScreen({ route }: ScreenProps<'review-login-session'>) {
  const t = useT();
  const language = useLanguage();
  // Added to the button's bottom padding to keep it clear of the system area: an inset of 34 gives
  // 34 + 16 = 50.
  const { bottom } = useSafeAreaInsets();
  const [isLeaving, setLeaving] = useState(false);
  // The params may be missing altogether. The screen then still draws, with an empty name and no
  // session, and the log out button is disabled.
  const { item, name = '', platform, isCurrentSession = false } = route.params ?? {};
  // Tracks the view once per mount, whatever the params hold.
  useEffect(() => trackEvent({ event: TrackingEvent.DEVICE_DETAIL_VIEWED, sendWithUserId: true }), []);

  // Built from the device's platform and name, as the card passed them. Its osName is shown for
  // the web platform only, and its browserName only if the client is known.
  const client = clientOf({ platform, name });
  // Used only when the platform is not WEB, as the left column shows osName there. Any value other
  // than ANDROID gets the iOS text.
  const phone = t(platform === QAV_PLATFORM.ANDROID ? 'common:text_android' : 'common:text_ios');
  // Runs as the callback of askToLogOut, so the button shows loading from then until the store's
  // action has finished.
  const logOut = async () => {
    setLeaving(true);
    const { forceLogoutSession } = useDeviceManagement.getState().actions;
    // The fallback satisfies the type: without an item the button is disabled, so a press cannot
    // get here. The flag tells the store whether the session being ended is the one in use.
    await forceLogoutSession({ refreshTokenId: item?.refreshTokenId ?? '', isCurrentSession });
    setLeaving(false);
  };
  // Spread into the secondary lines so that they share one muted colour.
  const quiet = { color: colorTokens.colorTextSubtitle };
  return (
    <View testID="review_session" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        useI18n
        headerTitle={{ title: { text: 'settings:device_management:title_review_login_session' } }}
      />
      <View style={tw('flex-1 flex-row items-start gap-extraLarge p-large')}>
        <View style={[tw('items-center gap-small'), { maxWidth: '33%' }]}>
          <DeviceIcon platform={platform} />
          <TextComponentV45.BodyMSemiBold className="text-center">
            {platform === QAV_PLATFORM.WEB ? client.osName : phone}
          </TextComponentV45.BodyMSemiBold>
        </View>
        <View style={tw('flex-1 gap-tiny')}>
          <TextComponentV45.BodyMSemiBold>
            {t(applicationLabel(item?.application))}
          </TextComponentV45.BodyMSemiBold>
          <TextComponentV45.BodyMRegular {...quiet}>
            {client.isKnown ? client.browserName : name}
          </TextComponentV45.BodyMRegular>
          {Boolean(item?.location) && (
            <TextComponentV45.BodyMRegular {...quiet}>{item?.location}</TextComponentV45.BodyMRegular>
          )}
          <LastActivity isCurrent={isCurrentSession} time={item?.updatedAt} />
          {item?.issuedAt && (
            <TextComponentV45.BodyMRegular {...quiet} className="mt-base">
              {`${t('settings:device_management:text_first_login')} ${formatLongTimeV2(item.issuedAt, language)}`}
            </TextComponentV45.BodyMRegular>
          )}
        </View>
      </View>
      <View style={[tw('px-large'), { paddingBottom: bottom + 16 }]}>
        <ButtonV45.Destructive
          type="ghost"
          size="large"
          useI18n
          testID="review_session.log_out"
          loading={isLeaving}
          disabled={!item}
          onPress={() => askToLogOut('session', () => void logOut())}
        >
          settings:device_management:btn_log_out
        </ButtonV45.Destructive>
      </View>
    </View>
  );
}
