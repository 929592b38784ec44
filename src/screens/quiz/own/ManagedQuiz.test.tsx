import { fireEvent, render, screen } from '@testing-library/react';
import { beforeAll, expect, test, vi } from 'vitest';

import type { QuizReference } from '../../../api/contentTypes';
import { changeTexts } from '../../../locales/i18n';
import { useModalStore } from '../../../store/modalStore';
import { ManagedQuiz } from './ManagedQuiz';

beforeAll(() => changeTexts('en'));

const show = (quiz: Partial<QuizReference>) => {
  const onDelete = vi.fn<(id: string) => void>();
  render(
    <ManagedQuiz quiz={{ id: 'q', ...quiz }} contentId="c" onEdit={() => undefined} onDelete={onDelete} />,
  );
  return onDelete;
};
const isAlive = (name: string) => !screen.getByRole<HTMLButtonElement>('button', { name }).disabled;

test.each([
  ['PENDING', 'The quiz is awaiting processing', false, false],
  ['PROCESSING', 'The quiz is being processed', false, false],
  ['FAILED', 'The quiz processing failed', false, true],
  ['PROCESSED', 'The quiz generated successfully', true, true],
])('a draft that is %s', (genStatus, text, canEdit, canDelete) => {
  show({ status: 'DRAFT', genStatus });
  screen.getByText(text);
  expect([isAlive('Edit'), isAlive('Delete')]).toEqual([canEdit, canDelete]);
});

test.each([
  [1, 2, ['Passed: 33%', 'Failed: 67%', 'View report']],
  [1, 7, ['Passed: 13%', 'Failed: 88%', 'View report']],
  [0, 0, ['No results yet.']],
])('%i passed and %i failed', (passParticipants, failParticipants, texts) => {
  show({ status: 'PUBLISHED', stats: { passParticipants, failParticipants } });
  for (const text of texts) screen.getByText(text);
  expect(screen.queryAllByText(/Passed/)).toHaveLength(texts.length > 1 ? 1 : 0);
});

test('it is deleted only after a question', () => {
  const onDelete = show({ status: 'DRAFT', genStatus: 'PROCESSED' });
  fireEvent.click(screen.getByRole('button', { name: 'Delete' }));
  expect(onDelete).not.toHaveBeenCalled();
  useModalStore.getState().alert.onConfirm?.();
  expect(onDelete).toHaveBeenCalledWith('q');
  useModalStore.getState().reset();
});
