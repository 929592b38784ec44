import { BackHandler } from 'react-native';

/** Android's back button on the first screen. */
export const leaveApp = () => BackHandler.exitApp();
