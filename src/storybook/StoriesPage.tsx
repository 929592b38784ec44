/// <reference types="expo/types/metro-require" />
import { type ComponentType, useState } from 'react';
import { ScrollView, View } from 'react-native';

import { ButtonV45 } from '../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../baseComponents/v4.5/tw';
import { changeTexts, useLanguage } from '../locales/i18n';

/** The story modules that stand beside the components, by name. Each of their exports draws one. */
function findStories() {
  const files = require.context('..', true, /\.stories\.tsx$/);
  return Object.fromEntries(
    files.keys().map((path) => {
      const name = /([^/]+)\.stories/.exec(path)![1]!;
      return [name, files<Record<string, ComponentType>>(path)] as const;
    }),
  );
}

/** `/dev/stories#Input` opens one module, `/dev/stories` their list. */
export function StoriesPage() {
  const [modules] = useState(findStories);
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
