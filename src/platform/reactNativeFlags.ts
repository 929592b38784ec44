// @ts-expect-error -- React Native has no types for it
import { override } from 'react-native/src/private/featureflags/ReactNativeFeatureFlags';

// With it a press waits until no other finger touches the screen either.
override({ enableNativeEventTargetEventDispatching: () => false });
