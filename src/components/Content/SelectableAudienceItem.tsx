import { View } from 'react-native';

import type { AudiencePermit } from '../../api/contentTypes';
import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { Icon } from '../../baseComponents/Icon/Icon';
import { CheckboxV45 } from '../../baseComponents/v4.5/Checkbox/CheckboxV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { AudienceContent, type AudienceContentProps } from './AudienceContent';

interface SelectableAudienceItemProps<Item extends AudiencePermit> extends Pick<
  AudienceContentProps,
  'showPrivacy' | 'error' | 'isHidden'
> {
  item: Item;
  shouldBeChecked: (item: Item) => boolean;
  onCheckboxPress: (item: Item, isChecked: boolean) => void;
  /** Marks the chosen one alone. */
  isSingleSelect?: boolean;
  /** Takes part in the choice without being up to the member. */
  preventSelect?: boolean;
}

/** A community or group to choose. The whole row takes the press. */
export function SelectableAudienceItem<Item extends AudiencePermit>({
  item,
  shouldBeChecked,
  onCheckboxPress,
  isSingleSelect = false,
  preventSelect = false,
  isHidden = false,
  ...content
}: SelectableAudienceItemProps<Item>) {
  const isChecked = shouldBeChecked(item);
  const state = preventSelect ? 'indeterminate' : isChecked ? 'checked' : 'unchecked';
  return (
    <TouchableFade
      testID="audience_item"
      role={isSingleSelect ? 'radio' : 'checkbox'}
      aria-label={item.name}
      aria-checked={isChecked}
      disabled={isHidden}
      onPress={() => onCheckboxPress(item, !isChecked)}
      style={[{ minHeight: 56 }, tw('flex-row items-center gap-base')]}
    >
      <AudienceContent {...content} item={item} isHidden={isHidden} style={tw('flex-1')} />
      {isSingleSelect ? (
        <View style={[{ width: 22 }, isHidden && { opacity: 0.3 }]}>
          {isChecked && (
            <Icon
              icon={preventSelect ? 'iconSquareDisabled' : 'Check'}
              size={22}
              tintColor={preventSelect ? undefined : colorTokens.colorIconSuccess}
            />
          )}
        </View>
      ) : (
        <CheckboxV45 state={state} disabled={isHidden} />
      )}
    </TouchableFade>
  );
}
