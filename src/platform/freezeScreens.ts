import { enableFreeze } from 'react-native-screens';

/** Screens out of view are not drawn anew. */
export const freezeScreens = () => enableFreeze(true);
