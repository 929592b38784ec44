import { type ReactNode, useState } from 'react';
import { Keyboard } from 'react-native';

import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextInputV45 } from '../../../baseComponents/v4.5/Input/TextInputV45';
import { useLeaveQuestion } from '../../../components/alerts/useLeaveQuestion';
import { FormPage } from '../../../components/frame/FormPage';
import { InputButton } from '../../../components/InputButton';
import { type TextKey, useT } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { showAlert } from '../../../store/modalStore';
import { NameField } from '../NameField';

const kinds = {
  community: { id: 'create_community', texts: 'communities:create_community', longestDescription: 250 },
  group: { id: 'create_inner_group', texts: 'groups:create_inner_group', longestDescription: 255 },
} as const;

interface CreatePageProps {
  kind: keyof typeof kinds;
  name: { value?: string; error?: string };
  onChangeName: (text: string, error?: string) => void;
  /** How the chosen one looks; none before the service has said which ones there can be. */
  privacy?: { icon: string; title: TextKey };
  privacyPlaceholder?: TextKey;
  onPressPrivacy: () => void;
  description: string;
  onChangeDescription: (text: string) => void;
  /** Beside the name and the description. */
  hasOtherChanges: boolean;
  /** `show` opens what was made in place of the form, unless the member has gone on. */
  onCreate: (show: (open: () => void) => void) => Promise<void>;
  /** Takes back what was entered. */
  onQuit: () => void;
  /** Above the fields. */
  head?: ReactNode;
  /** Below them. */
  children?: ReactNode;
}

/**
 * A form for a new community or group. What was entered is given up only when the member says so, whichever way they
 * leave.
 */
export function CreatePage({ kind, name, description, privacy, ...props }: CreatePageProps) {
  const t = useT();
  const { id, texts, longestDescription } = kinds[kind];
  const { value, error } = name;
  const [isCreating, setCreating] = useState(false);
  const isChanged = Boolean(value || error || description) || props.hasOtherChanges;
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
        props.onQuit();
        leave();
      },
    }),
  );
  const create = () => {
    Keyboard.dismiss();
    setCreating(true);
    void props.onCreate(finish).finally(() => setCreating(false));
  };
  return (
    <FormPage
      testID={id}
      title={`${texts}:title_${id}` as TextKey}
      onBack={() => {
        Keyboard.dismiss();
        rootNavigation.goBack();
      }}
      foot={
        <ButtonV45.Primary
          size="large"
          useI18n
          testID={`${id}.create`}
          disabled={!value || Boolean(error) || !privacy}
          loading={isCreating}
          onPress={create}
        >
          common:btn_create
        </ButtonV45.Primary>
      }
    >
      {props.head}
      <NameField
        testID={`${id}.name`}
        isPlain={kind === 'group'}
        label={t(`${texts}:text_${kind}_name` as TextKey)}
        required
        placeholder={t(`${texts}:text_placaholder_${kind}_name` as TextKey)}
        tooShort={t(`${texts}:text_min_characters`)}
        value={value}
        error={error}
        onChange={props.onChangeName}
      />
      <InputButton
        testID={`${id}.privacy`}
        label="common:text_privacy"
        leftIcon={privacy?.icon}
        icon="iconChevronDown"
        value={privacy && t(privacy.title)}
        placeholder={props.privacyPlaceholder && t(props.privacyPlaceholder)}
        onPress={props.onPressPrivacy}
      />
      <TextInputV45
        testID={`${id}.description`}
        label={t('common:text_description')}
        placeholder={t(`${texts}:text_placeholder_description`)}
        multiline
        maxLength={longestDescription}
        autoHighlightBorder
        value={description}
        onChangeText={props.onChangeDescription}
      />
      {props.children}
    </FormPage>
  );
}
