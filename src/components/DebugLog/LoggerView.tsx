import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { LogButton } from './LogButton';
import { LogPanel } from './LogPanel';
import { useLogEntries } from './useLogEntries';

/** The log of requests and answers, over every screen. For developers and staff. */
export function LoggerView() {
  const log = useLogEntries();
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View style={styles.layer} pointerEvents="box-none">
      {/* Hidden, not gone: it stays where it was dragged. */}
      <View style={[StyleSheet.absoluteFill, isOpen && styles.hidden]} pointerEvents="box-none">
        <LogButton onPress={() => setIsOpen(true)} />
      </View>
      <LogPanel isOpen={isOpen} log={log} onClose={() => setIsOpen(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 999 },
  hidden: { display: 'none' },
});
