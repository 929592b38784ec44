/*
 * Draws one signed-in device as a card, with its sessions below. The card gets only an id and
 * reads the record from the device store, so it follows changes there. Position carries meaning:
 * the first id in the store counts as the device in hand, and its first session as the current
 * one, so the order the store keeps must not be changed lightly. Logging out passes through
 * askToLogOut before it reaches the store, while pressing a session opens its review screen.
 */
import { useState } from 'react';
import { View } from 'react-native';

import type { DeviceRecord, DeviceSessionRecord } from '../../../api/authTypes';
import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { DividerV45 } from '../../../baseComponents/v4.5/Divider/DividerV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { rootNavigation } from '../../../navigation/navigation';
import { askToLogOut } from './askToLogOut';
import { ClientName } from './ClientName';
import { DeviceIcon } from './DeviceIcon';
import { useDeviceManagement } from './deviceStore';
import { applicationLabel } from './deviceTexts';
import { LastActivity } from './LastActivity';

interface SessionItemProps {
  item: DeviceSessionRecord;
  device: DeviceRecord;
  /**
   * Worked out by DeviceItem from position: true just for the first session of the first device.
   */
  isCurrentSession: boolean;
}

/**
 * The review screen draws from these route params, so a renamed key must change there as well.
 * Name and platform come from the device and travel along with the session.
 */
const SessionItem = ({ item, device: { name, platform }, isCurrentSession }: SessionItemProps) => (
  <TouchableFade
    testID={`device_session.${item.refreshTokenId}`}
    activeOpacity={0.5}
    onPress={() =>
      rootNavigation.navigate('review-login-session', { item, name, platform, isCurrentSession })
    }
    style={tw('flex-row items-center gap-small')}
  >
    <View style={tw('flex-1 gap-xSmall')}>
      <TextComponentV45.BodyMSemiBold useI18n>
        {applicationLabel(item.application)}
      </TextComponentV45.BodyMSemiBold>
      {Boolean(item.location) && (
        <TextComponentV45.BodySRegular color={colorTokens.colorTextSubtitle}>
          {item.location}
        </TextComponentV45.BodySRegular>
      )}
      <LastActivity isCurrent={isCurrentSession} time={item.updatedAt} />
    </View>
    <Icon icon="iconChevronRight" size={16} />
  </TouchableFade>
);

/** A device that is signed in, with its logins. The first one is the device in hand. */
export function DeviceItem({ id }: { id: string }) {
  const item = useDeviceManagement((state) => state.items[id]);
  // The selector yields a boolean, so a change in ids redraws the card only if this answer flips.
  // With ids a and b, card a gets true and card b false.
  const isCurrentDevice = useDeviceManagement((state) => state.ids[0] === id);
  const [isLeaving, setLeaving] = useState(false);
  // The record can be absent while the id is still being drawn. This return has to stay below the
  // hooks, whose order must not vary between renders.
  if (!item) return null;
  // Handed to askToLogOut as a callback, so the button starts loading when that calls it, not at
  // the press.
  const logOut = async () => {
    setLeaving(true);
    // Read at the moment of use, so the card does not subscribe to the actions.
    const { forceLogoutDevice } = useDeviceManagement.getState().actions;
    await forceLogoutDevice({ deviceId: item.deviceId, isCurrentDevice });
    setLeaving(false);
  };
  return (
    <View
      testID={`device.${item.deviceId}`}
      style={tw('mx-large p-large gap-large rounded-lg border border-colorBorder bg-colorBackgroundPrimary')}
    >
      <View style={tw('flex-row items-center gap-base')}>
        <DeviceIcon platform={item.platform} />
        <View style={tw('flex-1')}>
          <ClientName {...item} />
        </View>
        <ButtonV45.Destructive
          type="ghost"
          useI18n
          testID={`device.${item.deviceId}.log_out`}
          loading={isLeaving}
          onPress={() => askToLogOut('device', () => void logOut())}
        >
          settings:device_management:btn_log_out
        </ButtonV45.Destructive>
      </View>
      {item.sessions?.map((session, place) => (
        <View key={session.refreshTokenId} style={tw('gap-base')}>
          {place > 0 && <DividerV45 />}
          <SessionItem item={session} device={item} isCurrentSession={isCurrentDevice && place === 0} />
        </View>
      ))}
    </View>
  );
}
