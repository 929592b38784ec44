import { useRef, useState } from 'react';
import {
  Animated,
  FlatList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useAppearance } from '../../baseComponents/animation/useAppearance';
import { Sensitive } from '../../platform/sessionRecording';
import { LogItem } from './LogItem';
import { LogSettings } from './LogSettings';
import { PanelButton } from './PanelButton';
import { autoScroll, type ShownEntry, type useLogEntries } from './useLogEntries';

const Gap = () => <View style={styles.gap} />;

interface LogPanelProps {
  isOpen: boolean;
  log: ReturnType<typeof useLogEntries>;
  onClose: () => void;
}

/** Zooms in from below, and out again. */
export function LogPanel({ isOpen, log, onClose }: LogPanelProps) {
  const insets = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const { progress, isDrawn } = useAppearance(isOpen);
  const [isInSettings, setIsInSettings] = useState(false);
  const list = useRef<FlatList<ShownEntry>>(null);
  const scroll = useRef({ offset: 0, isFollowing: true });
  const follows = log.options.includes(autoScroll);

  // The list is turned round: its end, with the newest entry, is at the top.
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const isAtNewest = contentOffset.y + layoutMeasurement.height >= contentSize.height - 1;
    if (isAtNewest) scroll.current.isFollowing = true;
    else if (contentOffset.y < scroll.current.offset) scroll.current.isFollowing = false;
    scroll.current.offset = contentOffset.y;
  };
  // `scrollToEnd` guesses the height of what has not been drawn yet.
  const onContentSizeChange = (_: number, offset: number) => {
    if (follows && scroll.current.isFollowing) list.current?.scrollToOffset({ offset });
  };

  if (!isDrawn) return null;
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  return (
    <Animated.View
      style={[
        styles.panel,
        { paddingTop: insets.top, paddingBottom: insets.bottom },
        { transform: [{ translateY }, { scale: progress }] },
      ]}
    >
      <View style={styles.bar}>
        <PanelButton label="Close" onPress={onClose} />
        <View style={styles.right}>
          <PanelButton label="Settings" onPress={() => setIsInSettings(true)} />
          <PanelButton label="Clear" isDanger onPress={log.clear} />
        </View>
      </View>
      <Sensitive style={styles.list}>
        <FlatList
          ref={list}
          inverted
          data={log.entries}
          keyExtractor={({ id }) => `debug-logger-item-${id}`}
          renderItem={({ item }) => <LogItem entry={item} />}
          ItemSeparatorComponent={Gap}
          contentContainerStyle={styles.content}
          initialNumToRender={4}
          windowSize={5}
          scrollEventThrottle={100}
          onScroll={onScroll}
          onContentSizeChange={onContentSizeChange}
        />
      </Sensitive>
      <LogSettings
        isOpen={isInSettings}
        options={log.options}
        setOption={log.setOption}
        onClose={() => setIsInSettings(false)}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  panel: { ...StyleSheet.absoluteFill, backgroundColor: '#FFFFFF' },
  bar: { flexDirection: 'row', justifyContent: 'space-between', padding: 12 },
  right: { flexDirection: 'row', gap: 8 },
  list: { flex: 1 },
  content: { padding: 12 },
  gap: { height: 16 },
});
