import { View } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { CheckboxV45 } from '../../../baseComponents/v4.5/Checkbox/CheckboxV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { type ArticleNode, getListItems } from '../../../utils/articleBody';
import { ArticleParagraph } from './ArticleParagraph';

const box = 'rounded-lg p-small mb-small bg-colorBackgroundPlaceholder';

export const ArticleBlockQuote = ({ data }: { data: ArticleNode }) => (
  <View style={tw('flex-row gap-small', box)}>
    <Icon icon="iconQuotes" size={24} tintColor={colorTokens.colorIconDisable} />
    <View style={tw('flex-1')}>
      <ArticleParagraph data={data} isQuote isTight />
    </View>
  </View>
);

const linesOf = (node: ArticleNode): ArticleNode[] =>
  node.children ? node.children.flatMap(linesOf) : [node];

export const ArticleCodeBlock = ({ data }: { data: ArticleNode }) => (
  <View style={tw(box)}>
    {linesOf(data).map((line, place) => (
      <ArticleParagraph key={place} data={{ type: 'p', children: [line] }} isTight />
    ))}
  </View>
);

/** Every line of a list, those of lists within it too, stands below the one before. */
export function ArticleList({ data, isNumbered = false }: { data: ArticleNode; isNumbered?: boolean }) {
  return (
    <View role="list" style={[tw('mb-small'), { gap: 6 }]}>
      {getListItems(data).map((item, place) => (
        <View key={place} role="listitem">
          <ArticleParagraph data={item} isTight prefix={isNumbered ? `${place + 1}. ` : '•  '} />
        </View>
      ))}
    </View>
  );
}

export const ArticleTodoList = ({ data }: { data: ArticleNode }) => (
  <View
    role="checkbox"
    aria-checked={data.checked}
    aria-readonly
    style={[tw('flex-row p-tiny gap-tiny'), { marginBottom: 6 }]}
  >
    <CheckboxV45 state={data.checked ? 'checked' : 'unchecked'} />
    <View style={tw('flex-1')}>
      <ArticleParagraph
        data={data}
        isTight
        isDone={data.checked}
        style={data.checked && { textDecorationLine: 'line-through' }}
      />
    </View>
  </View>
);
