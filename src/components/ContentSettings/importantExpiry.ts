import type { Translate } from '../../locales/i18n';

/** How a member edits until when a content is important. */
export interface ImportantState {
  active: boolean;
  /** In UTC; none for ever, or while it is not important. */
  expiresTime: string | null;
  /** The suggestion that was chosen last. */
  chosen?: ExpirySuggestion['id'];
}

export const EXPIRES_ON_TYPE = { DAY: 'DAY', MONTH: 'MONTH', YEAR: 'YEAR' } as const;
type Unit = keyof typeof EXPIRES_ON_TYPE;

const NEVER = -1;
const CUSTOM = 0;

export interface ExpirySuggestion {
  id: 'day' | 'days' | 'week' | 'month' | 'never' | 'custom';
  /** So many of its unit from now, `NEVER` or `CUSTOM`. */
  expiresOn: number;
  type?: Unit;
}

export const expirySuggestions: ExpirySuggestion[] = [
  { id: 'day', expiresOn: 1, type: 'DAY' },
  { id: 'days', expiresOn: 3, type: 'DAY' },
  { id: 'week', expiresOn: 7, type: 'DAY' },
  { id: 'month', expiresOn: 1, type: 'MONTH' },
  { id: 'never', expiresOn: NEVER },
  { id: 'custom', expiresOn: CUSTOM },
];

const titles = {
  DAY: ['common:text_day', 'common:text_days'],
  MONTH: ['common:text_month', 'common:text_months'],
  YEAR: ['common:text_year', 'common:text_year'],
} as const;

export function getTitleFromType(t: Translate, type: Unit | undefined, number: number) {
  if (number === NEVER) return t('common:text_never');
  if (number === CUSTOM) return t('common:text_custom');
  return type ? t(titles[type][number === 1 ? 0 : 1], { number }) : '';
}

/** Up to the next full or half hour; on one of them only the seconds go. */
export function roundDateTime(time: Date) {
  const rounded = new Date(time);
  const beyond = rounded.getMinutes() % 30;
  rounded.setMinutes(rounded.getMinutes() + (beyond && 30 - beyond), 0, 0);
  return rounded;
}

/**
 * The earliest end: half an hour from now, or later. With a unit, so many of it from now, as calendars count: a month
 * after 31 January lies in March.
 */
export function getMinDateImportant(unit?: Unit, count?: number) {
  const time = new Date();
  const number = count || 1;
  if (!unit) time.setMinutes(time.getMinutes() + 30, 0, 0);
  else if (unit === 'DAY') time.setDate(time.getDate() + number);
  else if (unit === 'MONTH') time.setMonth(time.getMonth() + number);
  else time.setFullYear(time.getFullYear() + number);
  return roundDateTime(time);
}

/** The latest end that can be picked by hand. */
export function getMaxDateImportant() {
  const time = new Date();
  time.setDate(time.getDate() + 7);
  return time;
}

const isTooEarly = (time: string | null) => !time || new Date(time) < getMinDateImportant();

/** Who has picked an end by hand may do so again. */
export function toggleImportant({ active, expiresTime, chosen }: ImportantState): ImportantState {
  const custom = chosen === 'custom' ? chosen : undefined;
  if (active) return { active: false, expiresTime: null, chosen: custom };
  if (!isTooEarly(expiresTime)) return { active: true, expiresTime };
  return { active: true, expiresTime: getMinDateImportant('DAY').toISOString(), chosen: custom ?? 'day' };
}

export function chooseExpiry({ id, expiresOn, type }: ExpirySuggestion): ImportantState {
  const expiresTime = expiresOn === NEVER ? null : getMinDateImportant(type, expiresOn).toISOString();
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
