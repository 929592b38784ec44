import { type ReactNode, useState } from 'react';
import { Keyboard } from 'react-native';

import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { useLeaveQuestion } from '../../../components/alerts/useLeaveQuestion';
import { FormPage } from '../../../components/frame/FormPage';
import type { TextKey } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { showAlert } from '../../../store/modalStore';

interface CreatePageProps {
  title: TextKey;
  /** Whose texts ask before a changed form is left. */
  texts: 'communities:create_community' | 'groups:create_inner_group';
  isChanged: boolean;
  canCreate: boolean;
  /** `show` opens what was made in place of the form, unless the member has gone on. */
  onCreate: (show: (open: () => void) => void) => Promise<void>;
  /** Takes back what was entered. */
  onQuit: () => void;
  testID: string;
  children: ReactNode;
}

/** A form for something new. What was entered is given up only when the member says so, whichever way they leave. */
export function CreatePage(props: CreatePageProps) {
  const { title, texts, isChanged, canCreate, onCreate, onQuit, testID, children } = props;
  const [isCreating, setCreating] = useState(false);
  const finish = useLeaveQuestion(isChanged, (leave) =>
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
        leave();
      },
    }),
  );
  const create = () => {
    Keyboard.dismiss();
    setCreating(true);
    void onCreate(finish).finally(() => setCreating(false));
  };
  return (
    <FormPage
      testID={testID}
      title={title}
      onBack={() => {
        Keyboard.dismiss();
        rootNavigation.goBack();
      }}
      foot={
        <ButtonV45.Primary
          size="large"
          useI18n
          testID={`${testID}.create`}
          disabled={!canCreate}
          loading={isCreating}
          onPress={create}
        >
          common:btn_create
        </ButtonV45.Primary>
      }
    >
      {children}
    </FormPage>
  );
}
