import type { StyleProp, ViewStyle } from 'react-native';

import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { CheckboxV45 } from '../../../baseComponents/v4.5/Checkbox/CheckboxV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';

interface ItemCheckboxProps<Item> {
  /** Something with a name, or its name alone. */
  data: Item;
  isChecked?: boolean;
  disabled?: boolean;
  onAddItem: (item: Item) => void;
  onRemoveItem: (item: Item) => void;
  testIDItem?: string;
  style?: StyleProp<ViewStyle>;
}

/** One row of a list in which several can be ticked. */
export function ItemCheckbox<Item extends string | { name?: string }>({
  data,
  isChecked = false,
  disabled = false,
  onAddItem,
  onRemoveItem,
  testIDItem,
  style,
}: ItemCheckboxProps<Item>) {
  const label = typeof data === 'string' ? data : data.name;
  return (
    <TouchableFade
      role="checkbox"
      aria-label={label}
      aria-checked={isChecked}
      disabled={disabled}
      testID={testIDItem}
      onPress={() => (isChecked ? onRemoveItem : onAddItem)(data)}
      style={[tw('flex-row items-center p-small gap-small'), { minHeight: 44 }, style]}
    >
      <TextComponentV45 variant="bodyMRegular" testID="item_checkbox.text" className="flex-1">
        {label}
      </TextComponentV45>
      <CheckboxV45
        state={disabled ? 'indeterminate' : isChecked ? 'checked' : 'unchecked'}
        disabled={disabled}
      />
    </TouchableFade>
  );
}
