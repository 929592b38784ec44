import type { ReactNode } from 'react';
import { Keyboard } from 'react-native';

import { useBackPress } from '../../../components/auth/useBackPress';
import { FormPage } from '../../../components/frame/FormPage';
import type { TextKey } from '../../../locales/i18n';

interface EditPageProps {
  title: TextKey;
  save?: TextKey;
  canSave: boolean;
  isSaving: boolean;
  onSave: () => void;
  onBack: () => void;
  testID: string;
  children: ReactNode;
}

/** A form of the own profile, which is saved from its header. One save at a time. */
export function EditPage(props: EditPageProps) {
  const { save = 'common:text_save', canSave, isSaving, onSave, ...page } = props;
  useBackPress(page.onBack);
  return (
    <FormPage
      {...page}
      action={{
        type: 'button',
        title: save,
        useI18n: true,
        testID: `${page.testID}.save`,
        buttonProps: { disabled: !canSave, loading: isSaving },
        onPress: () => {
          Keyboard.dismiss();
          onSave();
        },
      }}
    />
  );
}
