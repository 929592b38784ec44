import type { ReactNode } from 'react';
import { Keyboard, View } from 'react-native';

import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useLeaveQuestion } from '../../../components/alerts/useLeaveQuestion';
import type { TextKey } from '../../../locales/i18n';
import { useOpenSearch } from './useOpenSearch';

interface PickerFrameProps {
  searchScreenKey: string;
  title: TextKey;
  /** Other choices than the filter has. */
  hasChanged: boolean;
  onApply: () => void;
  children: ReactNode;
}

/** Changes one part of the filter, once it is applied. Whoever leaves without that is asked. */
export function PickerFrame({ searchScreenKey, title, hasChanged, onApply, children }: PickerFrameProps) {
  const finish = useLeaveQuestion(hasChanged);
  useOpenSearch(searchScreenKey);
  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        hasShadow={false}
        useI18n
        headerTitle={{ title: { text: title } }}
        rightAction={[
          {
            type: 'button',
            title: 'search:apply',
            useI18n: true,
            testID: 'search.apply',
            onPress: () => {
              Keyboard.dismiss();
              onApply();
              finish();
            },
            buttonProps: { type: 'ghost', disabled: !hasChanged, ignoreInternet: true },
          },
        ]}
      />
      {children}
    </View>
  );
}
