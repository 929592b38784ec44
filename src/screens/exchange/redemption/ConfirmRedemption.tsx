import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Image } from '../../../baseComponents/Image/Image';
import { imageRegistry } from '../../../baseComponents/images';
import { FormScroll } from '../../../baseComponents/keyboard/FormScroll';
import { KeyboardSpacer } from '../../../baseComponents/keyboard/KeyboardSpacer';
import { useToastFoot } from '../../../baseComponents/Toast/toastFoot';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useSpoken } from '../../../locales/spoken';
import { rootNavigation } from '../../../navigation/navigation';
import { Note } from './Note';

const ProcessingRedeem = () => (
  <View style={tw('items-center gap-large pt-10')}>
    <Image source={imageRegistry.img_token_swap} contentFit="contain" style={{ width: 98, height: 98 }} />
    <Note text="chain:token_swap:text_processing_swap" />
  </View>
);

interface ConfirmRedemptionProps {
  /** Something is on its way that can't be left alone. */
  isBusy: boolean;
  /** The form has done its part. */
  isProcessing: boolean;
  foot?: ReactNode;
  testID: string;
  /** The form. */
  children: ReactNode;
}

/** Asks once more before something is done for good, and says that it is being done. */
export function ConfirmRedemption({ isBusy, isProcessing, foot, testID, children }: ConfirmRedemptionProps) {
  const spoken = useSpoken();
  const footRef = useToastFoot(Boolean(foot));
  return (
    <View testID={testID} style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        hasShadow={false}
        leftAction={[
          isBusy || isProcessing
            ? { type: 'processing', text: 'chain:text_processing' }
            : {
                type: 'icon',
                iconType: 'iconCloseV45',
                label: spoken('close'),
                onPress: rootNavigation.goBack,
              },
        ]}
      />
      <FormScroll contentContainerStyle={tw('p-large gap-large')}>
        {isProcessing ? <ProcessingRedeem /> : children}
      </FormScroll>
      {foot && (
        <View ref={footRef} style={tw('p-large gap-base')}>
          {foot}
        </View>
      )}
      <KeyboardSpacer />
    </View>
  );
}
