import { View } from 'react-native';

import type { Sensitive as OnPhone } from './sessionRecording';

/** Nobody records a developer's browser. */
export const startSessionRecording = (_projectKey: string) => Promise.resolve();

export const Sensitive: typeof OnPhone = ({ style, children }) => <View style={style}>{children}</View>;
