import type { ReactNode } from 'react';
import { Keyboard, View } from 'react-native';

import { HeaderV45 } from '../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { type TextKey, useT } from '../../locales/i18n';

interface QuizPageProps {
  /** In the member's language already. */
  title: string;
  /** What can be done with the page as a whole. */
  action?: { label: TextKey; disabled: boolean; loading?: boolean; onPress: () => void };
  onBack?: () => void;
  /** False where a page has no way back of its own. */
  hasBack?: boolean;
  testID: string;
  children: ReactNode;
}

export function QuizPage({ title, action, onBack, hasBack = true, testID, children }: QuizPageProps) {
  const t = useT();
  return (
    <View testID={testID} style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        headerTitle={{ title: { text: title } }}
        leftAction={hasBack ? [{ type: 'back', onPress: onBack }] : [null]}
        rightAction={
          action && [
            {
              type: 'button',
              title: t(action.label),
              testID: `${testID}.action`,
              buttonProps: { disabled: action.disabled, loading: action.loading },
              onPress: () => {
                Keyboard.dismiss();
                action.onPress();
              },
            },
          ]
        }
      />
      {children}
    </View>
  );
}
