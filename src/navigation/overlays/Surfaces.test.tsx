import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { PortalHost } from '../../baseComponents/layer/Portal';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { changeTexts } from '../../locales/i18n';
import { errorHandler } from '../../start/errorHandler';
import { showToast, useModalStore } from '../../store/modalStore';
import { resetAllStores } from '../../store/ofMember';
import { OnError, Recovery } from '../Recovery';
import { Surfaces } from './Surfaces';

const initialMetrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};
const state = () => useModalStore.getState();
const pass = (time = 1000) => act(() => void vi.advanceTimersByTime(time));

beforeAll(() => changeTexts('en'));
beforeEach(() => {
  vi.useFakeTimers();
  state().reset();
  render(
    <SafeAreaProvider initialMetrics={initialMetrics}>
      <OnError value={(error) => errorHandler(error, true)}>
        <Surfaces />
        <Recovery>
          <PortalHost />
        </Recovery>
      </OnError>
    </SafeAreaProvider>,
  );
});

test('a toast runs its action once, and is gone', () => {
  const onButtonPress = vi.fn<() => void>();
  act(() => showToast({ content: 'Removed', buttonText: 'Undo', onButtonPress }));
  fireEvent.click(screen.getByRole('button', { name: 'Undo' }));
  expect(onButtonPress).toHaveBeenCalledOnce();
  expect(screen.queryByText('Removed')).toBeNull();
});

test('a toast stands above the large buttons of the sheet in front', async () => {
  const tops: Record<string, number> = { Change: 724, Cancel: 784, Help: 200 };
  vi.spyOn(document.documentElement, 'clientHeight', 'get').mockReturnValue(844);
  act(() => void window.dispatchEvent(new Event('resize')));
  vi.spyOn(Element.prototype, 'getBoundingClientRect').mockImplementation(function (this: Element) {
    return new DOMRect(0, tops[this.textContent] ?? 0, 300, 48);
  });
  const bottomOf = async (content: string) => {
    act(() => showToast({ content }));
    await act(() => vi.advanceTimersByTimeAsync(100));
    return screen.getByText(content).closest<HTMLElement>('[role=status]')!.style.bottom;
  };
  const atRest = await bottomOf('Alone');
  const ContentComponent = Object.keys(tops).map((name) => (
    <ButtonV45.Primary key={name} size="large">
      {name}
    </ButtonV45.Primary>
  ));
  act(() => state().actions.showModal({ isOpen: true, ContentComponent: <>{ContentComponent}</> }));
  pass();
  expect([atRest, await bottomOf('Above')]).toEqual(['72px', '128px']);
});

test('a sheet leaves, and calls back, whoever closes it', () => {
  const onClosed = vi.fn<() => void>();
  act(() =>
    state().actions.showModal({ isOpen: true, ContentComponent: <Text>A</Text>, props: { onClosed } }),
  );
  pass();
  fireEvent.click(screen.getByTestId('bottom_sheet.overlay'));
  expect(state().modal).toBeUndefined();
  pass();
  expect(screen.queryByText('A')).toBeNull();
  act(() =>
    state().actions.showModal({ isOpen: true, ContentComponent: <Text>B</Text>, props: { onClosed } }),
  );
  pass();
  act(() => state().actions.hideModal());
  pass();
  expect(screen.queryByText('B')).toBeNull();
  expect(onClosed).toHaveBeenCalledTimes(2);
});

test('a modal over the whole screen takes the place of a sheet, and stays', () => {
  act(() => state().actions.showModal({ isOpen: true, ContentComponent: <Text>A</Text> }));
  pass();
  act(() =>
    state().actions.showModal({
      isOpen: true,
      isFullScreen: true,
      closeOutSide: false,
      ContentComponent: <Text>B</Text>,
    }),
  );
  pass();
  expect([screen.queryByText('A'), screen.queryByText('B')?.textContent]).toEqual([null, 'B']);
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  expect(state().modal).toBeDefined();
});

test('a menu stays open until its row closes it', () => {
  const { showBottomList, hideBottomList } = state().actions;
  const onPress = vi.fn<() => void>();
  act(() =>
    showBottomList({
      data: [
        { title: 'Edit', onPress },
        { title: 'Delete', onPress: hideBottomList },
      ],
    }),
  );
  pass();
  fireEvent.click(screen.getByRole('button', { name: 'Edit' }));
  pass();
  expect(onPress).toHaveBeenCalledOnce();
  fireEvent.click(screen.getByRole('button', { name: 'Delete' }));
  pass();
  expect(screen.queryByText('Edit')).toBeNull();
});

const Broken = () => {
  throw new Error('no such field');
};
test.each([
  ['a sheet', () => state().actions.showModal({ isOpen: true, ContentComponent: <Broken /> })],
  ['the alert', () => state().actions.showAlert({ title: 'Leave?', content: 'x', ContentComponent: Broken })],
])('an error in %s leaves the offer to restart, which nothing takes away', (_, raise) => {
  vi.spyOn(console, 'error').mockReturnValue();
  act(raise);
  pass();
  resetAllStores();
  act(() => state().actions.showAlert({ title: 'Your session has ended' }));
  pass();
  expect(screen.getByRole('alertdialog').textContent).toContain('no such field');
  expect(screen.getByText('Restart')).toBeTruthy();
  act(() => showToast({ content: 'Saved' }));
  expect(screen.getByText('Saved')).toBeTruthy();
});
