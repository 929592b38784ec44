import { useEffect, useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

import { useTheme } from '../../baseComponents/theme';
import {
  TextComponentV45,
  type TextComponentV45Props,
} from '../../baseComponents/v4.5/Text/TextComponentV45';
import type { Classes } from '../../baseComponents/v4.5/tw';
import { useLanguage } from '../../locales/i18n';
import { elapsedSeconds, getDisplayTime, type Time, type TimeType } from './formatTime';

interface TimeViewProps {
  time?: Time;
  type?: TimeType;
  textProps?: TextComponentV45Props;
  style?: StyleProp<TextStyle>;
  testID?: string;
  className?: Classes;
}

/** A time in words. A young age stays right while it is on screen. */
export function TimeView({
  time,
  type = 'fullDateTime',
  textProps,
  style,
  testID = 'time_view',
  className,
}: TimeViewProps) {
  'use no memo'; // the text also depends on the present time
  const language = useLanguage();
  const { colors } = useTheme();
  const [, setMinute] = useState(0);
  const ages = type === 'short' || type === 'long';
  useEffect(() => {
    if (!ages || !time || elapsedSeconds(time) >= 3600) return undefined;
    const timer = setInterval(() => setMinute((passed) => passed + 1), 60_000);
    return () => clearInterval(timer);
  }, [ages, time, language]);
  return (
    <TextComponentV45
      variant="bodyMRegular"
      color={colors.gray50}
      testID={testID}
      className={className}
      style={style}
      {...textProps}
    >
      {getDisplayTime(time, type, language)}
    </TextComponentV45>
  );
}
