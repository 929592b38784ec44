import type { ReactNode } from 'react';
import { Keyboard, View } from 'react-native';

import { FormScroll } from '../../../baseComponents/keyboard/FormScroll';
import { KeyboardSpacer } from '../../../baseComponents/keyboard/KeyboardSpacer';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useBackPress } from '../../../components/auth/useBackPress';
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
  const { title, save = 'common:text_save', canSave, isSaving, onSave, onBack, testID, children } = props;
  useBackPress(onBack);
  return (
    <View testID={testID} style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        useI18n
        headerTitle={{ title: { text: title } }}
        leftAction={[{ type: 'back', onPress: onBack }]}
        rightAction={[
          {
            type: 'button',
            title: save,
            useI18n: true,
            testID: `${testID}.save`,
            buttonProps: { disabled: !canSave, loading: isSaving },
            onPress: () => {
              Keyboard.dismiss();
              onSave();
            },
          },
        ]}
      />
      <FormScroll contentContainerStyle={tw('p-large gap-large')}>{children}</FormScroll>
      <KeyboardSpacer />
    </View>
  );
}
