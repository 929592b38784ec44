import type { ReactNode } from 'react';
import { View } from 'react-native';

interface Preview {
  background: string;
}

/** Draws every story on the chosen background. */
const withBackground = (story: ReactNode, { background }: Preview) => (
  <View testID="story" style={{ flex: 1, backgroundColor: background }}>
    {story}
  </View>
);

/** The settings of every story. */
export const previewSettings = {
  parameters: {
    backgrounds: {
      default: 'white',
      values: [
        { name: 'white', value: 'white' },
        { name: 'black', value: 'black' },
      ],
    },
    /** The props that are handlers: the log of actions hears them. */
    actions: { argTypesRegex: '^on[A-Z].*' },
    controls: { matchers: { color: /(background|color)$/i, date: /Date$/ } },
  },
  decorators: [withBackground],
};

export type PreviewSettings = typeof previewSettings;
