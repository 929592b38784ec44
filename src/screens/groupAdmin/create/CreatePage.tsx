import { type ReactNode, useState } from 'react';
import { Keyboard } from 'react-native';

import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextInputV45 } from '../../../baseComponents/v4.5/InputForm/TextInputV45';
import { askToLeave, useLeaveQuestion } from '../../../components/alerts/useLeaveQuestion';
import { FormPage } from '../../../components/frame/FormPage';
import { InputButton } from '../../../components/InputButton';
import { type TextKey, useT } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { NameField } from '../NameField';

const kinds = {
  community: {
    id: 'create_community',
    longestDescription: 250,
    title: 'communities:create_community:title_create_community',
    quitTitle: 'communities:create_community:title_quit_editing',
    quitText: 'communities:create_community:description_quit_editing',
    quit: 'communities:create_community:btn_quit',
    stay: 'communities:create_community:btn_keep_editing',
    name: 'communities:create_community:text_community_name',
    namePlaceholder: 'communities:create_community:text_placaholder_community_name',
    aboutPlaceholder: 'communities:create_community:text_placeholder_description',
    tooShort: 'communities:create_community:text_min_characters',
  },
  group: {
    id: 'create_inner_group',
    longestDescription: 255,
    title: 'groups:create_inner_group:title_create_inner_group',
    quitTitle: 'groups:create_inner_group:title_quit_editing',
    quitText: 'groups:create_inner_group:description_quit_editing',
    quit: 'groups:create_inner_group:btn_quit',
    stay: 'groups:create_inner_group:btn_keep_editing',
    name: 'groups:create_inner_group:text_group_name',
    namePlaceholder: 'groups:create_inner_group:text_placaholder_group_name',
    aboutPlaceholder: 'groups:create_inner_group:text_placeholder_description',
    tooShort: 'groups:create_inner_group:text_min_characters',
  },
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
  onCreate: () => Promise<void>;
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
  const { id, longestDescription, ...texts } = kinds[kind];
  const { value, error } = name;
  const [isCreating, setCreating] = useState(false);
  const isChanged = Boolean(value || error || description) || props.hasOtherChanges;
  useLeaveQuestion(isChanged, (leave) =>
    askToLeave({
      title: texts.quitTitle,
      content: texts.quitText,
      confirmLabel: texts.quit,
      cancelLabel: texts.stay,
      onConfirm: () => {
        props.onQuit();
        leave();
      },
    }),
  );
  const create = () => {
    Keyboard.dismiss();
    setCreating(true);
    void props.onCreate().finally(() => setCreating(false));
  };
  return (
    <FormPage
      testID={id}
      title={texts.title}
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
        label={t(texts.name)}
        required
        placeholder={t(texts.namePlaceholder)}
        tooShort={t(texts.tooShort)}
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
        placeholder={t(texts.aboutPlaceholder)}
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
