import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { Header } from '../../baseComponents/Header/Header';
import { tw } from '../../baseComponents/v4.5/tw';
import { rootNavigation } from '../../navigation/navigation';
import type { ScreenProps } from '../../navigation/routeParams';
import { useModalStore } from '../../store/modalStore';
import { useNotificationStore } from '../../store/notificationStore';
import { afterPaint } from '../../utils/afterPaint';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { NotificationList } from './NotificationList';
import { notificationMenuData } from './notificationTabs';
import { ScrollableTabBar } from './ScrollableTabBar';
import { showNotificationData } from './showNotificationData';

function showMenu() {
  const { showBottomList, hideBottomList } = useModalStore.getState().actions;
  const closing = (act: () => unknown) => () => {
    hideBottomList();
    void act();
  };
  showBottomList({
    data: [
      {
        leftIcon: 'MessageCheck',
        title: 'notification:mark_all_as_read',
        onPress: closing(() => useNotificationStore.getState().actions.markAsReadAll('ALL')),
      },
      {
        leftIcon: 'Gear',
        title: 'notification:notification_settings:title',
        onPress: closing(() => rootNavigation.navigate('noti-settings')),
      },
    ],
  });
}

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
        onPressIcon={showMenu}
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
