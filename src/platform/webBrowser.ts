import { openBrowserAsync } from 'expo-web-browser';

/** Shows a page in the system's browser inside the app. False when the device has none. */
export const showInAppBrowser = (url: string): Promise<boolean> =>
  openBrowserAsync(url).then(
    () => true,
    () => false,
  );
