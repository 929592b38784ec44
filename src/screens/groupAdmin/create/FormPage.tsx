import type { ReactNode } from 'react';
import { Keyboard, View } from 'react-native';

import { FormScroll } from '../../../baseComponents/keyboard/FormScroll';
import { KeyboardSpacer } from '../../../baseComponents/keyboard/KeyboardSpacer';
import { useToastFoot } from '../../../baseComponents/Toast/toastFoot';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import type { TextKey } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { showAlert } from '../../../store/modalStore';

interface FormPageProps {
  title: TextKey;
  /** Whose texts ask before a changed form is left. */
  texts: 'communities:create_community' | 'groups:create_inner_group';
  isChanged: boolean;
  canCreate: boolean;
  isCreating: boolean;
  onCreate: () => void;
  /** Takes back what was entered. */
  onQuit: () => void;
  testID: string;
  children: ReactNode;
}

/** A form for something new. What was entered is given up only when the member says so. */
export function FormPage(props: FormPageProps) {
  const { title, texts, isChanged, canCreate, isCreating, onCreate, onQuit, testID, children } = props;
  const foot = useToastFoot();
  const goBack = () => {
    Keyboard.dismiss();
    if (!isChanged) {
      rootNavigation.goBack();
      return;
    }
    showAlert({
      useV45: true,
      title: `${texts}:title_quit_editing`,
      content: `${texts}:description_quit_editing`,
      confirmLabel: `${texts}:btn_quit`,
      cancelBtn: true,
      cancelLabel: `${texts}:btn_keep_editing`,
      confirmBtnProps: { ignoreInternet: true },
      cancelBtnProps: { ignoreInternet: true },
      onConfirm: () => {
        onQuit();
        rootNavigation.goBack();
      },
    });
  };
  return (
    <View testID={testID} style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        useI18n
        headerTitle={{ title: { text: title } }}
        leftAction={[{ type: 'back', onPress: goBack }]}
      />
      <FormScroll contentContainerStyle={tw('p-large gap-large')}>{children}</FormScroll>
      <View ref={foot} style={tw('p-large')}>
        <ButtonV45.Primary
          size="large"
          useI18n
          testID={`${testID}.create`}
          disabled={!canCreate}
          loading={isCreating}
          onPress={() => {
            Keyboard.dismiss();
            onCreate();
          }}
        >
          common:btn_create
        </ButtonV45.Primary>
      </View>
      <KeyboardSpacer />
    </View>
  );
}
