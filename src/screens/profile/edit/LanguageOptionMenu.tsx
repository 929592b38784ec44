import { useRef, useState } from 'react';
import { Keyboard, ScrollView, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BaseBottomSheet } from '../../../baseComponents/BottomSheet/BaseBottomSheet';
import type { SheetHandle } from '../../../baseComponents/BottomSheet/sheetTypes';
import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { through } from '../../../baseComponents/through';
import { CheckBoxListItemWrapper } from '../../../baseComponents/v4.5/CheckBoxListItem/CheckBoxListItemWrapper';
import { Chip } from '../../../baseComponents/v4.5/Chip/Chip';
import { RowPress } from '../../../baseComponents/v4.5/Selection/RowPress';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useT } from '../../../locales/i18n';
import { useChoices } from '../useChoices';

interface LanguageOptionMenuProps {
  selectedLanguages: string[];
  onChangeLanguages: (codes: string[]) => void;
}

/** The languages that a member speaks. */
export function LanguageOptionMenu({ selectedLanguages, onChangeLanguages }: LanguageOptionMenuProps) {
  const t = useT();
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const menuRef = useRef<SheetHandle>(null);
  const languages = useChoices('languages');
  const [marked, setMarked] = useState(selectedLanguages);

  /** In the order of the list. Those that it doesn't know stay. */
  const report = (codes: string[]) => {
    const known = languages.map(({ code }) => code);
    const others = selectedLanguages.filter((code) => !known.includes(code));
    const next = [...known.filter((code) => codes.includes(code)), ...others];
    const isSame =
      next.length === selectedLanguages.length && next.every((code) => selectedLanguages.includes(code));
    if (!isSame) onChangeLanguages(next); // another order alone is no change
  };
  const open = () => {
    Keyboard.dismiss();
    setMarked(selectedLanguages);
    menuRef.current?.open();
  };
  const toggle = (code: string) =>
    setMarked((codes) => (codes.includes(code) ? codes.filter((other) => other !== code) : [...codes, code]));
  const chosen = languages.filter(({ code }) => selectedLanguages.includes(code));
  return (
    <View>
      <TextComponentV45.BodyMMedium color={colorTokens.colorTextSubtitle} className="mb-tiny">
        {t('settings:title_language')}
      </TextComponentV45.BodyMMedium>
      <View
        style={[
          // On phones the pressable would otherwise lie below the row itself.
          { minHeight: 44, zIndex: 0 },
          tw('flex-row items-center rounded-base border border-colorBorder px-base py-small gap-small'),
        ]}
      >
        <View style={[through, tw('flex-1 flex-row flex-wrap gap-small')]}>
          {chosen.map(({ code, local }) => (
            <Chip
              key={code}
              size="medium"
              text={local}
              onClose={() => report(selectedLanguages.filter((other) => other !== code))}
            />
          ))}
          {!chosen.length && (
            <View style={{ pointerEvents: 'none' }}>
              <TextComponentV45.BodyMRegular color={colorTokens.colorTextDisable}>
                {t('settings:select_language')}
              </TextComponentV45.BodyMRegular>
            </View>
          )}
        </View>
        <View style={{ pointerEvents: 'none' }}>
          <Icon icon="iconChevronDown" size={20} tintColor={colorTokens.colorIconDefault} />
        </View>
        {/* Below the chips, which close by themselves: a press anywhere else opens the list. */}
        <TouchableFade
          testID="edit_basic_info.languages"
          aria-label={t('settings:select_language')}
          onPress={open}
          style={[tw('absolute inset-0'), { zIndex: -1 }]}
        />
      </View>
      <BaseBottomSheet
        modalizeRef={menuRef}
        adjustToContentHeight
        onClose={() => report(marked)}
        ContentComponent={
          <View style={tw('px-large')}>
            <TextComponentV45.H5SemiBold className="py-small">
              {t('settings:select_language')}
            </TextComponentV45.H5SemiBold>
            <ScrollView
              nestedScrollEnabled
              style={{ maxHeight: height * 0.8 - 60 }}
              contentContainerStyle={{ paddingBottom: bottom + 16 }}
            >
              {languages.map(({ code, local }) => (
                <RowPress key={code} onPress={() => toggle(code)}>
                  <CheckBoxListItemWrapper.CheckBox
                    title={local}
                    style={{ minHeight: 48 }}
                    checkBoxProps={{ isChecked: marked.includes(code), onToggle: () => toggle(code) }}
                  />
                </RowPress>
              ))}
            </ScrollView>
          </View>
        }
      />
    </View>
  );
}
