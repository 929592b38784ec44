import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { Text, TextInput } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { beforeEach, expect, test, vi } from 'vitest';

import { PortalHost } from '../layer/Portal';
import { BaseBottomSheet, type BaseBottomSheetProps } from './BaseBottomSheet';
import type { SheetHandle } from './sheetTypes';

beforeEach(() => void vi.useFakeTimers());

const initialMetrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};
const pass = (time: number) => act(() => void vi.advanceTimersByTime(time));
const text = () => screen.queryByRole('dialog')?.textContent;

function show(given: BaseBottomSheetProps) {
  const modalizeRef = createRef<SheetHandle>();
  const draw = (props: BaseBottomSheetProps) => (
    <SafeAreaProvider initialMetrics={initialMetrics}>
      <BaseBottomSheet modalizeRef={modalizeRef} {...props} />
      <PortalHost />
    </SafeAreaProvider>
  );
  const { rerender } = render(draw(given));
  return { sheet: modalizeRef, change: (props: BaseBottomSheetProps) => rerender(draw(props)) };
}

test('opens by its flag, and keeps its content until it has moved away', () => {
  const calls: string[] = [];
  const log = (name: string) => () => void calls.push(name);
  const callbacks = { onOpened: log('opened'), onClose: log('close'), onClosed: log('closed') };
  const { sheet, change } = show({ isOpen: true, ContentComponent: <Text>A</Text>, ...callbacks });
  pass(49);
  expect(text()).toBeUndefined();
  pass(1);
  expect(text()).toBe('A');
  change({ isOpen: false }); // as stores do that forget a sheet as soon as it closes
  pass(1000);
  expect(text()).toBe('A');
  act(() => sheet.current!.close());
  expect([text(), ...calls]).toEqual(['A', 'opened', 'close']);
  pass(1000);
  expect([text(), ...calls]).toEqual([undefined, 'opened', 'close', 'closed']);
});

test('stays away when it is closed before it has opened', () => {
  const { change } = show({ isOpen: true, ContentComponent: <Text>A</Text> });
  change({ isOpen: false, ContentComponent: <Text>A</Text> });
  pass(1000);
  expect(text()).toBeUndefined();
});

test('comes back with the new content when it is opened while it leaves', () => {
  const onClosed = vi.fn<() => void>();
  const { sheet, change } = show({ isOpen: true, ContentComponent: <Text>A</Text> });
  pass(1000);
  change({ isOpen: false });
  act(() => sheet.current!.close());
  pass(100);
  change({ isOpen: true, ContentComponent: <Text>B</Text>, onClosed });
  pass(1000);
  expect(text()).toBe('B');
  expect(onClosed).not.toHaveBeenCalled();
});

test.each([
  [undefined, undefined],
  [false, 'A'],
])('with closeOnOverlayTap %s a press outside leaves %s', (closeOnOverlayTap, left) => {
  const { sheet } = show({ ContentComponent: <Text>A</Text>, closeOnOverlayTap });
  act(() => sheet.current!.open());
  fireEvent.click(screen.getByTestId('bottom_sheet.overlay'));
  pass(1000);
  expect(text()).toBe(left);
});

test('shows its list in place of its content', () => {
  const { sheet } = show({
    ContentComponent: <Text>A</Text>,
    flatListProps: { data: ['B'], renderItem: ({ item }) => <Text>{item}</Text> },
  });
  act(() => sheet.current!.open());
  expect(text()).toBe('B');
});

test('Escape closes it, also from within a field, but not while a word is being composed', () => {
  show({ isOpen: true, ContentComponent: <TextInput aria-label="Name" /> });
  pass(1000);
  const press = (isComposing: boolean) => {
    fireEvent.keyDown(screen.getByRole('textbox'), { key: 'Escape', isComposing });
    pass(1000);
    return text();
  };
  expect([press(true), press(false)]).toEqual(['', undefined]);
});

test('gives the page back as soon as it leaves, and takes it again when it is opened meanwhile', () => {
  const field = document.body.appendChild(document.createElement('input'));
  field.focus();
  const content = { ContentComponent: <TextInput aria-label="Name" /> };
  const { sheet, change } = show({ isOpen: true, ...content });
  pass(1000);
  expect(document.activeElement).not.toBe(field);
  change({ isOpen: false });
  act(() => sheet.current!.close());
  expect(document.activeElement).toBe(field);
  change({ isOpen: true, ...content });
  pass(1000);
  expect(document.activeElement).not.toBe(field);
  field.remove();
});
