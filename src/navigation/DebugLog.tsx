import { lazyPart } from '../baseComponents/lazyPart';
import { useAppStore } from '../store/appStore';

const LoggerView = lazyPart(async () => (await import('../components/DebugLog/LoggerView')).LoggerView);

/** The debug log above the member's screens, for those who have turned it on. */
export function DebugLog() {
  const isVisible = useAppStore((state) => state.debuggerVisible);
  return isVisible && <LoggerView />;
}
