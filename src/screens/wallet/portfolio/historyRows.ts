import { formatDate } from '../../../utils/formatDate';
import type { WalletTransaction } from '../../../wallet-core/records';

/** The title of a day, or a payment of it. */
export type HistoryRow = { day: string } | { entry: WalletTransaction };

export interface HistoryRows {
  ids: string[];
  rows: Record<string, HistoryRow>;
}

/** The payments under the days on which they were made. A day stands where its first payment came. */
export function convertData(entries: readonly WalletTransaction[], language: string): HistoryRows {
  const pattern = language === 'en' ? 'MMM DD, YYYY' : 'DD MMM, YYYY';
  const days = new Map<string, string[]>();
  const rows: HistoryRows['rows'] = {};
  const known = new Map<string, number>();
  for (const entry of entries) {
    const date = new Date(entry.createdAt * 1000);
    const id = date.toDateString();
    let ids = days.get(id);
    if (!ids) {
      days.set(id, (ids = [id]));
      rows[id] = { day: formatDate(date, pattern) };
    }
    // One operation may move several things.
    const place = known.get(entry.hash) ?? 0;
    known.set(entry.hash, place + 1);
    const key = `${entry.hash} ${place}`;
    rows[key] = { entry };
    ids.push(key);
  }
  return { ids: [...days.values()].flat(), rows };
}

const made = new WeakMap<readonly WalletTransaction[], Map<string, HistoryRows>>();

/** Each row asks for its own part, so they are made once for each list. */
export function historyRowsOf(entries: readonly WalletTransaction[], language: string) {
  const ofList = made.get(entries) ?? new Map<string, HistoryRows>();
  made.set(entries, ofList);
  const rows = ofList.get(language) ?? convertData(entries, language);
  ofList.set(language, rows);
  return rows;
}
