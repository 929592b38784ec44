import { useEffect } from 'react';
import { Pressable, View } from 'react-native';

import { Icon } from '../../baseComponents/Icon/Icon';
import { useTheme } from '../../baseComponents/theme';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { useEmojiPickerStore } from './emojiPickerStore';
import { categoryTexts } from './emojiSections';

interface EmojiSectionIconsProps {
  visible: boolean;
  onPress: (index: number) => void;
}

/** Leads to the kinds of emoji. */
export function EmojiSectionIcons({ visible, onPress }: EmojiSectionIconsProps) {
  const t = useT();
  const { colors } = useTheme();
  const sections = useEmojiPickerStore((state) => state.data);
  const current = useEmojiPickerStore((state) => state.currentSectionIndex);
  const hasFound = useEmojiPickerStore((state) => Boolean(state.filteredData?.length));
  useEffect(() => {
    const { resetData } = useEmojiPickerStore.getState().actions;
    if (!visible) resetData();
    return resetData;
  }, [visible]);
  if (!visible || hasFound) return null;
  return (
    <View role="tablist" style={[{ height: 35 }, tw('flex-row border-t border-colorBorderDivider')]}>
      {sections.map(({ id, icon }, index) => (
        <Pressable
          key={id}
          role="tab"
          aria-selected={index === current}
          aria-label={t(categoryTexts[id])}
          hitSlop={{ top: 9 }}
          onPress={() => onPress(index)}
          style={tw('flex-1 items-center justify-center')}
        >
          <Icon icon={icon} size={17} tintColor={index === current ? colors.gray60 : colors.gray30} />
        </Pressable>
      ))}
    </View>
  );
}
