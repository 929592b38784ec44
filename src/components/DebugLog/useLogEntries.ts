import { useEffect, useState } from 'react';

import { EVENT_LOGGER_TAG, type LogEntry, LogType } from '../../api/log';
import { deviceEvents } from '../../platform/deviceEvents';

const mostEntries = 200;

export const autoScroll = 'auto-scroll';

/** Kinds of entry that the log takes, and whether it follows them. */
export type LogOption = LogEntry['type'] | typeof autoScroll;

export type ShownEntry = Extract<LogEntry, { type: 'API' }> & { id: number; createdAt: string };

let lastId = 0;

/** The entries of the log while it is on the screen, the oldest first. */
export function useLogEntries() {
  const [entries, setEntries] = useState<ShownEntry[]>([]);
  const [options, setOptions] = useState<LogOption[]>([LogType.API, autoScroll]);
  const takes = options.includes(LogType.API);

  useEffect(() => {
    if (!takes) return;
    return deviceEvents.on<LogEntry>(EVENT_LOGGER_TAG, (entry) => {
      if (entry.type !== LogType.API) return;
      const shown = { ...entry, id: ++lastId, createdAt: new Date().toLocaleTimeString() };
      setEntries((before) => [...before.slice(1 - mostEntries), shown]);
    });
  }, [takes]);

  return {
    entries,
    options,
    clear: () => setEntries([]),
    setOption: (option: LogOption, isOn: boolean) => {
      setOptions((before) => (isOn ? [...before, option] : before.filter((other) => other !== option)));
      if (option === LogType.API && !isOn) setEntries([]);
    },
  };
}
