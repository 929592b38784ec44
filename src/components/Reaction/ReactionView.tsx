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
  return (
    <Pressable
      ref={area}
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
      style={style}
    >
      <View pointerEvents="none">{children}</View>
    </Pressable>
  );
}
