/*
 * Lists the devices where the account is signed in. The device store is handed whole to PlaceList,
 * which draws a DeviceItem for each id and calls back to load or refresh. The closing line appears
 * only when the store has no next page.
 */
import { useEffect } from 'react';
import { View } from 'react-native';

import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { PlaceList } from '../../../components/group/PlaceList';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { CardsPlaceholder } from './CardsPlaceholder';
import { DeviceItem } from './DeviceItem';
import { useDeviceManagement } from './deviceStore';
import { SeenAll } from './SeenAll';

/**
 * Kept outside the component so that the list gets the same function on each render.
 */
const drawDevice = (id: string) => <DeviceItem id={id} />;

/** Where the account is signed in, and the way to end that. */
export function DeviceManagementScreen() {
  const devices = useDeviceManagement();
  const { reset } = devices;
  // Depends on reset alone, since depending on the whole store would track the view again at each
  // store change.
  useEffect(() => {
    trackEvent({ event: TrackingEvent.DEVICE_MANAGEMENT_VIEWED, sendWithUserId: true });
    // Returned, not called: React runs it as the cleanup when the screen goes away.
    return reset;
  }, [reset]);
  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        useI18n
        headerTitle={{ title: { text: 'settings:title_device_management' } }}
      />
      <PlaceList
        testID="device_management"
        isRenewed
        list={devices}
        renderItem={drawDevice}
        onLoad={(isRefresh) => devices.actions.getMyDevice(isRefresh)}
        gap={8}
        rowHeight={190}
        header={<View style={tw('h-large')} />}
        placeholder={<CardsPlaceholder />}
        empty={<View />}
        footer={devices.hasNextPage ? undefined : <SeenAll />}
      />
    </View>
  );
}
