import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';

interface OwnForm {
  /** Empties the store for this page: on one below, another form may be in hand. */
  begin: () => void;
  /** Remembers what is in hand. What it returns takes it up again. */
  layAside: () => () => void;
}

/** For pages that may lie above each other, each with a form of its own, while their store holds one at a time. */
export function useOwnForm({ begin, layAside }: OwnForm) {
  const isBegun = useRef(false);
  const open = useEffectEvent(begin);
  useLayoutEffect(() => {
    if (!isBegun.current) open(); // pages out of view are laid out anew now and then
    isBegun.current = true;
  }, []);
  const navigation = useNavigation();
  useEffect(() => {
    let takeUp = () => {};
    const ends = [
      navigation.addListener('blur', () => {
        takeUp = layAside();
      }),
      navigation.addListener('focus', () => takeUp()),
    ];
    return () => {
      for (const end of ends) end();
    };
  }, [navigation, layAside]);
}
