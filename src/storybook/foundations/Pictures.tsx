/*
 * Draws each entry of the image registry in a wrapping grid, with its key as the caption.
 */
import { View } from 'react-native';

import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { tw } from '../../baseComponents/v4.5/tw';
import { Caption, Section } from './Section';

/**
 * The zero-width space after each underscore gives a long name places to break within its
 * 104-point column.
 */
export const Pictures = () => (
  <Section title="Pictures">
    <View style={tw('flex-row flex-wrap gap-base')}>
      {Object.entries(imageRegistry).map(([name, source]) => (
        <View key={name} style={{ width: 104 }}>
          <Image
            source={source}
            contentFit="contain"
            className="bg-gray-10 rounded-md"
            style={{ width: 104, height: 104 }}
          />
          <Caption>{name.replaceAll('_', '_\u200B')}</Caption>
        </View>
      ))}
    </View>
  </Section>
);
