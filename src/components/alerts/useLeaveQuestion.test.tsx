import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react';
import { useEffect } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';

import { cancelAlert } from '../../baseComponents/AlertModal/alertActions';
import { isNavigationRefReady, rootNavigation, rootNavigationRef } from '../../navigation/navigation';
import { useModalStore } from '../../store/modalStore';
import { useLeaveQuestion } from './useLeaveQuestion';

const Stack = createNativeStackNavigator();
const Empty = () => null;
let finish = () => {};
function Form() {
  const close = useLeaveQuestion(true);
  useEffect(() => {
    finish = () => act(() => close());
  }, [close]);
  return null;
}

const inFront = () => rootNavigationRef.getCurrentRoute();
const report = (userId: string) => act(() => rootNavigation.navigate('report-user', { userId }));
const readPost = () => act(() => rootNavigation.navigate('post-detail', { post_id: '1' }));

beforeEach(() => {
  isNavigationRefReady.current = true;
  render(
    <NavigationContainer ref={rootNavigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="main" component={Empty} />
        <Stack.Screen name="report-user" component={Form} />
        <Stack.Screen name="post-detail" component={Empty} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  report('lan');
});

test('a form that was sent while its member is elsewhere is closed on the way back', () => {
  const sent = finish;
  readPost();
  sent();
  expect(inFront()?.name).toBe('post-detail');
  act(rootNavigation.goBack);
  expect(inFront()?.name).toBe('main');
});

test.each(['before', 'after'])('it opens for something else, be the answer there %s that', (time) => {
  const sent = finish;
  readPost();
  if (time === 'before') sent();
  report('grace');
  if (time === 'after') sent();
  expect(inFront()).toMatchObject({ name: 'report-user', params: { userId: 'grace' } });
  finish();
  expect(inFront()?.name).toBe('main');
});

test('each page with changes asks when something leads below them all', async () => {
  act(() => rootNavigation.push('report-user', { userId: 'grace' }));
  act(rootNavigation.popToTop);
  for (let asked = 0; asked < 2; asked++) {
    await vi.waitFor(() => expect(useModalStore.getState().alert.visible).toBe(true));
    act(cancelAlert); // discards
  }
  expect(inFront()?.name).toBe('main');
});
