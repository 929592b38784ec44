import { beforeEach, describe, expect, it, vi } from 'vitest';

import { showAlert, showToast, showToastError, useModalStore } from './modalStore';

const state = () => useModalStore.getState();
beforeEach(() => {
  vi.useFakeTimers();
  state().reset();
});

describe('a toast', () => {
  it.each([
    [undefined, 5000],
    [0, 5000],
    [2000, 2000],
  ])('with the duration %s stays %i ms', (duration, stays) => {
    showToast({ content: 'a', duration });
    vi.advanceTimersByTime(stays - 1);
    expect(state().toast?.content).toBe('a');
    vi.advanceTimersByTime(1);
    expect(state().toast).toBeUndefined();
  });

  it('takes the place of another and has its full time', () => {
    showToast({ content: 'a' });
    vi.advanceTimersByTime(1000);
    showToast({ content: 'b' });
    vi.advanceTimersByTime(4999);
    expect(state().toast?.content).toBe('b');
    state().actions.clearToast();
    expect(vi.getTimerCount()).toBe(0);
  });

  it('outlives its member only when it neither offers anything nor names them', () => {
    showToast({ content: 'a' });
    state().actions.lowerAll();
    expect(state().toast?.content).toBe('a');
    showToast({ content: 'b', buttonText: 'common:text_undo', onButtonPress: vi.fn<() => void>() });
    state().actions.lowerAll();
    expect(state().toast).toBeUndefined();
    showToast({ content: 'c', profileParams: { fullName: 'Grace' } });
    state().actions.lowerAll();
    expect(state().toast).toBeUndefined();
  });

  it.each([
    ['the first error', { meta: { message: 'b', errors: [{ message: 'a' }] } }, 'a'],
    ['the message', { code: 'x', meta: { message: 'b' } }, 'b'],
    ['what a wrapped failure says', { error: { meta: { message: 'c' } } }, 'c'],
    ['that something went wrong', new Error('x is undefined'), 'common:text_error_message'],
    ['nothing without an answer', { code: 0, meta: { message: 'b' } }, undefined],
  ])('of a failure says %s', (_, failure, content) => {
    showToastError(failure);
    expect(state().toast?.content).toBe(content);
  });
});

it('keeps the options of an alert that is still up, and forgets them with it', () => {
  showAlert({ title: 'a', cancelLabel: 'no', confirmBtnProps: { danger: true } });
  showAlert({ title: 'b' });
  expect(state().alert).toMatchObject({ visible: true, title: 'b', cancelLabel: 'no' });
  state().actions.hideAlert();
  expect(state().alert).toMatchObject({ visible: false, title: '', cancelLabel: '' });
  expect(state().alert).not.toHaveProperty('confirmBtnProps');
});

it('never runs the handlers of an alert that another has replaced', () => {
  const leave = vi.fn<() => void>();
  showAlert({ onConfirm: leave, onCancel: leave, onDismiss: leave });
  showAlert({ title: 'Something went wrong' });
  const { onConfirm, onCancel, onDismiss } = state().alert;
  onConfirm?.();
  onCancel?.();
  onDismiss?.();
  expect(leave).not.toHaveBeenCalled();
  expect(onConfirm).toBeDefined();
});

it('closes a question for a link unless that does something', () => {
  const isAsked = (options: object) => {
    state().actions.hideAlert();
    showAlert({ title: 'Delete it?', cancelBtn: true, onConfirm: () => {}, ...options });
    state().actions.makeWay();
    return state().alert.visible;
  };
  // Whether to leave the page below, answered above the next one, would close that.
  expect([{}, { onCancel: () => {} }].map(isAsked)).toEqual([false, false]);
  const others = [{ onDismiss: () => {} }, { onConfirm: null }, { cancelBtn: false }];
  expect(others.map(isAsked)).toEqual([true, true, true]);
});
