/*
 * Wraps a component into a story that scrolls and has a margin, handing the story's args on as
 * props.
 */
import type { ComponentType, ReactNode } from 'react';
import { ScrollView, View } from 'react-native';

import { tw } from '../baseComponents/v4.5/tw';
import type { Story } from './storyFormat';

/**
 * With "handled", a press on a control reaches it even while the keyboard is open.
 */
export const StoryWrapper = ({ children }: { children?: ReactNode }) => (
  <ScrollView keyboardShouldPersistTaps="handled">
    <View style={tw('px-base py-small')}>{children}</View>
  </ScrollView>
);

/** Makes stories of a component. */
export const getStoryComponent =
  <Args extends object>(Component: ComponentType<Args>): Story<Args> =>
  (args) => (
    <StoryWrapper>
      <Component {...args} />
    </StoryWrapper>
  );
