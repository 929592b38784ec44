import { formatWithPattern } from '../../../components/Time/formatTime';

/** A day and its time, as the cards of one's own contents say it. */
export const itemDate = (time: string | null | undefined, language: string) =>
  formatWithPattern(time, language, language === 'vi' ? 'DD/MM/YYYY hh:mm A' : 'MMM DD, YYYY hh:mm A');
