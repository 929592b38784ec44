/*
 * Renames the tag that the route carries. The save button only opens an alert; its confirmation
 * sends the trimmed, upper-case name to the tags store, and the screen finishes when the store
 * answers true. The store's loading flag blocks the button during any change of a tag, not just
 * this one.
 */
import { useState } from 'react';
import { Keyboard, View } from 'react-native';

import { FormScroll } from '../../../baseComponents/keyboard/FormScroll';
import { KeyboardSpacer } from '../../../baseComponents/keyboard/KeyboardSpacer';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useLeaveQuestion } from '../../../components/alerts/useLeaveQuestion';
import { useT } from '../../../locales/i18n';
import type { ScreenProps } from '../../../navigation/routeParams';
import { showAlert } from '../../../store/modalStore';
import { isTagName, TagNameInput, toTagName } from './TagNameInput';
import { useTagsStore } from './tagsStore';

/** Gives a tag another name. */
export function EditTagScreen({ route }: ScreenProps<'edit-tag'>) {
  const { id, name } = route.params.tag;
  const t = useT();
  // The route's name only sets the first value; after that the field keeps its own text.
  const [text, setText] = useState(name.toUpperCase());
  const loading = useTagsStore((state) => state.loading);
  const isChanged = text !== name;
  const finish = useLeaveQuestion(isChanged);
  const save = async () => {
    // The store also answers false when another change is still under way. The screen then stays
    // open with the typed text, ready to be sent again.
    if (await useTagsStore.getState().actions.editTag({ id, name: toTagName(text) })) finish();
  };
  const ask = () => {
    Keyboard.dismiss();
    showAlert({
      useV45: true,
      title: 'tags:edit_tag',
      content: 'tags:do_you_want_to_change_this_tag',
      cancelBtn: true,
      confirmLabel: 'common:btn_edit',
      // This is the `save` of the render in which the button was pressed, so it sends the text as
      // it stood then.
      onConfirm: () => void save(),
    });
  };
  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        headerTitle={{ title: { text: t('tags:edit_tag') } }}
        rightAction={[
          {
            type: 'button',
            testID: 'edit_tag.save',
            title: 'common:btn_save',
            useI18n: true,
            onPress: ask,
            buttonProps: {
              variant: 'primary',
              size: 'large',
              loading,
              disabled: !isTagName(text) || !isChanged || loading,
            },
          },
        ]}
      />
      <FormScroll contentContainerStyle={tw('p-large')}>
        <TagNameInput value={text} onChangeText={setText} />
      </FormScroll>
      <KeyboardSpacer />
    </View>
  );
}
