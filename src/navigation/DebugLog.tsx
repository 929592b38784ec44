import { type ComponentType, useEffect, useState } from 'react';

import { useAppStore } from '../store/appStore';

/** The debug log above the member's screens. Its code comes when somebody turns it on. */
export function DebugLog() {
  const isVisible = useAppStore((state) => state.debuggerVisible);
  const [View, setView] = useState<ComponentType>();
  useEffect(() => {
    if (!isVisible) return;
    import('../components/DebugLog/LoggerView').then(
      ({ LoggerView }) => setView(() => LoggerView),
      () => undefined, // the next time it is turned on
    );
  }, [isVisible]);
  return isVisible && View && <View />;
}
