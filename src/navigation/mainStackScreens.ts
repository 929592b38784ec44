import { articleScreens } from '../screens/article/screens';
import { communitiesScreens } from '../screens/communities/screens';
import { communityScreens } from '../screens/community/screens';
import { composeScreens } from '../screens/compose/screens';
import { contentSettingsScreens } from '../screens/contentSettings/screens';
import { exchangeScreens } from '../screens/exchange/screens';
import { galleryScreens } from '../screens/gallery/screens';
import { groupAdminScreens } from '../screens/groupAdmin/screens';
import { menuScreens } from '../screens/menu/screens';
import { notificationScreens } from '../screens/notification/screens';
import { postScreens } from '../screens/post/screens';
import { profileScreens } from '../screens/profile/screens';
import { quizScreens } from '../screens/quiz/screens';
import { rewardsScreens } from '../screens/rewards/screens';
import { searchScreens } from '../screens/search/screens';
import { seriesScreens } from '../screens/series/screens';
import { topicsScreens } from '../screens/topics/screens';
import { walletScreens } from '../screens/wallet/screens';
import { yourContentScreens } from '../screens/yourContent/screens';
import { type MainStackRouteName, mainStackRouteNames, tabRouteNames } from './routeNames';
import type { Screens } from './routeParams';
import { addScreens, screenOf } from './screens';

type InBothStacks = 'confirm-user' | 'not-found' | 'unsupport-feature';

const all: Screens & Required<Pick<Screens, Exclude<MainStackRouteName, InBothStacks>>> = {
  ...communitiesScreens,
  ...communityScreens,
  ...groupAdminScreens,
  ...postScreens,
  ...composeScreens,
  ...contentSettingsScreens,
  ...notificationScreens,
  ...profileScreens,
  ...menuScreens,
  ...rewardsScreens,
  ...yourContentScreens,
  ...articleScreens,
  ...seriesScreens,
  ...topicsScreens,
  ...quizScreens,
  ...searchScreens,
  ...walletScreens,
  ...exchangeScreens,
  ...galleryScreens,
};
addScreens({ ...all, [tabRouteNames.menus]: all.menu });

/** Screens of money, identity papers and whereabouts, on which nearly everything is the member's own business. */
const privateScreens = new Set([
  ...Object.keys({ ...walletScreens, ...exchangeScreens }),
  'verify-profile',
  'device-management',
  'review-login-session',
  'login-logs',
]);
export const isPrivate = (name: string) => privateScreens.has(name);

/** In the order in which the stack registers its routes. */
export const mainStackScreens = Object.entries(mainStackRouteNames).map(([title, name]) => ({
  title,
  name,
  component: screenOf(name).component,
}));
