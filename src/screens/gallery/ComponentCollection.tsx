import { Header } from '../../baseComponents/Header/Header';
import { ScreenWrapper } from '../../baseComponents/Screen/ScreenWrapper';
import { UnsupportFeature } from '../../components/frame/UnsupportFeature';
import { APP_ENV, getEnv } from '../../config/env';
import { keyValue } from '../../platform/keyValue';
import { findStories } from '../../storybook/findStories';
import { Gallery } from '../../storybook/Gallery';

const storage = { getItem: keyValue.get, setItem: keyValue.set };

/** The design's controls on the device itself. Members never meet it. */
export function ComponentCollection() {
  if (getEnv('APP_ENV') === APP_ENV.PRODUCTION) return <UnsupportFeature />;
  return (
    <ScreenWrapper testID="ComponentCollectionScreen" isFullView>
      <Header title="ComponentCollection" />
      <Gallery stories={findStories()} storage={storage} />
    </ScreenWrapper>
  );
}
