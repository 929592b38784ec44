/*
 * Hosts the gallery on a page of its own and ties the chosen story to the hash of the address. A
 * hash given from outside wins over the stored choice, and each choice made in the gallery is
 * written to both places.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { ButtonV45 } from '../baseComponents/v4.5/Button/ButtonV45';
import { tw } from '../baseComponents/v4.5/tw';
import { changeTexts, useLanguage } from '../locales/i18n';
import { keyValue } from '../platform/keyValue';
import { findStories } from './findStories';
import { Gallery } from './Gallery';

/**
 * Where there is no `location`, the optional chain ends in undefined and the result is the empty
 * string, which counts as no address.
 */
const readAddress = () => decodeURIComponent(globalThis.location?.hash.slice(1) ?? '');

/** The address names the story: `/dev/stories#base/v4.5/Button/Primary`. */
const storage = {
  // An empty address falls through to the stored id, so a visit without a hash reopens the last
  // story.
  getItem: (key: string) => readAddress() || keyValue.get(key),
  setItem: (key: string, id: string) => {
    keyValue.set(key, id);
    // `replaceState` adds no history entry and fires no `hashchange`, so a choice made inside the
    // gallery does not remount it.
    globalThis.history?.replaceState(null, '', `#${encodeURI(id)}`);
  },
};

/** The gallery without the app around it: it needs no backend and nobody signed in. */
export function StoriesPage() {
  const language = useLanguage();
  // Serves as the key of the gallery: when a followed hash changes it, the gallery mounts anew and
  // reads its story from `storage` again.
  const [address, setAddress] = useState(readAddress);
  useEffect(() => {
    const follow = () => setAddress(readAddress());
    globalThis.addEventListener?.('hashchange', follow);
    return () => globalThis.removeEventListener?.('hashchange', follow);
  }, []);
  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <ButtonV45.Tertiary
        onPress={() => void changeTexts(language === 'vi' ? 'en' : 'vi')}
        style={tw('self-end m-small')}
      >
        {language === 'vi' ? 'English' : 'Tiếng Việt'}
      </ButtonV45.Tertiary>
      <Gallery key={address} stories={findStories()} storage={storage} />
    </View>
  );
}
