import { View } from 'react-native';

import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { Block } from './Block';
import { ScreenFrame } from './ScreenFrame';

/** The page in place of a screen whose code still comes, or could not come. */
export const LoadingScreen = ({ retry }: { retry?: () => void }) => (
  <ScreenFrame>
    {retry ? (
      <>
        <TextComponentV45.BodyMRegular useI18n className="text-center">
          common:text_error_message
        </TextComponentV45.BodyMRegular>
        <ButtonV45.Secondary useI18n onPress={retry}>
          common:btn_try_again
        </ButtonV45.Secondary>
      </>
    ) : (
      <View aria-busy style={[tw('flex-1 self-stretch -mx-large pt-large gap-large'), { opacity: 0.5 }]}>
        <Block width="60%" height={20} />
        <Block width="100%" height={160} borderRadius={8} />
        <Block width="90%" />
        <Block width="75%" />
      </View>
    )}
  </ScreenFrame>
);
