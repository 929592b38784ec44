import { View } from 'react-native';

import { tw } from '../tw';

interface StepProps {
  numberStep?: number;
  /** The last one that is filled, counted from 1. */
  activeStep?: number;
}

/** How far one has come in a few steps. */
export const Step = ({ numberStep = 3, activeStep = 1 }: StepProps) => (
  <View style={tw('flex-row w-full gap-tiny')}>
    {Array.from({ length: numberStep }, (_, index) => index + 1).map((place) => (
      <View
        key={`step_${place}`}
        testID={`step_${place}`}
        style={tw(
          'flex-1 h-tiny rounded-sm',
          place <= activeStep ? 'bg-colorProgressLine' : 'bg-colorButtonBrandTertiary',
        )}
      />
    ))}
  </View>
);
