import { type DimensionValue, View } from 'react-native';

import { Pulsing } from '../../baseComponents/animation/Pulsing';
import { tw } from '../../baseComponents/v4.5/tw';
import { coverHeight } from './body/ArticleHeaderContent';

/** Height, width and the space above: title, reading time, summary and the first line. */
const blocks: [height: number, width: DimensionValue, above: number][] = [
  [24, 263, 28],
  [24, 174, 6],
  [18, 59, 6],
  [108, 'auto', 8],
  [24, 263, 28],
];

/** An article's shape, until it is there. */
export const ArticlePlaceholder = ({ testID = 'article_placeholder' }: { testID?: string }) => (
  <View testID={testID} style={tw('bg-colorBackgroundPrimary')}>
    <Pulsing speed={500} targetOpacityValue={0.5}>
      <View style={[tw('bg-colorBackgroundSurface'), { height: coverHeight }]} />
      {blocks.map(([height, width, marginTop], place) => (
        <View
          key={place}
          style={[tw('mx-large bg-colorBackgroundSurface'), { height, width, marginTop, borderRadius: 20 }]}
        />
      ))}
    </Pulsing>
  </View>
);
