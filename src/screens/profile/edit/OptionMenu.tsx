import { type RefObject, useRef } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BaseBottomSheet } from '../../../baseComponents/BottomSheet/BaseBottomSheet';
import type { SheetHandle } from '../../../baseComponents/BottomSheet/sheetTypes';
import { DocumentItem } from '../../../baseComponents/v4.5/DocumentItem/DocumentItem';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { InputButton } from '../../../components/InputButton';
import { type TextKey, useT } from '../../../locales/i18n';
import { own } from '../../../utils/own';

interface OptionMenuProps {
  /** What can be chosen, with the text of each. */
  options: Record<string, TextKey>;
  value?: string | null;
  menuRef: RefObject<SheetHandle | null>;
  title: TextKey;
  onItemPress: (type: string) => void;
}

function OptionMenu({ options, value, menuRef, title, onItemPress }: OptionMenuProps) {
  const t = useT();
  const { bottom } = useSafeAreaInsets();
  return (
    <BaseBottomSheet
      modalizeRef={menuRef}
      adjustToContentHeight
      ContentComponent={
        <View
          role="radiogroup"
          aria-label={t(title)}
          style={[tw('px-large'), { paddingBottom: bottom + 16 }]}
        >
          <TextComponentV45.H5SemiBold className="py-small">{t(title)}</TextComponentV45.H5SemiBold>
          {Object.entries(options).map(([type, text]) => (
            <DocumentItem
              key={type}
              type="childrenItem"
              role="radio"
              aria-checked={type === value}
              label={text}
              rightIcon={type === value ? 'iconCheckOutlined' : undefined}
              rightIconTintColor={colorTokens.colorIconBlueShade}
              onPress={() => onItemPress(type)}
            />
          ))}
        </View>
      }
    />
  );
}

interface OptionFieldProps extends Omit<OptionMenuProps, 'menuRef'> {
  label: TextKey;
  helperText?: TextKey;
  disabled?: boolean;
  testID?: string;
}

/** A field whose value is one of a few. */
export function OptionField({ label, helperText, disabled, testID, onItemPress, ...menu }: OptionFieldProps) {
  const t = useT();
  const menuRef = useRef<SheetHandle>(null);
  const chosen = own(menu.options, menu.value ?? '');
  return (
    <>
      <InputButton
        label={label}
        placeholder={t(menu.title)}
        icon="iconChevronDown"
        value={chosen && t(chosen)}
        helperText={helperText}
        disabled={disabled}
        testID={testID}
        onPress={() => menuRef.current?.open()}
      />
      <OptionMenu
        {...menu}
        menuRef={menuRef}
        onItemPress={(type) => {
          onItemPress(type);
          menuRef.current?.close();
        }}
      />
    </>
  );
}
