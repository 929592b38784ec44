import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { isNavigationRefReady, rootNavigation, rootNavigationRef } from '../../navigation/navigation';
import { useOnboardingStore } from '../../store/session/onboardingStore';
import { useInvitedPlace } from './useInvitedPlace';

const Stack = createNativeStackNavigator();
const Empty = () => null;
function Home() {
  useInvitedPlace();
  return null;
}

test('an invited member who has gone on sees the place that invited them once they come home', () => {
  vi.useFakeTimers();
  isNavigationRefReady.current = true;
  render(
    <NavigationContainer ref={rootNavigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="main" component={Home} />
        <Stack.Screen name="create-post" component={Empty} />
        <Stack.Screen name="community-detail" component={Empty} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const pass = () => void act(() => vi.advanceTimersByTime(1000));
  const inFront = () => rootNavigationRef.getCurrentRoute()?.name;
  act(() => useOnboardingStore.getState().actions.setCommunityId('1'));
  act(() => rootNavigation.navigate('create-post'));
  pass();
  expect(inFront()).toBe('create-post');
  act(() => rootNavigation.goBack());
  pass();
  expect(inFront()).toBe('community-detail');
  act(() => rootNavigation.goBack());
  pass();
  expect(inFront()).toBe('main');
});
