import { rootNavigation } from '../../../navigation/navigation';
import { authRouteNames } from '../../../navigation/routeNames';

export const goToSignIn = () => rootNavigation.navigate(authRouteNames.signIn);
