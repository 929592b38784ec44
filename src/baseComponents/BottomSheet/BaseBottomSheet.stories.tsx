import { View } from 'react-native';

import { useModalStore } from '../../store/modalStore';
import { getStoryComponent } from '../../storybook/getStoryComponent';
import type { StoryMeta } from '../../storybook/storyFormat';
import { dimension } from '../dimension';
import { ButtonV45 } from '../v4.5/Button/ButtonV45';
import { BaseBottomSheet } from './BaseBottomSheet';

export default { title: 'base/v4.5/BaseBottomSheet', component: BaseBottomSheet } satisfies StoryMeta;

/** The sheet is as high as what it holds. */
function BottomSheetWithHeight({ percent }: { percent: number }) {
  const { showModal } = useModalStore((state) => state.actions);
  const height = (dimension.deviceHeight * percent) / 100;
  return (
    <ButtonV45.Primary
      onPress={() => showModal({ isOpen: true, ContentComponent: <View style={{ height }} /> })}
    >
      {`Open BottomSheet ${percent}%`}
    </ButtonV45.Primary>
  );
}

export const BottomSheet50Percent = getStoryComponent(() => <BottomSheetWithHeight percent={50} />);
export const BottomSheet75Percent = getStoryComponent(() => <BottomSheetWithHeight percent={75} />);
export const BottomSheet80Percent = getStoryComponent(() => <BottomSheetWithHeight percent={80} />);
