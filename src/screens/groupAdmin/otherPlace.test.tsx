import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator as createStackNavigator } from '@react-navigation/native-stack';
import { act, render, waitFor } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { afterAll, beforeAll, expect, test } from 'vitest';

import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { useCreateInnerGroup } from '../../store/groups/createInnerGroupStore';
import { CreateInnerGroupScreen } from './create/CreateInnerGroupScreen';
import { ReportCommunityScreen } from './report/ReportCommunityScreen';
import { useReportCommunityStore } from './report/reportCommunityStore';

let backend: Awaited<ReturnType<typeof startBackend>>;
beforeAll(async () => {
  backend = await startBackend();
  await signInAs();
});
afterAll(() => backend.stop());

const Stack = createStackNavigator();
const insets = { top: 0, bottom: 0, left: 0, right: 0 };

test.each([
  [
    'group',
    CreateInnerGroupScreen,
    () => useCreateInnerGroup.getState().actions.setValueGroupName('Pie Crusts'),
    () => useCreateInnerGroup.getState().groupName.value,
  ],
  [
    'report',
    ReportCommunityScreen,
    () => useReportCommunityStore.getState().actions.setDescription('They sell seeds.'),
    () => useReportCommunityStore.getState().description || undefined,
  ],
])('a half-written %s is not carried over to another community', async (_, page, write, written) => {
  const [one, other] = [...backend.state.groups.values()].filter(({ isCommunity }) => isCommunity);
  const place = ({ id, communityId }: typeof one & {}) => ({ type: 'community', groupId: id, communityId });
  const navigation = createNavigationContainerRef<{ page: object }>();
  render(
    <SafeAreaProvider initialMetrics={{ insets, frame: { x: 0, y: 0, width: 390, height: 844 } }}>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="page" component={page as never} initialParams={place(one!)} />
        </Stack.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>,
  );
  act(write);
  expect(written()).toBeTruthy();
  act(() => navigation.navigate('page', place(other!)));
  await waitFor(() => expect(written()).toBeUndefined());
});
