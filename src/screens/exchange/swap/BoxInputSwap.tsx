import { useState } from 'react';
import { View } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { through } from '../../../baseComponents/through';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useT } from '../../../locales/i18n';
import { activeOf } from '../../../store/wallet/swapHelpers';
import type { SwapPairItem } from '../../../store/wallet/swapRecords';
import { useSwapTokenStore } from '../../../store/wallet/swapTokenStore';
import { BoxInput } from './BoxInput';
import { exchangeSides } from './swapLoop';

const other = { sell: 'buy', buy: 'sell' } as const;
type Side = SwapPairItem['type'];

/** What is sold above what is bought, and a button between them that exchanges the two. */
export function BoxInputSwap({ disable }: { disable: boolean }) {
  const t = useT();
  const [focused, setFocused] = useState<Side>();

  const focus = (type: Side) => {
    const { pairToken, actions } = useSwapTokenStore.getState();
    setFocused(type);
    actions.setFocusTokenAddress(pairToken.find((side) => side.type === type)?.address ?? '');
  };
  const exchange = () => {
    const typed = activeOf(exchangeSides());
    if (typed) focus(typed.type);
    else if (focused) setFocused(other[focused]); // where the token that was chosen is now
  };
  return (
    <View style={tw('gap-tiny')}>
      <BoxInput type="sell" isFocus={focused === 'sell'} disable={disable} onFocus={focus} />
      <View>
        <BoxInput type="buy" isFocus={focused === 'buy'} disable={disable} onFocus={focus} />
        <View style={[through, tw('absolute left-0 right-0 items-center'), { top: -26 }]}>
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
