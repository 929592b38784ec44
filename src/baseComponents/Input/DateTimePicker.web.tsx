import dayjs from 'dayjs';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { useT } from '../../locales/i18n';
import { Layer, layerLevels } from '../layer/Layer';
import { Portal } from '../layer/Portal';
import { ButtonV45 } from '../v4.5/Button/ButtonV45';
import { colorTokens } from '../v4.5/tokens';
import { tw } from '../v4.5/tw';
import { Calendar } from './Calendar.web';
import type { DateTimePickerProps } from './dateTimePickerTypes';
import { roundMinutes, TimeField } from './TimeField.web';
import { withinLimits } from './withinLimits';

/** A dialog for a day or a time, as phones have their own. */
export function DateTimePicker(props: DateTimePickerProps) {
  const { isVisible, date, mode, testID, onConfirm, onCancel } = props;
  const t = useT();
  const [picked, setPicked] = useState(() =>
    withinLimits(mode === 'time' ? roundMinutes(date, props.minuteInterval) : date, props),
  );
  if (!isVisible) return null;
  const Field = mode === 'date' ? Calendar : TimeField;
  return (
    <Portal>
      <Layer level={layerLevels.picker} modal makesWay onClose={onCancel}>
        <View style={styles.surface}>
          <Pressable aria-hidden tabIndex={-1} style={StyleSheet.absoluteFill} onPress={onCancel} />
          <View
            testID={testID}
            role="dialog"
            aria-modal
            aria-label={dayjs(picked).format(mode === 'date' ? 'LL' : 'LT')}
            style={tw('rounded-lg bg-colorBackgroundPrimary p-large gap-large')}
          >
            <Field {...props} date={picked} onChange={setPicked} />
            <View style={tw('flex-row gap-small')}>
              <ButtonV45.Tertiary size="large" className="flex-1" onPress={onCancel}>
                {props.cancelTextIOS ?? t('common:btn_cancel')}
              </ButtonV45.Tertiary>
              <ButtonV45.Primary
                size="large"
                className="flex-1"
                onPress={() => onConfirm(withinLimits(picked, props))}
              >
                {props.confirmTextIOS ?? t('common:btn_confirm')}
              </ButtonV45.Primary>
            </View>
          </View>
        </View>
      </Layer>
    </Portal>
  );
}

const styles = StyleSheet.create({
  surface: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorTokens.colorBackgroundOverlay,
  },
});
