import { View } from 'react-native';

import { CheckBoxListItemWrapper } from '../../baseComponents/v4.5/CheckBoxListItem/CheckBoxListItemWrapper';
import { DividerV45 } from '../../baseComponents/v4.5/Divider/DividerV45';
import { RowPress } from '../../baseComponents/v4.5/Selection/RowPress';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { type TextKey, useT } from '../../locales/i18n';

export interface FilterOption<Id extends string = string> {
  id: Id;
  text?: TextKey;
}

interface GroupedCheckBoxItemsProps<Id extends string> {
  title: TextKey;
  data: readonly FilterOption<Id>[];
  selected: readonly Id[];
  type?: 'checkBox' | 'radio';
  onSelectionChanged: (selected: Id[]) => void;
}

/** Choices that belong together, on a card. */
export function GroupedCheckBoxItems<Id extends string>({
  title,
  data,
  selected,
  type = 'checkBox',
  onSelectionChanged,
}: GroupedCheckBoxItemsProps<Id>) {
  const t = useT();
  const press = (id: Id) => {
    if (type === 'radio') onSelectionChanged([id]);
    else onSelectionChanged(selected.includes(id) ? selected.filter((one) => one !== id) : [...selected, id]);
  };
  return (
    <View style={tw('rounded-lg bg-colorBackgroundPrimary')}>
      <TextComponentV45
        variant="bodySSemiBold"
        useI18n
        color={colorTokens.colorTextSubtitle}
        className="px-large py-small"
      >
        {title}
      </TextComponentV45>
      <DividerV45 className="mx-large" />
      {data.map(({ id, text }) => {
        const row = {
          title: t(text ?? 'series:text_untitled'),
          style: { minHeight: 48 },
          className: 'px-large',
        } as const;
        const isChecked = selected.includes(id);
        return (
          <RowPress key={id} onPress={() => press(id)}>
            {type === 'radio' ? (
              <CheckBoxListItemWrapper.Radio {...row} radioProps={{ isChecked, onPress: () => press(id) }} />
            ) : (
              <CheckBoxListItemWrapper.CheckBox
                {...row}
                checkBoxProps={{ isChecked, onToggle: () => press(id) }}
              />
            )}
          </RowPress>
        );
      })}
    </View>
  );
}
