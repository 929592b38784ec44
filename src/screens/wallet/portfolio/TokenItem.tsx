import { View } from 'react-native';

import { Image } from '../../../baseComponents/Image/Image';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useWalletPortfolioStore } from '../../../store/wallet/walletPortfolioStore';
import { useWalletStore } from '../../../store/wallet/walletStore';
import { formatNumberTokenBalance, formatNumberUSD, hiddenAmount } from '../../../utils/walletNumbers';

/** One token of the wallet: how much there is, what one is worth, and all of them. */
export function TokenItem({ address }: { address: string }) {
  const balances = useWalletStore((state) => state.wallet.data.balances);
  const platformSymbol = useWalletStore((state) => state.platFormToken.symbol);
  const isShown = useWalletPortfolioStore((state) => state.isShowBalance);
  const token = balances?.find((balance) => balance.address === address);
  if (!token) return null;
  const symbol = token === balances?.[0] ? platformSymbol : token.symbol;
  const amount = isShown ? formatNumberTokenBalance(token.balance) : hiddenAmount;
  return (
    <View testID={`portfolio.token.${symbol}`} style={tw('flex-row items-center gap-base px-large py-base')}>
      <Image source={token.icon} style={tw('size-big2 rounded-full')} />
      <View style={tw('flex-1')}>
        <TextComponentV45.BodyMSemiBold numberOfLines={1}>{token.name}</TextComponentV45.BodyMSemiBold>
        <TextComponentV45.BodyMRegular color={colorTokens.colorTextSubtitle}>
          {`${amount} ${symbol} · ${formatNumberUSD(token.usdPrice, 3)}`}
        </TextComponentV45.BodyMRegular>
      </View>
      <TextComponentV45.BodyMSemiBold>
        {isShown ? formatNumberUSD(token.usdBalance) : hiddenAmount}
      </TextComponentV45.BodyMSemiBold>
    </View>
  );
}
