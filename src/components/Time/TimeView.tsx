import { useSyncExternalStore } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

import { useTheme } from '../../baseComponents/theme';
import {
  TextComponentV45,
  type TextComponentV45Props,
} from '../../baseComponents/v4.5/Text/TextComponentV45';
import type { Classes } from '../../baseComponents/v4.5/tw';
import { useLanguage } from '../../locales/i18n';
import { createListeners } from '../../utils/listeners';
import { getDisplayTime, type Time, type TimeType } from './formatTime';

interface TimeViewProps {
  time?: Time;
  type?: TimeType;
  /** Puts the time into a sentence. */
  say?: (time: string) => string;
  textProps?: TextComponentV45Props;
  style?: StyleProp<TextStyle>;
  testID?: string;
  className?: Classes;
}

const listeners = createListeners();
let minutes = 0;
let timer: ReturnType<typeof setInterval> | undefined;

function onMinute(listener: () => void) {
  timer ??= setInterval(() => {
    minutes++;
    listeners.tell();
  }, 60_000);
  const end = listeners.add(listener);
  return () => {
    end();
    if (listeners.isHeard()) return;
    clearInterval(timer);
    timer = undefined;
  };
}

/** A time in words. They stay right while they are on screen, also when a day ends. */
export function TimeView({
  time,
  type = 'fullDateTime',
  say = String,
  textProps,
  style,
  testID = 'time_view',
  className,
}: TimeViewProps) {
  'use no memo'; // the text also depends on the present time
  const language = useLanguage();
  const { colors } = useTheme();
  useSyncExternalStore(onMinute, () => minutes);
  return (
    <TextComponentV45
      variant="bodyMRegular"
      color={colors.gray50}
      testID={testID}
      className={className}
      style={style}
      {...textProps}
    >
      {say(getDisplayTime(time, type, language))}
    </TextComponentV45>
  );
}
