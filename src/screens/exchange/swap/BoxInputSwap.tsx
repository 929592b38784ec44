import { useState } from 'react';
import { View } from 'react-native';

import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useT } from '../../../locales/i18n';
import { activeOf, buyOf, quoteOnShow, sellOf } from '../../../store/wallet/swapHelpers';
import type { SwapPairItem } from '../../../store/wallet/swapRecords';
import { useSwapTokenStore } from '../../../store/wallet/swapTokenStore';
import { BoxInput } from './BoxInput';
import { exchangeSides } from './swapLoop';

const other = { sell: 'buy', buy: 'sell' } as const;
type Side = SwapPairItem['type'];

/** What is sold above what is bought, and a button between them that exchanges the two. */
export function BoxInputSwap({ disable }: { disable: boolean }) {
  const t = useT();
  const pairToken = useSwapTokenStore((state) => state.pairToken);
  const { setFocusTokenAddress } = useSwapTokenStore((state) => state.actions);
  const hasQuote = useSwapTokenStore((state) => Boolean(quoteOnShow(state)));
  const [focused, setFocused] = useState<Side>();
  const active = activeOf(pairToken);

  const exchange = () => {
    const typed = activeOf(exchangeSides());
    if (typed) {
      setFocusTokenAddress(typed.address ?? '');
      setFocused(typed.type);
    } else if (focused) setFocused(other[focused]); // where the token that was chosen is now
  };
  const box = (type: Side, data?: SwapPairItem) => (
    <BoxInput
      type={type}
      data={data}
      isFocus={focused === type}
      disable={disable}
      isOutdated={Boolean(active) && !data?.isActive && !hasQuote}
      onFocus={() => {
        setFocused(type);
        setFocusTokenAddress(data?.address ?? '');
      }}
    />
  );
  return (
    <View style={tw('gap-tiny')}>
      {box('sell', sellOf(pairToken))}
      <View>
        {box('buy', buyOf(pairToken))}
        <View style={[tw('absolute left-0 right-0 items-center'), { top: -26, pointerEvents: 'box-none' }]}>
          <View style={tw('size-12 items-center justify-center rounded-full bg-colorBackgroundPrimary')}>
            <ButtonV45
              testID="swap.switch"
              aria-label={`${t('chain:token_swap_qav_wallet:text_sell')} ⇄ ${t('chain:token_swap_qav_wallet:text_buy')}`}
              hitSlop={4}
              disabled={disable}
              onPress={exchange}
              className="size-10 items-center justify-center rounded-full bg-colorBackgroundSurface"
            >
              <Icon icon="iconSwapVertical" size={24} />
            </ButtonV45>
          </View>
        </View>
      </View>
    </View>
  );
}
