import { type ReactNode, useState } from 'react';
import { Keyboard, View } from 'react-native';

import { useToastFoot } from '../../../baseComponents/Toast/toastFoot';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import type { TextKey } from '../../../locales/i18n';
import { currentModal } from '../../../store/currentModal';

interface EditSheetProps {
  title: TextKey;
  canSave: boolean;
  /** Resolves with whether it is saved. */
  onSave: () => Promise<boolean>;
  children: ReactNode;
}

/** A sheet that changes one thing. It closes when that is saved; what could not be saved stays in it. */
export function EditSheet({ title, canSave, onSave, children }: EditSheetProps) {
  const foot = useToastFoot();
  const [isSaving, setSaving] = useState(false);
  const save = async () => {
    const close = currentModal();
    Keyboard.dismiss();
    setSaving(true);
    if (await onSave()) close();
    setSaving(false);
  };
  return (
    <View testID="edit_sheet" style={tw('p-large gap-large')}>
      <TextComponentV45.H4SemiBold role="heading" useI18n>
        {title}
      </TextComponentV45.H4SemiBold>
      {children}
      <View ref={foot}>
        <ButtonV45.Primary
          size="large"
          useI18n
          testID="edit_sheet.save"
          disabled={!canSave}
          loading={isSaving}
          onPress={() => void save()}
        >
          common:text_save
        </ButtonV45.Primary>
      </View>
    </View>
  );
}
