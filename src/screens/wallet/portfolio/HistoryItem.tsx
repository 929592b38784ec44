import { View } from 'react-native';

import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { openLink } from '../../../components/browser/openLink';
import { ARBISCAN_URL } from '../../../config/externalLinks';
import { useLanguage, useT } from '../../../locales/i18n';
import { TrxStatus } from '../../../store/wallet/walletConstants';
import { useWalletPortfolioStore } from '../../../store/wallet/walletPortfolioStore';
import { useWalletStore } from '../../../store/wallet/walletStore';
import { formatNumberDecimalDigits } from '../../../utils/walletNumbers';
import type { WalletTransaction } from '../../../wallet-core/records';
import { historyRowsOf } from './historyRows';
import { describeEntry } from './historyTexts';

const statuses = {
  [TrxStatus.SUCCESSFUL]: ['chain:transactions:text_success', colorTokens.colorTextBodySuccess],
  [TrxStatus.PENDING]: ['chain:transactions:text_pending', colorTokens.colorTextBodyWarning],
  [TrxStatus.FAIL]: ['chain:transactions:text_failed', colorTokens.colorTextBodyDestructive],
} as const;

function Payment({ entry }: { entry: WalletTransaction }) {
  const t = useT();
  const symbol = useWalletStore((state) => state.platFormToken.symbol) || entry.token.symbol;
  const ownAddress = useWalletStore((state) => state.wallet.data.smartAccountAddress);
  const rewards = useWalletStore((state) => state.envWalletConfigs.nftHandlerControllerAddress);
  const { title, about, who, icon, isNFT, isOut } = describeEntry(entry, { own: ownAddress, rewards });
  const [status, color] = statuses[entry.status] ?? statuses[TrxStatus.FAIL];
  return (
    <TouchableFade
      testID="portfolio.entry"
      onPress={() => openLink(ARBISCAN_URL + encodeURIComponent(entry.hash))}
      style={tw('w-full flex-row gap-base px-large py-small')}
    >
      <View style={tw('size-big2 items-center justify-center rounded-full bg-colorBackgroundPlaceholder')}>
        <Icon icon={icon} size={24} tintColor={colorTokens.colorIconDefault} />
      </View>
      <View style={tw('flex-1')}>
        <TextComponentV45.BodyMSemiBold useI18n numberOfLines={1}>
          {title}
        </TextComponentV45.BodyMSemiBold>
        <TextComponentV45.BodyMRegular numberOfLines={1} color={colorTokens.colorTextSubtitle}>
          {who === undefined ? t(about) : `${t(about)}: ${who}`}
        </TextComponentV45.BodyMRegular>
      </View>
      <View style={tw('items-end')}>
        <TextComponentV45.BodyMSemiBold>
          {isNFT
            ? entry.token.symbol
            : `${isOut ? '-' : '+'}${formatNumberDecimalDigits(entry.amount, 2)} ${symbol}`}
        </TextComponentV45.BodyMSemiBold>
        <TextComponentV45.BodySRegular useI18n color={color}>
          {status}
        </TextComponentV45.BodySRegular>
      </View>
    </TouchableFade>
  );
}

/** A day or a payment of the history, by its id among the rows. */
export function HistoryItem({ id }: { id: string }) {
  const language = useLanguage();
  const row = useWalletPortfolioStore(
    ({ transactions }) => historyRowsOf(transactions.data, language).rows[id],
  );
  if (!row) return null;
  if ('entry' in row) return <Payment entry={row.entry} />;
  return (
    <View style={tw('px-large pt-large pb-tiny')}>
      <TextComponentV45.BodySRegular role="heading" color={colorTokens.colorTextSubtitle}>
        {row.day}
      </TextComponentV45.BodySRegular>
    </View>
  );
}
