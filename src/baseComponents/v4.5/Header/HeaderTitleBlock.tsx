import { Animated, View } from 'react-native';

import { TouchableFade } from '../../Button/Touchables';
import { TextComponentV45, type TextComponentV45Props } from '../Text/TextComponentV45';
import { tw } from '../tw';

interface TitleLine {
  text?: string;
  props?: TextComponentV45Props;
}

export interface HeaderTitleRecord {
  title: TitleLine;
  subtitle?: TitleLine;
  onPress?: () => void;
  /** Fades in as the screen's list scrolls. */
  animated?: boolean;
  /** Ascending offsets: clear up to the second, full from the third. */
  animationOutputConfig?: [number, number, number];
}

function Line({
  line,
  onPress,
  testID,
  ...base
}: { line: TitleLine; onPress?: () => void } & TextComponentV45Props) {
  const text = (
    <TextComponentV45 numberOfLines={1} {...base} {...line.props} testID={testID}>
      {line.text}
    </TextComponentV45>
  );
  if (!onPress) return text;
  return (
    <TouchableFade hitSlop={8} onPress={() => onPress()} style={tw('self-start max-w-full')}>
      {text}
    </TouchableFade>
  );
}

interface HeaderTitleBlockProps {
  record?: HeaderTitleRecord;
  useI18n?: boolean;
  scrollY: Animated.Value;
  /** Where the fade begins to show something, and where it ends. */
  fade: [number, number, number];
}

/** Takes the room between the actions, also when there is no title. */
export function HeaderTitleBlock({ record, useI18n, scrollY, fade }: HeaderTitleBlockProps) {
  if (!record) return <View style={tw('flex-1 mx-small')} />;
  const { title, subtitle, onPress, animated, animationOutputConfig = fade } = record;
  const opacity = animated
    ? scrollY.interpolate({
        inputRange: animationOutputConfig,
        outputRange: [0, 0, 1],
        extrapolate: 'clamp',
      })
    : 1;
  return (
    <Animated.View style={[tw('flex-1 mx-small'), { opacity }]}>
      <Line
        line={title}
        onPress={onPress}
        role={onPress ? undefined : 'heading'}
        variant="h5SemiBold"
        useI18n={useI18n}
        testID="header.text"
      />
      {subtitle && (
        <Line
          line={subtitle}
          onPress={onPress}
          variant="bodyMRegular"
          useI18n={useI18n}
          testID="header.subTitle"
        />
      )}
    </Animated.View>
  );
}
