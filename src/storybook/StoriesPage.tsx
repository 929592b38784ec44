import { type ComponentType, useState } from 'react';
import { ScrollView, View } from 'react-native';

import * as alerts from '../baseComponents/AlertModal/AlertModal.stories';
import * as avatars from '../baseComponents/Avatar/Avatar.stories';
import * as sheets from '../baseComponents/BottomSheet/BottomSheet.stories';
import * as selection from '../baseComponents/Checkbox/Selection.stories';
import * as headers from '../baseComponents/Header/Header.stories';
import * as inputs from '../baseComponents/Input/Input.stories';
import * as screens from '../baseComponents/Screen/Screen.stories';
import * as toasts from '../baseComponents/Toast/Toast.stories';
import * as avatarsV45 from '../baseComponents/v4.5/Avatar/AvatarV45.stories';
import * as badges from '../baseComponents/v4.5/Badge/Badge.stories';
import * as headersV45 from '../baseComponents/v4.5/Header/HeaderV45.stories';
import * as inputsV45 from '../baseComponents/v4.5/Input/InputV45.stories';
import * as lists from '../baseComponents/v4.5/List/List.stories';
import * as selectionV45 from '../baseComponents/v4.5/Selection/SelectionV45.stories';
import { TextComponentV45 } from '../baseComponents/v4.5/Text/TextComponentV45';
import * as readyAlerts from '../components/alerts/Alerts.stories';
import * as auth from '../components/auth/Auth.stories';
import * as markdown from '../components/Markdown/Markdown.stories';
import * as membership from '../components/Membership/Membership.stories';
import * as tabs from '../components/TabBar/TabBar.stories';
import * as users from '../components/User/User.stories';
import * as overlays from '../navigation/overlays/Overlays.stories';
import * as switchAccount from '../screens/auth/signIn/SwitchAccount.stories';
import { ButtonV45 } from '../baseComponents/v4.5/Button/ButtonV45';
import { tw } from '../baseComponents/v4.5/tw';
import { changeTexts, useLanguage } from '../locales/i18n';
import * as surfaces from '../navigation/overlays/Surfaces.stories';

/** The story modules that stand beside the components. Each of their exports draws one. */
const modules: Record<string, Record<string, ComponentType>> = {
  alerts: { ...alerts, ...readyAlerts },
  auth: { ...auth, ...switchAccount },
  avatars,
  avatarsV45,
  badges,
  headers,
  headersV45,
  inputs,
  inputsV45,
  lists,
  markdown,
  membership,
  overlays,
  screens,
  selection,
  selectionV45,
  sheets,
  surfaces,
  tabs,
  toasts,
  users,
};

/** `/dev/stories#inputs` opens one module, `/dev/stories` their list. */
export function StoriesPage() {
  const [shown, setShown] = useState(() => globalThis.location?.hash.slice(1) ?? '');
  const language = useLanguage();
  const open = (name: string) => {
    setShown(name);
    globalThis.location?.replace(`#${name}`);
  };
  const stories = Object.entries(modules[shown] ?? {});
  return (
    <ScrollView
      style={tw('flex-1 bg-colorBackgroundPrimary')}
      contentContainerStyle={tw('p-large gap-extraLarge')}
    >
      <View style={tw('flex-row gap-small')}>
        {shown !== '' && <ButtonV45.Tertiary onPress={() => open('')}>All stories</ButtonV45.Tertiary>}
        <ButtonV45.Tertiary onPress={() => void changeTexts(language === 'vi' ? 'en' : 'vi')}>
          {language === 'vi' ? 'English' : 'Tiếng Việt'}
        </ButtonV45.Tertiary>
      </View>
      {stories.map(([name, Story]) => (
        <View key={name} style={tw('gap-base')}>
          <TextComponentV45 role="heading" variant="h5SemiBold">
            {name}
          </TextComponentV45>
          <Story />
        </View>
      ))}
      {stories.length === 0 &&
        Object.keys(modules).map((name) => (
          <ButtonV45.Secondary key={name} type="ghost" size="large" onPress={() => open(name)}>
            {name}
          </ButtonV45.Secondary>
        ))}
    </ScrollView>
  );
}
