import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { Header } from '../../baseComponents/Header/Header';
import { tw } from '../../baseComponents/v4.5/tw';
import { showMenu } from '../../components/showMenu';
import { rootNavigation } from '../../navigation/navigation';
import type { ScreenProps } from '../../navigation/routeParams';
import { useNotificationStore } from '../../store/notificationStore';
import { afterPaint } from '../../utils/afterPaint';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { NotificationList } from './NotificationList';
import { notificationMenuData } from './notificationTabs';
import { ScrollableTabBar } from './ScrollableTabBar';
import { showNotificationData } from './showNotificationData';

const openMenu = () =>
  showMenu([
    {
      icon: 'MessageCheck',
      title: 'notification:mark_all_as_read',
      act: () => useNotificationStore.getState().actions.markAsReadAll('ALL'),
    },
    {
      icon: 'Gear',
      title: 'notification:notification_settings:title',
      act: () => rootNavigation.navigate('noti-settings'),
    },
  ]);

function changeTab(index: number) {
  trackEvent({ event: notificationMenuData[index]?.event, sendWithUserId: true });
}

/** The notification centre: a tab, and a page for links that lead into it. */
export function NotificationScreen({ route }: ScreenProps<'notification'>) {
  const isTab = useNavigation().getState()?.type === 'tab';
  const [activeIndex, setActiveIndex] = useState(0);
  const notificationData = route.params?.notificationData;

  useFocusEffect(() => afterPaint(() => void useNotificationStore.getState().actions.markAsSeenAll()));
  // Each press on a link brings a record of its own, also when it says the same.
  useEffect(() => {
    if (notificationData) showNotificationData(notificationData);
  }, [notificationData]);

  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <Header
        title="tabs:notification"
        useI18n
        hideBack={isTab}
        removeBorderAndShadow
        icon="menu"
        onPressIcon={openMenu}
        style={isTab && { paddingLeft: 8 }}
      />
      <ScrollableTabBar
        data={notificationMenuData}
        activeIndex={activeIndex}
        onChangeTab={(index) => {
          setActiveIndex(index);
          changeTab(index);
        }}
        renderPage={(index) => {
          const { type, key } = notificationMenuData[index]!;
          return <NotificationList type={type} keyValue={key} isActive={index === activeIndex} />;
        }}
      />
    </View>
  );
}
