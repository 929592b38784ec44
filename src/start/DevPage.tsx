import { NavigationContainer } from '@react-navigation/native';
import { type ComponentType, useEffect, useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { Layer } from '../baseComponents/layer/Layer';
import { Overlays } from '../navigation/Overlays';
import { splash } from '../platform/splash';

/** The name of the development page that the browser's address asks for: `/dev/<name>`. */
export const devPage = () => /^\/dev\/([\w-]+)/.exec(globalThis.location?.pathname ?? '')?.[1];

/** Shows a page of `storybook/pages.ts` in place of the app. */
export function DevPage({ name }: { name: string }) {
  const [Page, setPage] = useState<ComponentType>();
  useEffect(() => {
    if (__DEV__) {
      // A release does not contain what is imported here.
      void import('../storybook/pages')
        .then(({ pages }) => {
          if (pages[name]) return pages[name]();
          throw new Error(`There is no page "${name}", only: ${Object.keys(pages).join(', ')}`);
        })
        .then((loaded) => setPage(() => loaded))
        .finally(splash.hide);
    }
  }, [name]);
  return (
    <SafeAreaProvider>
      <NavigationContainer>
        <Layer level={0}>{Page && <Page />}</Layer>
        <Overlays />
      </NavigationContainer>
    </SafeAreaProvider>
  );
}
