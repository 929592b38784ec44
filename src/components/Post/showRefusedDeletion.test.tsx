import { fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeAll, expect, test } from 'vitest';

import { changeTexts } from '../../locales/i18n';
import { useModalStore } from '../../store/modalStore';
import { useMyPermissionsStore } from '../../store/myPermissionsStore';
import { showRefusedDeletion } from './showRefusedDeletion';

beforeAll(() => changeTexts('en'));
afterEach(() => {
  useModalStore.getState().reset();
  useMyPermissionsStore.getState().reset();
});

const groups = ['Bread', 'Salt', 'Soup', 'Rice', 'Tea'].map((name) => ({ id: name.toLowerCase(), name }));
const alert = () => useModalStore.getState().alert;

test.each([
  ['who may manage it, and offers to take it out of the others', true, 'common:text_remove'],
  ['others', false, 'common:btn_close'],
])('tells who keeps a post to %s', (_, mayManage, label) => {
  if (mayManage) {
    useMyPermissionsStore.setState((state) => {
      state.data = { groups: { tea: ['crud_post_article'] } } as typeof state.data;
    });
  }
  showRefusedDeletion({ id: 'p', audience: { groups } }, ['bread', 'salt', 'soup', 'rice', 'gone']);
  const { children, confirmLabel } = alert();
  expect(confirmLabel).toBe(label);
  render(children);
  const rows = () => screen.getAllByText(/•/).map(({ textContent }) => textContent);
  expect(rows()).toEqual([' • Bread', ' • Salt', ' • Soup', ' • +1 View more']);
  fireEvent.click(screen.getByText(/View more/));
  expect(rows()).toEqual([' • Bread', ' • Salt', ' • Soup', ' • Rice']);
});
