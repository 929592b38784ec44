import { useEffect, useRef } from 'react';

import { AppConfig } from '../../config/appConfig';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';

type Timer = ReturnType<typeof setTimeout>;

/** What a search field does with its text: it searches once typing has paused, and reports what was looked for. */
export function useTypedSearch(search: (text: string) => void, location: string) {
  const searching = useRef<Timer>(undefined);
  const reporting = useRef<Timer>(undefined);
  useEffect(
    () => () => {
      clearTimeout(searching.current);
      clearTimeout(reporting.current);
    },
    [],
  );
  return (text: string) => {
    clearTimeout(searching.current);
    searching.current = setTimeout(() => search(text), AppConfig.searchTriggerTime);
    if (!text.trim()) return;
    clearTimeout(reporting.current);
    const report = () =>
      trackEvent({ event: TrackingEvent.COMMUNITY_SEARCHED, properties: { key_word: text, location } });
    reporting.current = setTimeout(report, AppConfig.trackingSearchTriggerTime);
  };
}
