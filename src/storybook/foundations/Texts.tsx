/*
 * Shows the sample sentence in each text variant, for both generations of the text component, and
 * then in each font face.
 */
import { View } from 'react-native';

import { TextComponent } from '../../baseComponents/Text/TextComponent';
import { fonts } from '../../baseComponents/theme';
import { textVariants, type TextVariant } from '../../baseComponents/typography';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { Section } from './Section';

/**
 * Object.keys returns plain strings, hence the cast. Both generations draw this list; only the
 * first also gets 'code', which is added there.
 */
const variants = Object.keys(textVariants) as TextVariant[];
/**
 * Letters such as ờ and ộ carry two marks, so a face without them or a line too low for them shows
 * at once.
 */
const sample = 'Đường về cộng đồng Việt';

export const Texts = () => (
  <>
    <Section title="Text">
      {variants.map((variant) => (
        <TextComponentV45 key={variant} variant={variant} numberOfLines={1}>
          {`${variant} ${sample}`}
        </TextComponentV45>
      ))}
    </Section>
    <Section title="Text, first generation">
      {[...variants, 'code' as const].map((variant) => (
        <TextComponent key={variant} variant={variant} numberOfLines={1}>
          {`${variant} ${sample}`}
        </TextComponent>
      ))}
    </Section>
    <Section title="Faces">
      <View style={tw('gap-tiny')}>
        {Object.values(fonts).map((font) => (
          <TextComponentV45 key={font.fontFamily} style={font}>
            {`${font.fontFamily} ${sample}`}
          </TextComponentV45>
        ))}
      </View>
    </Section>
  </>
);
