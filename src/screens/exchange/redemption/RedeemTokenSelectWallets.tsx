import { useState } from 'react';
import { View } from 'react-native';

import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import type { TextKey } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { walletRouteNames } from '../../../navigation/routeNames';
import { useRedeemTokenStore } from '../../../store/wallet/redeemTokenStore';
import { BoxWallets } from './BoxWallets';
import { Note } from './Note';
import { RedemptionPage } from './RedemptionPage';

type Choice = 'qavWallet' | 'arbWallet';

interface ChoiceBoxProps {
  texts: [TextKey, TextKey];
  isChosen: boolean;
  onPress: () => void;
}

const ChoiceBox = ({ texts, isChosen, onPress }: ChoiceBoxProps) => (
  <TouchableFade
    role="radio"
    aria-checked={isChosen}
    onPress={onPress}
    style={[
      tw('flex-row items-center justify-between gap-small p-base rounded-lg border'),
      { width: '49%', borderColor: isChosen ? colorTokens.colorIconBlueShade : colorTokens.colorBorder },
    ]}
  >
    <View style={tw('shrink')}>
      {texts.map((text) => (
        <TextComponentV45 key={text} variant="bodyMMedium" useI18n color={colorTokens.colorTextTitle}>
          {text}
        </TextComponentV45>
      ))}
    </View>
    {isChosen ? (
      <Icon icon="iconRadioButton" size={20} tintColor={colorTokens.colorIconBlueShade} />
    ) : (
      <View style={tw('size-5 rounded-full border-2 border-colorBorder')} />
    )}
  </TouchableFade>
);

/** Where the tokens go: into the wallet of the app, or to an address of the member's own. */
export function RedeemTokenSelectWallets() {
  const redemptionInfo = useRedeemTokenStore((state) => state.redemptionInfo);
  const [choice, setChoice] = useState<Choice>();
  const next =
    choice === 'qavWallet' ? walletRouteNames.redeemTokenPreviewInfo : walletRouteNames.redeemTokenFillWallet;
  return (
    <RedemptionPage
      testID="redemption.select_wallets"
      title="chain:token_swap:title_screen_token_swap"
      foot={
        <>
          <View role="radiogroup" style={tw('flex-row justify-between')}>
            <ChoiceBox
              texts={['chain:token_swap:text_use_wallet', 'chain:token_swap:text_use_qav_wallet']}
              isChosen={choice === 'qavWallet'}
              onPress={() => setChoice('qavWallet')}
            />
            <ChoiceBox
              texts={['chain:token_swap:text_use_my_own', 'chain:token_swap:text_use_arb_wallet']}
              isChosen={choice === 'arbWallet'}
              onPress={() => setChoice('arbWallet')}
            />
          </View>
          <ButtonV45.Primary
            useI18n
            size="large"
            disabled={!choice}
            onPress={() => rootNavigation.navigate(next)}
          >
            chain:token_swap:btn_continue_select_wallet
          </ButtonV45.Primary>
        </>
      }
    >
      <Note text="chain:token_swap:text_check_info" />
      <BoxWallets data={redemptionInfo} />
    </RedemptionPage>
  );
}
