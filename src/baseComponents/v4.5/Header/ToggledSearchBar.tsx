import { type Ref, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Easing } from 'react-native';

import { SearchBar, type SearchBarHandle, type SearchBarProps } from '../SearchBar/SearchBar';
import { tw } from '../tw';

function fill<Value>(ref: Ref<Value> | undefined, value: Value | null) {
  if (typeof ref === 'function') ref(value);
  else if (ref) ref.current = value;
}

const height = 44;
const circle = Easing.inOut((value) => Easing.circle(value));

/** The search field that comes when it is asked for. What was typed is still there the next time. */
export function ToggledSearchBar({ isShown, ...props }: SearchBarProps & { isShown: boolean }) {
  const { searchInputRef, autoFocus = true } = props;
  const bar = useRef<SearchBarHandle>(null);
  const [room] = useState(() => new Animated.Value(0));
  // Most headers are never searched; one that was keeps its field, out of sight.
  const [place, setPlace] = useState<'none' | 'open' | 'closed'>('none');
  if (isShown && place !== 'open') setPlace('open');

  const turn = useEffectEvent(() => {
    if (!isShown) bar.current?.blur();
    else if (autoFocus) bar.current?.focus();
  });
  useEffect(() => {
    turn();
    const motion = Animated.timing(room, {
      toValue: isShown ? height : 0,
      duration: isShown ? 100 : 50,
      easing: circle,
      useNativeDriver: false,
    });
    motion.start(({ finished }) => {
      if (finished && !isShown) setPlace((now) => (now === 'open' ? 'closed' : now));
    });
    return () => motion.stop();
  }, [isShown, room]);

  if (place === 'none') return null;
  return (
    <Animated.View
      style={[
        tw('mx-large mb-base overflow-hidden'),
        { height: room },
        place === 'closed' && { display: 'none' },
      ]}
    >
      <SearchBar
        testID="header.search_bar.dynamic"
        {...props}
        autoFocus={false}
        searchInputRef={(handle) => {
          bar.current = handle;
          fill(searchInputRef, handle);
        }}
      />
    </Animated.View>
  );
}
