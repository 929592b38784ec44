import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator as createStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { afterAll, beforeAll, expect, test } from 'vitest';

import { startBackend } from '../../../../test/backend';
import { signInAs } from '../../../../test/member';
import { changeTexts } from '../../../locales/i18n';
import { useSeries } from '../../../store/content/seriesStore';
import { CreateSeriesScreen } from './CreateSeriesScreen';

let backend: Awaited<ReturnType<typeof startBackend>>;
beforeAll(async () => {
  await changeTexts('en');
  backend = await startBackend();
  await signInAs();
});
afterAll(() => backend.stop());

const Stack = createStackNavigator();

test('what is typed stays when the series is loaded anew', async () => {
  const series = [...backend.state.contents.values()].find(
    ({ title }) => title === 'What to do with leftovers',
  )!;
  const insets = { top: 0, bottom: 0, left: 0, right: 0 };
  const { getSeriesDetail } = useSeries.getState().actions;
  await getSeriesDetail(series.id);
  render(
    <SafeAreaProvider initialMetrics={{ insets, frame: { x: 0, y: 0, width: 390, height: 844 } }}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen
            name="create-series"
            component={CreateSeriesScreen as never}
            initialParams={{ seriesId: series.id }}
          />
        </Stack.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>,
  );
  const title = await screen.findByDisplayValue(series.title!);
  fireEvent.change(title, { target: { value: 'Leftovers' } });
  expect(useSeries.getState().data.title).toBe('Leftovers');
  series.updatedAt++;
  await getSeriesDetail(series.id);
  await waitFor(() => expect(screen.getByDisplayValue('Leftovers')).toBeTruthy());
  expect(screen.getByTestId('create_series.save').getAttribute('aria-disabled')).not.toBe('true');
});
