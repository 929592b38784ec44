import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';

import { tabScreens } from './screens';

const Tabs = createBottomTabNavigator();

export function MainTabs() {
  return (
    <Tabs.Navigator screenOptions={{ headerShown: false }} backBehavior="history">
      {Object.entries(tabScreens).map(([name, { component }]) => (
        <Tabs.Screen key={name} name={name} component={component} />
      ))}
    </Tabs.Navigator>
  );
}
