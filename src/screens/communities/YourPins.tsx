import { useEffect } from 'react';
import { Keyboard, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Icon } from '../../baseComponents/Icon/Icon';
import { ButtonLink } from '../../baseComponents/v4.5/ButtonLink/ButtonLink';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { CommunityGroupCardV2 } from '../../components/group/CommunityGroupCardV2';
import { LoadFailed } from '../../components/List/LoadFailed';
import { ReorderList } from '../../components/ReorderList/ReorderList';
import { useYourPins } from '../../store/groups/yourPinsStore';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { ListCommunityPlaceHolderV2 } from './CommunityPlaceholders';
import { Nothing } from './Nothing';
import { SectionTitle } from './SectionTitle';

const nothing = (
  <Nothing
    picture={
      <View style={tw('size-15 rounded-pill items-center justify-center bg-purple-5')}>
        <Icon icon="iconPinOutlined" size={28} tintColor={colorTokens.colorIconBrand} />
      </View>
    }
    description="communities:your_pins.description_empty_your_pins"
  />
);
const placeholder = <ListCommunityPlaceHolderV2 itemNumber={3} />;

function unpin(communityId: string) {
  trackEvent({ event: TrackingEvent.COMMUNITY_PINNED_UNPINNED, properties: { state: 'unpinned' } });
  return useYourPins.getState().actions.pinCommunity({ communityId, isPinned: false });
}

function Action({ isEdit }: { isEdit: boolean }) {
  const hasPins = useYourPins((state) => state.yourPins.ids.length > 0);
  const { setIsEdit, setIsReorder } = useYourPins((state) => state.actions);
  const look = { hierarchy: 'hyperlink', size: 'md', fontWeight: 'medium' } as const;
  if (isEdit) {
    const reorder = () => {
      Keyboard.dismiss();
      setIsReorder(true);
    };
    return (
      <ButtonLink
        {...look}
        content="common:btn_reorder"
        state={hasPins ? 'default' : 'disable'}
        onPress={reorder}
      />
    );
  }
  const edit = () => {
    setIsEdit(true);
    trackEvent({ event: TrackingEvent.EDIT_PINS_CLICKED });
  };
  return <ButtonLink {...look} content="common:btn_edit" onPress={edit} />;
}

/** The communities that a member keeps on top. While they are being chosen, each can be taken off. */
export function YourPins({ isEdit }: { isEdit: boolean }) {
  const { ids, items } = useYourPins((state) => state.yourPins);
  const loading = useYourPins((state) => state.loading);
  const hasFailed = useYourPins((state) => state.hasFailed);
  const { getPinsCommunity } = useYourPins((state) => state.actions);
  // The list below may have come without them, as after joining a community elsewhere.
  useEffect(() => {
    const pins = useYourPins.getState();
    if (!pins.isKnown && !pins.loading) void pins.actions.getPinsCommunity();
  }, []);
  const rows = ids.map((id, place) => (
    <CommunityGroupCardV2
      key={id}
      item={items[id]!}
      isShowIconPin={isEdit}
      isActiveIconPin={isEdit}
      onPressIconPin={unpin}
      position="pin"
      indexInYourPins={place}
    />
  ));
  const isUnknown = hasFailed && !ids.length;
  return (
    <View testID="your_pins">
      <SectionTitle count={ids.length} action={!loading && !isUnknown && <Action isEdit={isEdit} />}>
        communities:your_pins.text_your_pins
      </SectionTitle>
      {loading ? (
        placeholder
      ) : isUnknown ? (
        <LoadFailed isFooter onRetry={() => void getPinsCommunity()} />
      ) : (
        <>{rows.length ? rows : nothing}</>
      )}
    </View>
  );
}

function drawRow(id: string) {
  return <Row id={id} />;
}
function Row({ id }: { id: string }) {
  const item = useYourPins((state) => state.yourPins.items[id]);
  return item ? <CommunityGroupCardV2 item={item} isReorder /> : <View />;
}

/** The pinned communities, to be put in order. */
export function ReorderPins() {
  const { ids, items } = useYourPins((state) => state.yourPins);
  const loading = useYourPins((state) => state.loading);
  const { orderPinsCommunity } = useYourPins((state) => state.actions);
  const { bottom } = useSafeAreaInsets();
  if (loading) return placeholder;
  if (!ids.length) return nothing;
  return (
    <ReorderList
      testID="your_pins.reorder"
      data={ids}
      renderItem={drawRow}
      labelOf={(id) => items[id]?.name ?? ''}
      onReorder={(newData) => {
        trackEvent({ event: TrackingEvent.PINS_ARRANGED });
        void orderPinsCommunity({ newData, oldData: ids });
      }}
      header={<View style={tw('h-small')} />}
      footer={<View style={{ height: 136 + bottom }} />}
    />
  );
}
