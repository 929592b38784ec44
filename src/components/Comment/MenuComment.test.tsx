import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { isNavigationRefReady, rootNavigation, rootNavigationRef } from '../../navigation/navigation';
import { useModalStore } from '../../store/modalStore';
import { MenuComment } from './MenuComment';

const Stack = createNativeStackNavigator();
const Empty = () => null;

test.each([
  ['edit_comment', true, 'edit-comment', false],
  ['report_comment', false, 'post-detail', true],
])('%s opens nothing over a page to which one has gone meanwhile', (row, isActor, expected, hasSheet) => {
  vi.useFakeTimers();
  isNavigationRefReady.current = true;
  const Post = () => <MenuComment commentId="1" postId="2" isActor={isActor} onPressDelete={() => {}} />;
  render(
    <NavigationContainer ref={rootNavigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="post-detail" component={Post} />
        <Stack.Screen name="edit-comment" component={Empty} />
        <Stack.Screen name="user-profile" component={Empty} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const choose = () => fireEvent.click(screen.getByTestId(`menu_item_${row}`));
  const standing = () => {
    void act(() => vi.advanceTimersByTime(1000));
    return [rootNavigationRef.getCurrentRoute()?.name, useModalStore.getState().modal !== undefined];
  };
  choose();
  act(() => rootNavigation.navigate('user-profile', {}));
  expect(standing()).toEqual(['user-profile', false]);
  act(() => rootNavigation.goBack());
  choose();
  expect(standing()).toEqual([expected, hasSheet]);
  useModalStore.getState().reset();
});
