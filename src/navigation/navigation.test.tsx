import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { View } from 'react-native';
import { expect, test, vi } from 'vitest';

import {
  getActiveRouteState,
  getPreviousRoute,
  goHome,
  isFromNotificationScreen,
  isNavigationRefReady,
  pressCounter,
  rootNavigation,
  rootNavigationRef,
} from './navigation';
import { getIds } from './routeIds';

const Stack = createNativeStackNavigator();
const Empty = () => null;
const names = ['main', 'sign-in', 'sign-up', 'not-found', 'post-detail', 'user-profile'];
const opened = () => rootNavigationRef.getRootState()?.routes.map((route) => route.name);

function mount(first = 'main', isReady = true) {
  isNavigationRefReady.current = isReady;
  const screens = names.map((name) => <Stack.Screen key={name} name={name} component={Empty} />);
  render(
    <View {...pressCounter} testID="app">
      <NavigationContainer ref={rootNavigationRef}>
        <Stack.Navigator initialRouteName={first}>{screens}</Stack.Navigator>
      </NavigationContainer>
    </View>,
  );
}

test('navigate returns to an open route with new params', () => {
  mount();
  act(() => rootNavigation.navigate('post-detail', { post_id: '1' }));
  act(() => rootNavigation.push('user-profile', { userId: 'ann' }));
  act(() => rootNavigation.navigate('post-detail', { post_id: '2' }));
  expect(opened()).toEqual(['main', 'post-detail']);
  expect(rootNavigationRef.getCurrentRoute()?.params).toEqual({ post_id: '2' });
});

test('a call before the navigator is ready runs once, 100 ms later', () => {
  vi.useFakeTimers();
  mount('main', false);
  rootNavigation.push('post-detail', {});
  void act(() => vi.advanceTimersByTime(99));
  expect(opened()).toEqual(['main']);
  void act(() => vi.advanceTimersByTime(1000));
  expect(opened()).toEqual(['main', 'post-detail']);
});

test.each([
  ['leads to the newsfeed', () => {}, { screen: 'home' }],
  [
    'leaves those alone who press something meanwhile',
    () => fireEvent.mouseDown(screen.getByTestId('app'), { button: 0, buttons: 1 }),
    undefined,
  ],
])('going home %s', (_, meanwhile, params) => {
  vi.useFakeTimers();
  mount();
  act(() => rootNavigation.push('post-detail', {}));
  act(goHome);
  expect(opened()).toEqual(['main']);
  meanwhile();
  void act(() => vi.advanceTimersByTime(500));
  expect(rootNavigationRef.getCurrentRoute()?.params).toEqual(params);
});

test.each([
  ['drops the named routes and opens a new screen', ['sign-in', 'sign-up'], ['not-found', 'sign-in']],
  ['keeps an open screen, on top and with the new params', [], ['sign-up', 'not-found', 'sign-in']],
])('replaceListScreenByNewScreen %s', (_, dropped, expected) => {
  mount('sign-in');
  for (const name of ['sign-up', 'not-found'] as const) act(() => rootNavigation.push(name));
  const params = { invitedEmail: 'ann@example.com' };
  act(() => rootNavigation.replaceListScreenByNewScreen(dropped, { name: 'sign-in', params }));
  expect(opened()).toEqual(expected);
  expect(rootNavigationRef.getCurrentRoute()).toMatchObject({ name: 'sign-in', params });
});

test('a post that comes after another page leaves the other posts below it as they are', () => {
  mount();
  act(() => rootNavigation.push('post-detail', { post_id: '1' }));
  act(() => rootNavigation.push('user-profile', { userId: 'ann' }));
  const open = (post_id: string) =>
    act(() =>
      rootNavigation.replaceListScreenByNewScreen(['user-profile'], {
        name: 'post-detail',
        params: { post_id },
      }),
    );
  open('2');
  expect(opened()).toEqual(['main', 'post-detail', 'post-detail']);
  open('1');
  expect(opened()).toEqual(['main', 'post-detail', 'post-detail']);
  expect(rootNavigationRef.getCurrentRoute()?.params).toEqual({ post_id: '1' });
});

test('a link to a community’s membership policy leads to the page that is open', () => {
  const idOf = getIds['membership-policy-settings']!;
  const linked = { communityId: 'c', type: 'community' };
  expect(idOf({ params: linked })).toBe(idOf({ params: { ...linked, groupId: 'root' } }));
  expect(idOf({ params: { groupId: 'g', communityId: 'c', type: 'group' } })).toBe(
    idOf({ params: { groupId: 'g' } }),
  );
});

test('the focused and the previous route are found through tabs', () => {
  const tabs = (index: number) => ({ index, routes: [{ name: 'home' }, { name: 'notification' }] });
  const stack = (index: number) => ({
    index: 1,
    routes: [{ name: 'main', state: tabs(index) }, { name: 'post-detail' }],
  });
  const screen = (index: number) => ({ getState: () => stack(index) as never });
  expect(getActiveRouteState({ index: 0, routes: [{ name: 'main', state: tabs(1) }] })).toBe('notification');
  expect(getActiveRouteState({ routes: [{ name: 'main' }] })).toBeUndefined();
  expect([0, 1].map((index) => isFromNotificationScreen(screen(index)))).toEqual([false, true]);
  expect(getPreviousRoute(screen(0), 2)).toEqual({});
});
