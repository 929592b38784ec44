import type { ReactElement } from 'react';
import { View } from 'react-native';

import { DividerV45 } from '../../../baseComponents/v4.5/Divider/DividerV45';
import { SearchBar } from '../../../baseComponents/v4.5/SearchBar/SearchBar';
import { tw } from '../../../baseComponents/v4.5/tw';
import { ChoiceItems } from '../../../components/Selection/ChoiceItems';
import { type Offer, useOfferSearch } from '../../../components/Selection/useOffer';
import { type TextKey, useT } from '../../../locales/i18n';
import { mayBeSaved, useCreateArticleStore } from './createArticleStore';
import { FieldPage } from './FieldPage';
import { ItemCheckbox } from './ItemCheckbox';
import { SelectingListInfo } from './SelectingListInfo';

/** Topics and tags have a name, series a title. */
interface Choice {
  id: string;
  name?: string;
  title?: string;
}

interface ArticlePickerProps<Item> {
  articleId: string;
  /** Where the article holds what is chosen. */
  field: 'categories' | 'series' | 'tags';
  title: TextKey;
  /** Says how many there may be. */
  info?: TextKey;
  most?: number;
  offer: Offer<Item>;
  /** What the article keeps of it. */
  keep: (item: Item) => Choice;
  /** Two of the same count as one. */
  keyOf?: (item: Choice) => string | undefined;
  /** Below its row. */
  renderDetails?: (item: Item) => ReactElement;
}

/** Lets an author choose what an article belongs to. */
export function ArticlePicker<Item extends Choice>({
  articleId,
  field,
  title,
  info,
  most = Infinity,
  offer,
  keep,
  keyOf = ({ id }) => id,
  renderDetails,
}: ArticlePickerProps<Item>) {
  const t = useT();
  const [text, setText] = useOfferSearch(offer);
  const chosen: Choice[] = useCreateArticleStore((state) => state.data[field]);
  const mayOthers = useCreateArticleStore(mayBeSaved);
  const { change } = useCreateArticleStore.getState().actions;
  const remove = (item: Choice) =>
    change({ [field]: chosen.filter((other) => keyOf(other) !== keyOf(item)) });
  const add = (item: Item) => {
    if (!chosen.some((other) => keyOf(other) === keyOf(item))) change({ [field]: [...chosen, keep(item)] });
  };
  return (
    <FieldPage articleId={articleId} title={title} canSave={mayOthers && chosen.length <= most}>
      <View style={tw('px-large py-base')}>
        <SearchBar
          testID="create_article.search"
          placeholder={t('article:text_search_category_placeholder')}
          value={text}
          onChangeText={setText}
        />
      </View>
      <SelectingListInfo
        data={chosen}
        type={field}
        infoMessage={info && t(info)}
        isShowTitle={chosen.length > 0}
        onRemoveItem={remove}
      />
      <DividerV45 />
      <View style={tw('flex-1')}>
        <ChoiceItems
          offer={offer}
          style={tw('px-small py-small')}
          renderItem={(item) => {
            const isChecked = chosen.some(({ id }) => id === item.id);
            return (
              <View>
                <ItemCheckbox
                  data={{ name: item.title ?? item.name }}
                  isChecked={isChecked}
                  disabled={!isChecked && chosen.length >= most}
                  onAddItem={() => add(item)}
                  onRemoveItem={() => remove(item)}
                />
                {renderDetails?.(item)}
              </View>
            );
          }}
        />
      </View>
    </FieldPage>
  );
}
