import dayjs from 'dayjs';
import { memo, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useLanguage } from '../../../locales/i18n';
import { formatDate } from '../../../utils/formatDate';
import { TouchableFade } from '../../Button/Touchables';
import { Icon } from '../../Icon/Icon';
import { TextComponentV45 } from '../../v4.5/Text/TextComponentV45';
import { colorTokens } from '../../v4.5/tokens';
import { type Classes, mix, tw } from '../../v4.5/tw';
import { DateTimePicker } from '../DateTimePicker';
import type { DateTimePickerProps } from '../dateTimePickerTypes';
import { withinLimits } from '../withinLimits';

const forms = {
  date: { pattern: 'DD/MM/YYYY', empty: 'DD/MM/YYYY', icon: 'iconCalendarOutlined' },
  time: { pattern: 'hh:mm A', empty: 'HH:MM', icon: 'Clock' },
};

export interface DateInputProps extends Partial<
  Pick<DateTimePickerProps, 'minuteInterval' | 'confirmTextIOS' | 'cancelTextIOS'>
> {
  mode?: 'date' | 'time';
  value?: string | Date;
  placeholder?: string;
  /** Shows the placeholder although there is a value, at which the picker starts. */
  keepPlaceholder?: boolean;
  label?: string;
  /** A key of the texts. */
  helperText?: string;
  minDate?: Date;
  maxDate?: Date;
  onConfirm?: (date: Date) => void;
  disabled?: boolean;
  iconColor?: string;
  testID?: string;
  testIDValue?: string;
  style?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<ViewStyle>;
  dateInputClassName?: Classes;
}

/** Shows a day or a time, and lets members pick another one. */
export const DateInput = memo(function DateInput({
  mode = 'date',
  value,
  placeholder,
  keepPlaceholder,
  label,
  helperText,
  minDate,
  maxDate,
  onConfirm,
  disabled = false,
  iconColor,
  testID,
  testIDValue,
  style,
  inputStyle,
  dateInputClassName,
  ...rest
}: DateInputProps) {
  const language = useLanguage();
  const limits = { minimumDate: minDate, maximumDate: maxDate };
  /** Where the open picker starts. */
  const [start, setStart] = useState<Date>();
  const { pattern, empty, icon } = forms[mode];
  const shown = value && !keepPlaceholder ? formatDate(value, pattern) : placeholder || empty;
  const open = () => {
    const given = dayjs(value || undefined);
    const current = given.isValid() ? given : dayjs();
    // Phones' pickers know what the clocks said in 1970, and their engine doesn't: near midnight they mean two days.
    const wanted = (mode === 'date' ? current.startOf('day').hour(12) : current).toDate();
    // iPhones show the nearest one that can be chosen, but would hand back this one.
    setStart(withinLimits(wanted, limits));
  };
  return (
    <View testID="date_input" style={style}>
      {Boolean(label) && (
        <TextComponentV45.BodyMMedium color={colorTokens.colorTextSubtitle} className="mb-tiny">
          {label}
        </TextComponentV45.BodyMMedium>
      )}
      <TouchableFade
        testID={testID}
        aria-label={label ? `${label}, ${shown}` : undefined}
        activeOpacity={0.9}
        disabled={disabled}
        onPress={open}
        style={[
          styles.field,
          tw(
            'rounded-base border border-colorBorder p-base',
            disabled ? 'bg-colorBackgroundSurface' : 'bg-colorBackgroundPrimary',
          ),
          mix(dateInputClassName, inputStyle),
        ]}
      >
        <TextComponentV45.BodyMRegular testID={testIDValue} numberOfLines={1} className="flex-1">
          {shown}
        </TextComponentV45.BodyMRegular>
        <Icon icon={icon} size={20} tintColor={iconColor ?? colorTokens.colorIconDefault} />
      </TouchableFade>
      {Boolean(helperText) && (
        <TextComponentV45.BodySMedium useI18n color={colorTokens.colorTextSubtitle} className="mt-tiny">
          {helperText}
        </TextComponentV45.BodySMedium>
      )}
      {start && (
        <DateTimePicker
          isVisible
          testID="date_input.date_picker"
          locale={language}
          date={start}
          mode={mode}
          {...limits}
          {...rest}
          onConfirm={(date) => {
            setStart(undefined);
            onConfirm?.(date);
          }}
          onCancel={() => setStart(undefined)}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  field: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
