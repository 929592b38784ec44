import { useWindowDimensions, View } from 'react-native';

import { TouchableShade } from '../../../baseComponents/Button/Touchables';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { ButtonWrapperV45 } from '../../../baseComponents/v4.5/Button/ButtonWrapperV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useSpoken } from '../../../locales/spoken';
import { networkSelector, useNetworkStore } from '../../../store/networkStore';
import { NUMERIC_KEYS, type NumericKey } from './numericKeys';
import { holdToReset, usePadFingers } from './usePadFingers';

const { KEY_RESET, ...shown } = NUMERIC_KEYS;
const keys = Object.values(shown);
const rows = [keys.slice(0, 3), keys.slice(3, 6), keys.slice(6, 9), keys.slice(9)];

/** Above this height of the screen there is room for taller keys. */
const shortPhone = 736;

interface NumericKeyboardProps {
  onPress: (key: NumericKey) => void;
  disabled: boolean;
  decimalSeparator?: string;
}

/** The keys of an amount. Held long, the last one empties it. */
export function NumericKeyboard({ onPress, disabled, decimalSeparator = '.' }: NumericKeyboardProps) {
  const spoken = useSpoken();
  const isTall = useWindowDimensions().height > shortPhone;
  const isOnline = useNetworkStore(networkSelector.getIsInternetReachable);
  const { held, pad, refOf } = usePadFingers(onPress, disabled || !isOnline);
  const drawn = {
    [NUMERIC_KEYS.KEY_PERIOD]: decimalSeparator,
    [NUMERIC_KEYS.KEY_BACK]: <Icon icon="iconArrowLeft" size={24} />,
  } as Partial<Record<NumericKey, React.ReactNode>>;
  return (
    <View testID="swap.keyboard" style={tw('px-small')} {...pad}>
      {rows.map((row) => (
        <View key={row[0]} style={tw('flex-row')}>
          {row.map((key) => (
            <View
              key={key}
              ref={refOf(key)}
              style={tw('flex-1 rounded-base', held === key && 'bg-colorBackgroundStatePressed')}
            >
              <ButtonWrapperV45
                testID={`swap.key.${key}`}
                TouchableComponent={TouchableShade}
                aria-label={key === NUMERIC_KEYS.KEY_BACK ? spoken('clear') : undefined}
                disabled={disabled}
                underlayColor={colorTokens.colorBackgroundStatePressed}
                delayLongPress={holdToReset}
                onPress={() => onPress(key)}
                onLongPress={key === NUMERIC_KEYS.KEY_BACK ? () => onPress(KEY_RESET) : undefined}
                style={[tw('items-center justify-center rounded-base'), { height: isTall ? 52 : 44 }]}
              >
                {key in drawn && typeof drawn[key] !== 'string' ? (
                  drawn[key]
                ) : (
                  <TextComponentV45.H2Regular>{(drawn[key] as string) ?? key}</TextComponentV45.H2Regular>
                )}
              </ButtonWrapperV45>
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}
