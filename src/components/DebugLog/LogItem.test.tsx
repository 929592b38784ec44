import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';

import { LogType } from '../../api/log';
import { getEnv } from '../../config/env';
import { useModalStore } from '../../store/modalStore';
import { LogItem } from './LogItem';

const copyText = vi.hoisted(() => vi.fn<(text: string) => void>());
vi.mock('../../platform/clipboard', () => ({ copyText }));

it('names a call by its path, and copies it', () => {
  const url = `${getEnv('ORVE_API')}/v1/content/posts`;
  const config = { method: 'post' as const, url, data: { content: 'a' } };
  const data = { config, status: 404, isError: true, data: { code: 'content.not_found' } };
  render(<LogItem entry={{ type: LogType.API, id: 1, createdAt: '10:00', data }} />);
  screen.getByText('POST /v1/content/posts');
  screen.getByText('Error Code: 404');
  fireEvent.click(screen.getByRole('button', { name: 'Copy' }));
  const copied: unknown = JSON.parse(copyText.mock.lastCall![0]);
  expect(copied).toEqual({ url, request: { content: 'a' }, reponse: { code: 'content.not_found' } });
  expect(useModalStore.getState().toast?.content).toBe('common:text_copied');
});
