import { openLink } from '../components/browser/openLink';
import { validateOpsDomain } from '../utils/ownLinks';
import { rootNavigation } from './navigation';
import { fallbackRouteNames } from './routeNames';

/** Opens what a tapped push message points to. */
export function getScreenAndParams({ deepLink }: { deepLink?: string } = {}) {
  if (deepLink && !validateOpsDomain(deepLink)) openLink(deepLink);
  else rootNavigation.navigate(fallbackRouteNames.unsupportFeature);
}
