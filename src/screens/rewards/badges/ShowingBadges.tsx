import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { tw } from '../../../baseComponents/v4.5/tw';
import { useUserBadge } from '../../../store/session/userBadge';
import { ShowingBadgesItem } from './ShowingBadgesItem';
import { BADGE_WIDTH, placesWhile, slotWidth } from './slotPositions';

interface SortableBadgesProps {
  index: number;
  /** Where each slot stands, by its index. */
  places: SharedValue<readonly number[]>;
  gesturesDisabled: boolean;
  onDragEnd: (slot: number, place: number) => void;
  children: ReactNode;
}

function SortableBadges({ index, places, gesturesDisabled, onDragEnd, children }: SortableBadgesProps) {
  const isHeld = useSharedValue(false);
  const left = useSharedValue(0);
  const start = useSharedValue(0);
  const hasMoved = useSharedValue(false);
  const drag = Gesture.Pan()
    .enabled(!gesturesDisabled)
    .onStart(() => {
      isHeld.value = true;
      start.value = places.value[index]! * slotWidth;
      left.value = start.value;
    })
    .onUpdate(({ translationX }) => {
      left.value = start.value + translationX;
      const next = placesWhile(places.value, index, left.value);
      if (next === places.value) return;
      places.set(next);
      hasMoved.value = true;
    })
    .onFinalize(() => {
      isHeld.value = false;
      if (hasMoved.value) scheduleOnRN(onDragEnd, index, places.value[index]!);
      hasMoved.value = false;
    });
  const look = useAnimatedStyle(() => ({
    zIndex: isHeld.value ? 100 : 0,
    transform: [
      {
        translateX: isHeld.value
          ? left.value
          : withTiming(places.value[index]! * slotWidth, { duration: 250 }),
      },
      { scale: withTiming(isHeld.value ? 1.2 : 1) },
    ],
  }));
  return (
    <GestureDetector gesture={drag}>
      <Animated.View
        style={[tw('absolute'), { left: 8, top: 8, width: BADGE_WIDTH, height: BADGE_WIDTH }, look]}
      >
        {children}
      </Animated.View>
    </GestureDetector>
  );
}

const slots = [0, 1, 2];

/** The badges beside the member's name. While they are edited, each can be taken out or dragged to another place. */
export function ShowingBadges({ isShowEditButton }: { isShowEditButton: boolean }) {
  const order = useUserBadge((state) => state.choosingBadgesOrder);
  const isEditing = useUserBadge((state) => state.isEditing) && isShowEditButton;
  const { reorderChoosingBadgesOrder } = useUserBadge((state) => state.actions);
  const places = useSharedValue<readonly number[]>(slots);
  useEffect(() => {
    places.set(slots.map((slot) => order.indexOf(slot)));
  }, [order, places]);
  return (
    <View style={{ height: slotWidth, width: slotWidth * slots.length }}>
      {slots.map((slot) => (
        <SortableBadges
          key={slot}
          index={slot}
          places={places}
          gesturesDisabled={!isEditing}
          onDragEnd={reorderChoosingBadgesOrder}
        >
          <ShowingBadgesItem index={slot} isShowEditButton={isEditing} />
        </SortableBadges>
      ))}
    </View>
  );
}
