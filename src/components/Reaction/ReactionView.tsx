import {
  type ComponentRef,
  type ReactNode,
  type Ref,
  useEffect,
  useId,
  useImperativeHandle,
  useRef,
} from 'react';
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';

import { reachBeyond } from '../../baseComponents/Button/Touchables';
import { spareOpened } from '../../platform/longPress';
import { type ReactionBarProps, reactionPresence } from './reactionPresence';

export interface ReactionViewHandle {
  showReactionBar: () => void;
}

interface ReactionViewProps extends ReactionBarProps {
  ref?: Ref<ReactionViewHandle>;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
  onReactionBarStateChange?: (isOpen: boolean) => void;
  disabledLongPress?: boolean;
  disabled?: boolean;
  /** How far it answers beyond its edges. */
  hitSlop?: number;
  testID?: string;
  'aria-label'?: string;
}

/** An area that can open the reactions above itself. */
export function ReactionView({
  ref,
  children,
  style,
  onPress,
  onReactionBarStateChange,
  disabledLongPress = false,
  disabled = false,
  hitSlop,
  testID,
  'aria-label': ariaLabel,
  ...bar
}: ReactionViewProps) {
  const idView = useId();
  const area = useRef<ComponentRef<typeof View>>(null);
  const showReactionBar = () =>
    area.current?.measureInWindow((_, containerPositionY, width) => {
      if (width) reactionPresence.show({ ...bar, containerPositionY, onReactionBarStateChange, idView });
    });
  useImperativeHandle(ref, () => ({ showReactionBar }));
  useEffect(() => {
    if (reactionPresence.getIdView() === idView)
      reactionPresence.update({ ...bar, onReactionBarStateChange });
  });
  const [far, reach] = reachBeyond(hitSlop);
  return (
    <Pressable
      ref={area}
      {...far}
      role="button"
      testID={testID}
      aria-label={ariaLabel}
      disabled={disabled}
      delayLongPress={100}
      onPress={() => onPress?.()}
      onLongPress={
        disabledLongPress
          ? undefined
          : () => {
              spareOpened();
              showReactionBar();
            }
      }
      style={[style, reach]}
    >
      <View pointerEvents="none">{children}</View>
    </Pressable>
  );
}
