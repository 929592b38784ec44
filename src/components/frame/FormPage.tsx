import type { ReactNode } from 'react';
import { View } from 'react-native';

import { FormScroll } from '../../baseComponents/keyboard/FormScroll';
import { KeyboardSpacer } from '../../baseComponents/keyboard/KeyboardSpacer';
import { useToastFoot } from '../../baseComponents/Toast/toastFoot';
import type { HeaderAction } from '../../baseComponents/v4.5/Header/headerActions';
import { HeaderV45 } from '../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../baseComponents/v4.5/tw';
import type { TextKey } from '../../locales/i18n';

interface FormPageProps {
  title: TextKey;
  onBack: () => void;
  /** Saves the form, unless a button below it does. */
  action?: HeaderAction;
  foot?: ReactNode;
  testID: string;
  children: ReactNode;
}

/** Fields that scroll, and below them what sends them: it stays in sight above the keyboard. */
export function FormBody({ foot, children }: Pick<FormPageProps, 'foot' | 'children'>) {
  const footRef = useToastFoot(Boolean(foot));
  return (
    <>
      <FormScroll contentContainerStyle={tw('p-large gap-large')}>{children}</FormScroll>
      {foot && (
        <View ref={footRef} style={tw('p-large')}>
          {foot}
        </View>
      )}
      <KeyboardSpacer />
    </>
  );
}

/** A page of fields, which stay in sight above the keyboard. */
export const FormPage = ({ title, onBack, action, foot, testID, children }: FormPageProps) => (
  <View testID={testID} style={tw('flex-1 bg-colorBackgroundPrimary')}>
    <HeaderV45
      disableInsetTop={false}
      useI18n
      headerTitle={{ title: { text: title, props: { numberOfLines: 2 } } }}
      leftAction={[{ type: 'back', onPress: onBack }]}
      rightAction={[action]}
    />
    <FormBody foot={foot}>{children}</FormBody>
  </View>
);
