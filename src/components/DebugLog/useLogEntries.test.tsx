import { act, renderHook } from '@testing-library/react';
import { expect, it } from 'vitest';

import { EVENT_LOGGER_TAG, logExchange, LogType } from '../../api/log';
import { apiProviders } from '../../api/providers';
import { deviceEvents } from '../../platform/deviceEvents';
import { useLogEntries } from './useLogEntries';

const answer = (url: string, data: object = {}) =>
  act(() => logExchange({ provider: apiProviders.orve, url, data: { password: 'a' } }, 200, data));

it('holds the last 200 answers, without their secrets', () => {
  const { result } = renderHook(useLogEntries);
  for (let number = 1; number <= 201; number++) answer(`${number}`, { id_token: 'b' });
  const { entries } = result.current;
  expect(entries).toHaveLength(200);
  expect(entries[0]?.data.config).toMatchObject({ url: '2', data: { password: '***' } });
  expect(entries[0]?.data.data).toEqual({ id_token: '***' });
  act(() => result.current.clear());
  expect(result.current.entries).toEqual([]);
});

it('takes only what its settings say', () => {
  const { result } = renderHook(useLogEntries);
  const urls = () => result.current.entries.map(({ data }) => data.config.url);
  answer('a');
  act(() => deviceEvents.emit(EVENT_LOGGER_TAG, { type: LogType.LOG, data: { tag: 'b', value: 1 } }));
  expect(urls()).toEqual(['a']);
  act(() => result.current.setOption(LogType.API, false));
  answer('c');
  act(() => result.current.setOption(LogType.API, true));
  answer('d');
  expect(urls()).toEqual(['d']);
});
