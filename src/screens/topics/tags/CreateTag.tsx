/*
 * Takes the name of a new tag and has the tags store create it in the given community. The store's
 * loading flag also covers renaming and deleting, so the button waits for those as well.
 */
import { useState } from 'react';
import { Keyboard, View } from 'react-native';

import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useT } from '../../../locales/i18n';
import { isTagName, TagNameInput, toTagName } from './TagNameInput';
import { useTagsStore } from './tagsStore';

/** Gives a community another tag. */
export function CreateTag({ communityId }: { communityId: string }) {
  const t = useT();
  const [text, setText] = useState('');
  const loading = useTagsStore((state) => state.loading);
  const create = async () => {
    Keyboard.dismiss();
    // The field is emptied at once, but `text` in this closure still holds what was typed, for
    // sending and for putting back.
    setText('');
    // What the service didn't take is there to be sent again, unless the next one is begun.
    const isCreated = await useTagsStore.getState().actions.createTag(communityId, toTagName(text));
    // If "NOODLES" fails and the field is still empty, it returns; if "SO" has been typed
    // meanwhile, that stays.
    if (!isCreated) setText((now) => now || text);
  };
  return (
    <View style={tw('p-large gap-base bg-colorBackgroundPrimary')}>
      <TagNameInput label={t('tags:create_tag')} value={text} onChangeText={setText} />
      <ButtonV45.Primary
        size="large"
        useI18n
        loading={loading}
        disabled={!isTagName(text) || loading}
        onPress={() => void create()}
      >
        tags:create
      </ButtonV45.Primary>
    </View>
  );
}
