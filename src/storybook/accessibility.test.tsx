/// <reference types="vite/client" />
import { fireEvent, render, screen } from '@testing-library/react';
import axe from 'axe-core';
import type { ComponentType } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { PortalHost } from '../baseComponents/layer/Portal';
import { changeTexts } from '../locales/i18n';
import { Surfaces } from '../navigation/overlays/Surfaces';
import { useModalStore } from '../store/modalStore';
import { useNetworkStore } from '../store/networkStore';

type Stories = Record<string, ComponentType>;
const stories = import.meta.glob<Stories>(['../**/*.stories.tsx', './foundations/{Buttons,Texts}.tsx']);
const raising = import.meta.glob<Stories>('../**/{AlertModal,BottomSheet,Overlays}.stories.tsx');

const initialMetrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};
const draw = (Story: ComponentType) =>
  render(
    <SafeAreaProvider initialMetrics={initialMetrics}>
      <Story />
      <Surfaces />
      <PortalHost />
    </SafeAreaProvider>,
  );

/** What needs a layout, such as contrasts, only a real browser can judge. */
async function findFaults(place: string) {
  const { violations } = await axe.run(document.body, {
    runOnly: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa'],
    rules: { 'color-contrast': { enabled: false }, 'scrollable-region-focusable': { enabled: false } },
    resultTypes: ['violations'],
  });
  return violations.flatMap(({ id, nodes }) => nodes.map(({ html }) => `${place}: ${id} in ${html}`));
}

beforeAll(() => changeTexts('en'));
const reset = () => [useModalStore, useNetworkStore].forEach((store) => store.getState().reset());
beforeEach(() => {
  reset();
  // Nearly all of the time would go into looking up what the style sheet says of each element.
  vi.spyOn(window, 'getComputedStyle').mockImplementation((element) => (element as HTMLElement).style);
});

test('the check finds a button without a name', async () => {
  draw(() => <button type="button" />);
  expect(await findFaults('here')).toEqual(['here: button-name in <button type="button"></button>']);
});

test.each(Object.entries(stories))('%s', async (_, load) => {
  const faults: string[] = [];
  for (const [name, Story] of Object.entries(await load())) {
    const { unmount } = draw(Story);
    faults.push(...(await findFaults(name)));
    unmount();
  }
  expect(faults).toEqual([]);
});

test.each(Object.entries(raising))('%s, raised', async (_, load) => {
  const faults: string[] = [];
  for (const Story of Object.values(await load())) {
    for (let place = 0, count = 1; place < count; place++) {
      const { unmount } = draw(Story);
      const buttons = screen.getAllByRole('button');
      count = buttons.length;
      const button = buttons[place]!;
      fireEvent.click(button);
      faults.push(...(await findFaults(button.textContent)));
      unmount();
      reset();
    }
  }
  expect(faults).toEqual([]);
});
