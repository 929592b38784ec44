import { AccessibilityInfo } from 'react-native';

let isReduced = false;
const keep = (isOn: boolean) => {
  isReduced = isOn;
};
void AccessibilityInfo.isReduceMotionEnabled().then(keep);
AccessibilityInfo.addEventListener('reduceMotionChanged', keep);

/** Whether the member asked the device for less motion. */
export const isStill = () => isReduced;
