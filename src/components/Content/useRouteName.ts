import { NavigationRouteContext } from '@react-navigation/native';
import { use } from 'react';

/** The route of the screen that this stands on; nothing outside of the navigators. */
export const useRouteName = () => use(NavigationRouteContext)?.name;
