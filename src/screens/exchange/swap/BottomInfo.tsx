import { View } from 'react-native';

import { Pulsing } from '../../../baseComponents/animation/Pulsing';
import { columnWidth } from '../../../baseComponents/dimension';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useT } from '../../../locales/i18n';
import { Sensitive } from '../../../platform/sessionRecording';
import { useShallow } from '../../../store/createStore';
import { useModalStore } from '../../../store/modalStore';
import { buyOf, getTokenRateInPool, quoteOnShow, sellOf } from '../../../store/wallet/swapHelpers';
import type { SwapPairItem } from '../../../store/wallet/swapRecords';
import { useSwapTokenStore } from '../../../store/wallet/swapTokenStore';
import { useWalletStore } from '../../../store/wallet/walletStore';
import { formatNumberDecimalDigits } from '../../../utils/walletNumbers';
import { DetailSwapToken } from './DetailSwapToken';
import { useTokenDecimals } from './useTokenDecimals';

const openDetails = () =>
  useModalStore.getState().actions.showModal({
    isOpen: true,
    ContentComponent: (
      <Sensitive>
        <DetailSwapToken />
      </Sensitive>
    ),
  });

/** Both have one line, also on the smallest phones. */
const Text = columnWidth < 360 ? TextComponentV45.BodySRegular : TextComponentV45.BodyMRegular;

function Fee() {
  const t = useT();
  const fee = useSwapTokenStore((state) => quoteOnShow(state)?.networkFee);
  const symbol = useWalletStore((state) => state.platFormToken.symbol);
  const isOpen = useModalStore((state) => Boolean(state.modal?.isOpen));
  return (
    <ButtonV45
      testID="swap.fee"
      hitSlop={10}
      ignoreInternet
      onPress={openDetails}
      className="flex-row items-center justify-end"
    >
      <Text numberOfLines={1} className="shrink">
        {`${t('chain:token_swap_qav_wallet:text_fee')}: ~${formatNumberDecimalDigits(fee, 2, false)} ${symbol}`}
      </Text>
      <Icon icon={isOpen ? 'iconChevronUp' : 'iconChevronDown'} size={24} />
    </ButtonV45>
  );
}

const tokenOf = (side?: SwapPairItem) => [side?.address, side?.symbol ?? ''] as const;

/** What one token costs in the other, and what the network takes. */
export function BottomInfo({ isBusy, hideFee }: { isBusy: boolean; hideFee: boolean }) {
  // Not the sides themselves: each key changes one of them, and nothing here.
  const [sold, sign] = useSwapTokenStore(({ pairToken }) => tokenOf(sellOf(pairToken)), useShallow);
  const [bought, boughtSign] = useSwapTokenStore(({ pairToken }) => tokenOf(buyOf(pairToken)), useShallow);
  const quoted = useSwapTokenStore((state) => quoteOnShow(state)?.executionPrice);
  const pool = useSwapTokenStore((state) => state.pools[state.selectedTokenAddress]);
  const decimals = useTokenDecimals(bought);
  const rate = formatNumberDecimalDigits(quoted ?? getTokenRateInPool(sold, pool), decimals, false);
  return (
    <View style={tw('min-h-6 flex-row items-center justify-between gap-small')}>
      <Text testID="swap.rate" numberOfLines={1} color={colorTokens.colorTextSubtitle} className="shrink">
        {`1 ${sign} = ~${rate} ${boughtSign}`}
      </Text>
      <View>
        {isBusy ? (
          <Pulsing speed={500} targetOpacityValue={0.5}>
            <View style={[tw('h-5 rounded-pill bg-colorBackgroundPlaceholder'), { width: 56 }]} />
          </Pulsing>
        ) : (
          !hideFee && <Fee />
        )}
      </View>
    </View>
  );
}
