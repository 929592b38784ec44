import { type ReactElement, useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';

import { DividerV45 } from '../../../baseComponents/v4.5/List/DividerV45';
import { SearchBar } from '../../../baseComponents/v4.5/SearchBar/SearchBar';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useDebouncedState } from '../../../components/keyboard/useDebouncedState';
import { ChoiceItems } from '../../../components/Selection/ChoiceItems';
import { SelectingListInfo } from '../../../components/Selection/SelectingListInfo';
import { AppConfig } from '../../../config/appConfig';
import { type TextKey, useT } from '../../../locales/i18n';
import type { ChoiceList, ChoiceSearch } from '../../../store/content/pickers/choiceLists';
import { mayBeSaved, useCreateArticleStore } from './createArticleStore';
import { FieldPage } from './FieldPage';

interface ArticlePickerProps<Item, Chosen> {
  articleId: string;
  title: TextKey;
  type: string;
  /** Says how many there may be. */
  info?: TextKey;
  most?: number;
  chosen: Chosen[];
  onRemove: (item: Chosen) => void;
  /** Whose items are offered, as one text. Empty: there are none. */
  places: string;
  list: ChoiceList<Item>;
  search: ChoiceSearch<Item>;
  load: (isLoadMore: boolean) => Promise<void>;
  find: (text: string) => Promise<void>;
  renderItem: (item: Item, look: { isChecked: boolean; disabled: boolean }) => ReactElement;
}

/** Lets an author choose what an article belongs to. */
export function ArticlePicker<Item extends { id: string }, Chosen extends { id: string }>({
  articleId,
  title,
  type,
  info,
  most = Infinity,
  chosen,
  onRemove,
  places,
  list,
  search,
  load,
  find,
  renderItem,
}: ArticlePickerProps<Item, Chosen>) {
  const t = useT();
  const [text, searched, setText] = useDebouncedState('', AppConfig.searchTriggerTime);
  const begin = useEffectEvent(() => void (places && load(false)));
  useEffect(() => begin(), [places]);
  const look = useEffectEvent((key: string) => void (places && find(key)));
  useEffect(() => look(searched.trim()), [searched, places]);
  const mayOthers = useCreateArticleStore(mayBeSaved);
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
        type={type}
        infoMessage={info && t(info)}
        isShowTitle={chosen.length > 0}
        onRemoveItem={onRemove}
      />
      <DividerV45 />
      <View style={tw('flex-1')}>
        <ChoiceItems
          list={list}
          search={search}
          isOffered={places !== ''}
          load={load}
          find={find}
          style={tw('px-small py-small')}
          renderItem={(item) => {
            const isChecked = chosen.some(({ id }) => id === item.id);
            return renderItem(item, { isChecked, disabled: !isChecked && chosen.length >= most });
          }}
        />
      </View>
    </FieldPage>
  );
}
