import { View } from 'react-native';

import { type TextKey, useT } from '../../../locales/i18n';
import { TouchableFade } from '../../Button/Touchables';
import { Icon } from '../../Icon/Icon';
import { TextComponentV45 } from '../Text/TextComponentV45';
import { colorTokens } from '../tokens';
import { tw } from '../tw';

interface CheckBoxItemProps {
  isChecked?: boolean;
  /** A key of the texts, or a text. */
  content?: string;
  onPress?: () => void;
}

/** A row that can be chosen. Who draws it keeps which one is. */
export function CheckBoxItem({ isChecked = false, content = '', onPress }: CheckBoxItemProps) {
  const t = useT();
  return (
    <TouchableFade role="checkbox" aria-checked={isChecked} onPress={() => onPress?.()}>
      <View
        style={tw('flex-row items-center p-small', isChecked && 'rounded-base bg-colorButtonBlueTertiary')}
      >
        <TextComponentV45.BodyMRegular
          color={colorTokens.colorTextBodyPrimary}
          className="flex-1 pl-small mr-xLarge"
        >
          {t(content as TextKey)}
        </TextComponentV45.BodyMRegular>
        {isChecked ? (
          <Icon icon="iconCheckFilled" size={16} tintColor={colorTokens.colorIconBlueShade} />
        ) : (
          <Icon icon="iconCheckCircleV45" size={16} tintColor="none" />
        )}
      </View>
    </TouchableFade>
  );
}
