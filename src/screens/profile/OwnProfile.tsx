import type { ComponentType } from 'react';

import { LoadingScreen } from '../../components/frame/LoadingScreen';
import { ScreenFrame } from '../../components/frame/ScreenFrame';
import { LoadFailed } from '../../components/List/LoadFailed';
import { useAuthController } from '../../store/session/authController';
import { useCommonController } from '../../store/session/commonController';

/**
 * A page about one's own profile, once that is known. Before, it would state that nothing is set, and a form would begin
 * empty, and take away what it doesn't show.
 */
export function OwnProfile({ Page }: { Page: ComponentType }) {
  const isKnown = useCommonController((state) => Boolean(state.myProfile.id));
  const hasFailed = useCommonController((state) => state.hasProfileFailed);
  if (isKnown) return <Page />;
  if (!hasFailed) return <LoadingScreen />;
  const retry = () => {
    const { username = '' } = useAuthController.getState().authUser ?? {};
    const asked = { userId: username, params: { type: 'username' } };
    void useCommonController.getState().actions.getMyProfile(asked);
  };
  return (
    <ScreenFrame>
      <LoadFailed onRetry={retry} />
    </ScreenFrame>
  );
}
