import type { ComponentType } from 'react';

import { LoadingScreen } from '../../../components/frame/LoadingScreen';
import { useCommonController } from '../../../store/session/commonController';

/** A form begins with what is stored. Before that is known it would begin empty, and take away what it doesn't show. */
export function OwnProfileForm({ Form }: { Form: ComponentType }) {
  const isKnown = useCommonController((state) => Boolean(state.myProfile.id));
  return isKnown ? <Form /> : <LoadingScreen />;
}
