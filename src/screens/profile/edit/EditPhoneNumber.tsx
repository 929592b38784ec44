import { useRef } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BaseBottomSheet } from '../../../baseComponents/BottomSheet/BaseBottomSheet';
import type { SheetHandle } from '../../../baseComponents/BottomSheet/sheetTypes';
import { DocumentItem } from '../../../baseComponents/v4.5/DocumentItem/DocumentItem';
import { TextInputV45 } from '../../../baseComponents/v4.5/InputForm/TextInputV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { InputButton } from '../../../components/InputButton';
import { useT } from '../../../locales/i18n';
import { useChoices } from '../useChoices';

interface EditPhoneNumberProps {
  countryCode: string;
  onChangeCountryCode: (countryCode: string) => void;
  phoneNumber: string;
  onChangePhoneNumber: (phoneNumber: string) => void;
  errorText?: string;
}

/** A phone number behind the code of its country. */
export function EditPhoneNumber(props: EditPhoneNumberProps) {
  const { countryCode, onChangeCountryCode, phoneNumber, onChangePhoneNumber, errorText } = props;
  const t = useT();
  const { height, fontScale } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const sheet = useRef<SheetHandle>(null);
  const countries = useChoices('country');
  const label = t('settings:title_phone_number');
  return (
    <View>
      <TextComponentV45.BodyMMedium color={colorTokens.colorTextSubtitle} className="mb-tiny">
        {label}
      </TextComponentV45.BodyMMedium>
      <View style={tw('flex-row gap-small')}>
        <View style={{ width: 56 + 40 * fontScale }}>
          <InputButton
            testID="edit_contact.country"
            name={label}
            icon="iconChevronDown"
            value={countryCode}
            onPress={() => sheet.current?.open()}
          />
        </View>
        <View style={tw('flex-1')}>
          <TextInputV45
            testID="edit_contact.phone"
            aria-label={label}
            keyboardType="numeric"
            autoCapitalize="none"
            autoComplete="tel-national"
            autoHighlightBorder
            maxLength={12}
            placeholder={t('settings:enter_phone')}
            value={phoneNumber}
            errorText={errorText}
            clearText={() => onChangePhoneNumber('')}
            onChangeText={(text) => onChangePhoneNumber(text.replaceAll(/\s/g, ''))}
          />
        </View>
      </View>
      <BaseBottomSheet
        modalizeRef={sheet}
        adjustToContentHeight
        ContentComponent={
          <ScrollView
            nestedScrollEnabled
            style={{ maxHeight: height * 0.5 }}
            contentContainerStyle={[tw('px-large'), { paddingBottom: bottom + 16 }]}
          >
            {countries.map(({ flag, name, countryCode: code }) => (
              <DocumentItem
                key={name}
                type="childrenItem"
                label={`${flag} ${name} (${code})`}
                textProps={{ useI18n: false }}
                onPress={() => {
                  onChangeCountryCode(code);
                  sheet.current?.close();
                }}
              />
            ))}
          </ScrollView>
        }
      />
    </View>
  );
}
