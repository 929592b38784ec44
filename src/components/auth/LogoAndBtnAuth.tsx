import { View } from 'react-native';

import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { Wordmark } from '../Logo/Wordmark';

interface LogoAndBtnAuthProps {
  label?: string;
  isShowBtn?: boolean;
  onPress?: () => void;
}

/** The product's name, and the way to the other half of signing in and up. */
export const LogoAndBtnAuth = ({ label, isShowBtn = true, onPress }: LogoAndBtnAuthProps) => (
  <View style={tw('h-big2 flex-row items-center justify-between')}>
    <Wordmark isOnColor />
    {isShowBtn && (
      <ButtonV45.Primary type="ghost" size="large" onPress={onPress}>
        {label}
      </ButtonV45.Primary>
    )}
  </View>
);
