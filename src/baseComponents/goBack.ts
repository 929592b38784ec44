import { rootNavigation } from '../navigation/navigation';
import { leaveApp } from '../platform/leaveApp';

/** What a header's arrow does when its screen does not say. */
export function goBack() {
  if (rootNavigation.canGoBack) rootNavigation.goBack();
  else leaveApp();
}
