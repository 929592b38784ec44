import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Header } from '../../baseComponents/Header/Header';
import { Icon } from '../../baseComponents/Icon/Icon';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useLeaveQuestion } from '../../components/alerts/useLeaveQuestion';
import { nameOfContent, PinContentItem } from '../../components/Pins/PinContentItem';
import { ReorderList } from '../../components/ReorderList/ReorderList';
import type { ScreenProps } from '../../navigation/routeParams';
import { noPins, usePinContent } from '../../store/content/pinContentStore';
import { usePostsStore } from '../../store/content/postsStore';
import { own } from '../../utils/own';

/** The chosen order of what is pinned by now: the service takes no other one. */
const orderOf = (chosen: string[], stored: string[]) => [
  ...chosen.filter((id) => stored.includes(id)),
  ...stored.filter((id) => !chosen.includes(id)),
];

/** Puts the pinned contents of a group in order. */
export function ReorderedPinContentScreen({ route }: ScreenProps<'reordered-pin-content'>) {
  const { groupId } = route.params;
  const { bottom } = useSafeAreaInsets();
  const { data: stored } = usePinContent((state) => own(state.groupPinContent, groupId) ?? noPins);
  const isSaving = usePinContent((state) => state.isLoading);
  const [order, setOrder] = useState<string[]>();
  // One of them may have been deleted meanwhile.
  useEffect(() => void usePinContent.getState().actions.getPinContentsGroup(groupId), [groupId]);
  const ids = order ? orderOf(order, stored) : stored;
  const hasChanged = ids.join() !== stored.join();
  const finish = useLeaveQuestion(hasChanged);
  const save = async () => {
    if (await usePinContent.getState().actions.reorderPinContentGroup(ids, groupId)) finish();
  };
  return (
    <View style={tw('flex-1 bg-colorBackgroundSurface')}>
      <Header
        useI18n
        title="pin:reorder_pinned"
        buttonText="common:btn_save"
        buttonProps={{ disabled: !hasChanged || isSaving, loading: isSaving }}
        onPressButton={() => void save()}
      />
      <View
        style={[{ minHeight: 44 }, tw('flex-row items-center gap-small px-large bg-colorBackgroundPrimary')]}
      >
        <Icon icon="CircleInfo" size={18} tintColor={colorTokens.colorIconSecondary} />
        <TextComponentV45 variant="bodyMRegular" useI18n className="flex-1">
          pin:drag_and_drop_to_reorder_pinned
        </TextComponentV45>
      </View>
      <ReorderList
        testID="reordered_pin_content"
        data={ids}
        labelOf={(id) => nameOfContent(usePostsStore.getState().posts[id])}
        renderItem={(id) => (
          <View style={tw('px-large pt-large')}>
            <PinContentItem contentId={id} id={groupId} isDraggable />
          </View>
        )}
        onReorder={setOrder}
        footer={<View style={{ height: 16 + bottom }} />}
      />
    </View>
  );
}
