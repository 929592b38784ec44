import { Fragment } from 'react';
import { View } from 'react-native';

import { type TextKey, useT } from '../../../locales/i18n';
import { CheckBoxItem } from '../CheckBoxItem/CheckBoxItem';
import { DividerV45 } from '../Divider/DividerV45';
import { ShadowView } from '../Shadow/ShadowView';
import { TextComponentV45 } from '../Text/TextComponentV45';
import { colorTokens } from '../tokens';
import { tw } from '../tw';

export const groupedListType = { POPUP: 'popup', DOCUMENT: 'document', AUDIENCE: 'audience' } as const;

interface GroupedListProps<Item extends { text: string }> {
  /** Only a popup has a look so far. */
  type: (typeof groupedListType)[keyof typeof groupedListType];
  /** The text of each is a key of the texts. */
  data: readonly Item[];
  label: string;
  activeIndex?: number;
  onPress?: (item: Item, index: number) => void;
}

/** Rows on a raised card, of which one is checked. */
export function GroupedList<Item extends { text: string }>({
  type,
  data,
  label,
  activeIndex,
  onPress,
}: GroupedListProps<Item>) {
  const t = useT();
  if (type !== groupedListType.POPUP) return null;
  return (
    <ShadowView variant="shadow5" className="rounded-lg bg-colorBackgroundPrimary py-large">
      <TextComponentV45.BodySMedium color={colorTokens.colorIconDefault} className="px-large">
        {t(label as TextKey)}
      </TextComponentV45.BodySMedium>
      <DividerV45 className="my-small" />
      {data.map((item, index) => (
        <Fragment key={index}>
          {index > 0 && <DividerV45 className="my-small" />}
          <View style={tw('px-large')}>
            <CheckBoxItem
              content={item.text}
              isChecked={index === activeIndex}
              onPress={() => onPress?.(item, index)}
            />
          </View>
        </Fragment>
      ))}
    </ShadowView>
  );
}
