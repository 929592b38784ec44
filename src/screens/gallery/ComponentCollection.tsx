import { useEffect } from 'react';

import { Header } from '../../baseComponents/Header/Header';
import { ScreenWrapper } from '../../baseComponents/Screen/ScreenWrapper';
import { APP_ENV, getEnv } from '../../config/env';
import { rootNavigation } from '../../navigation/navigation';
import { keyValue } from '../../platform/keyValue';
import { useUserIdAuth } from '../../store/session/authSelectors';
import { findStories } from '../../storybook/findStories';
import { Gallery } from '../../storybook/Gallery';

const storage = { getItem: keyValue.get, setItem: keyValue.set };

function NotForMembers() {
  const userId = useUserIdAuth();
  useEffect(() => rootNavigation.replace('not-found', { userId }), []);
  return null;
}

/** The design's controls on the device itself. In production there is no such page. */
export function ComponentCollection() {
  if (getEnv('APP_ENV') === APP_ENV.PRODUCTION) return <NotForMembers />;
  return (
    <ScreenWrapper testID="ComponentCollectionScreen" isFullView>
      <Header title="ComponentCollection" />
      <Gallery stories={findStories()} storage={storage} />
    </ScreenWrapper>
  );
}
