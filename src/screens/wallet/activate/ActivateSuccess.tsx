import { View } from 'react-native';

import picture from '../../../../assets/images/activate-wallet-success.png';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { openLink } from '../../../components/browser/openLink';
import { ARTICLE_QUICK_LEARN_URL } from '../../../config/externalLinks';
import { useT } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { useCommonController } from '../../../store/session/commonController';
import { useWalletStore } from '../../../store/wallet/walletStore';
import { Outcome } from './Outcome';

interface OptionProps {
  title: string;
  description: string;
  onPress: () => void;
  testID: string;
}

const Option = ({ title, description, onPress, testID }: OptionProps) => (
  <ButtonV45
    testID={testID}
    onPress={onPress}
    className="gap-tiny rounded-base p-base bg-colorBackgroundSurface"
  >
    <TextComponentV45.BodyMSemiBold>{title}</TextComponentV45.BodyMSemiBold>
    <TextComponentV45.BodyMRegular color={colorTokens.colorTextSubtitle}>
      {description}
    </TextComponentV45.BodyMRegular>
  </ButtonV45>
);

/** `enabledWallet`: the wallet's other screens are open to members. */
export function ActivateSuccess({ enabledWallet }: { enabledWallet: boolean }) {
  const t = useT();
  const symbol = useWalletStore((state) => state.platFormToken.symbol);
  // Security belongs to the account, so its main profile has it.
  const isMain = useCommonController((state) => !state.myProfile.primaryId);
  return (
    <Outcome picture={picture} title="chain:title_activation_success" text="chain:text_wallet_ready">
      <View style={tw('self-stretch gap-base pt-base')}>
        {enabledWallet && (
          <Option
            testID="activate_wallet.free_token"
            title={t('chain:title_free_token') + symbol}
            description={t('chain:desc_free_token', { name: symbol })}
            onPress={() => rootNavigation.navigate('claim')}
          />
        )}
        {isMain && (
          <Option
            testID="activate_wallet.security"
            title={t('chain:title_security')}
            description={t('chain:desc_security')}
            onPress={() => rootNavigation.navigate('security-and-login')}
          />
        )}
        <Option
          testID="activate_wallet.guide"
          title={t('chain:settings:menu:quick_guide')}
          description={t('chain:desc_quick_learn')}
          onPress={() => openLink(ARTICLE_QUICK_LEARN_URL)}
        />
      </View>
    </Outcome>
  );
}
