import type { TextKey } from '../../locales/i18n';

/** How a member edits until when a content is important. */
export interface ImportantState {
  active: boolean;
  /** In UTC; none for ever, or while it is not important. */
  expiresTime: string | null;
  /** The suggestion that was chosen last. */
  chosen?: ExpirySuggestion['id'];
}

export interface ExpirySuggestion {
  id: 'day' | 'days' | 'week' | 'month' | 'never' | 'custom';
  days?: number;
  months?: number;
  label: TextKey;
}

export const expirySuggestions: ExpirySuggestion[] = [
  { id: 'day', days: 1, label: 'common:text_day' },
  { id: 'days', days: 3, label: 'common:text_days' },
  { id: 'week', days: 7, label: 'common:text_days' },
  { id: 'month', months: 1, label: 'common:text_month' },
  { id: 'never', label: 'common:text_never' },
  { id: 'custom', label: 'common:text_custom' },
];

/** Up to the next full or half hour; on one of them only the seconds go. */
export function roundDateTime(time: Date) {
  const rounded = new Date(time);
  const beyond = rounded.getMinutes() % 30;
  rounded.setMinutes(rounded.getMinutes() + (beyond && 30 - beyond), 0, 0);
  return rounded;
}

/** The earliest end: half an hour from now, or later. */
export function getMinDateImportant() {
  const time = new Date();
  time.setMinutes(time.getMinutes() + 30, 0, 0);
  return roundDateTime(time);
}

/** The latest end that can be picked by hand. */
export function getMaxDateImportant() {
  const time = new Date();
  time.setDate(time.getDate() + 7);
  return time;
}

/** As calendars count: a month after 31 January lies in March. */
function endAfter({ days = 0, months = 0 }: Pick<ExpirySuggestion, 'days' | 'months'>) {
  const time = new Date();
  time.setMonth(time.getMonth() + months, time.getDate() + days);
  return roundDateTime(time).toISOString();
}

const isTooEarly = (time: string | null) => !time || new Date(time) < getMinDateImportant();

export function toggleImportant({ active, expiresTime }: ImportantState): ImportantState {
  if (active) return { active: false, expiresTime: null };
  if (!isTooEarly(expiresTime)) return { active: true, expiresTime };
  return { active: true, expiresTime: endAfter({ days: 1 }), chosen: 'day' };
}

export function chooseExpiry(suggestion: ExpirySuggestion): ImportantState {
  const { id } = suggestion;
  const ends = { never: () => null, custom: () => getMinDateImportant().toISOString() };
  const expiresTime = id === 'never' || id === 'custom' ? ends[id]() : endAfter(suggestion);
  return { active: true, expiresTime, chosen: id };
}

/** The day or the time of day of the end changes; it never lies before the earliest one. */
export function pickExpiry(state: ImportantState, part: 'date' | 'time', picked: Date): ImportantState {
  const base = state.expiresTime ? new Date(state.expiresTime) : new Date();
  const [day, hours] = part === 'date' ? [picked, base] : [base, picked];
  const time = new Date(day);
  time.setHours(hours.getHours(), hours.getMinutes(), 0, 0);
  const earliest = getMinDateImportant();
  return { ...state, expiresTime: (time < earliest ? earliest : time).toISOString() };
}
