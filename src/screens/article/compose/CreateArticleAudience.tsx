import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';

import { SearchBar } from '../../../baseComponents/v4.5/SearchBar/SearchBar';
import { tw } from '../../../baseComponents/v4.5/tw';
import { SelectedAudiencesFooterView } from '../../../components/Audience/SelectedAudiencesFooterView';
import { SelectMultiAudiences } from '../../../components/Audience/SelectMultiAudiences';
import { useDebouncedState } from '../../../components/keyboard/useDebouncedState';
import { AppConfig } from '../../../config/appConfig';
import { useT } from '../../../locales/i18n';
import { screenCloser } from '../../../navigation/navigation';
import type { ScreenProps } from '../../../navigation/routeParams';
import {
  AudienceSearchContentType,
  getAllAudiences,
  useSelectAudienceStore,
} from '../../../store/content/compose/selectAudienceStore';
import { audienceGroups, useCreateArticleStore } from './createArticleStore';
import { FieldPage } from './FieldPage';
import { saveArticle } from './saveArticle';

/** Where an article is published. */
export function CreateArticleAudience({ route }: ScreenProps<'create-article-audience'>) {
  const t = useT();
  const [text, searchText, setText] = useDebouncedState('', AppConfig.searchTriggerTime);
  const stored = useCreateArticleStore(({ saved }) => audienceGroups({ data: saved }));
  const isLoaded = useCreateArticleStore((state) => state.isLoaded);
  const isSaving = useCreateArticleStore((state) => state.loading);
  const selected = getAllAudiences(useSelectAudienceStore((state) => state.selectedAudiences));
  const storedIds = stored.map(({ id }) => id).join();
  const isChanged = isLoaded && selected.map(({ id }) => id).join() !== storedIds;

  const begin = useEffectEvent(() => {
    const chosen = Object.fromEntries(stored.map((group) => [group.id, group]));
    useSelectAudienceStore.getState().actions.setSelectedAudiences(chosen);
  });
  useEffect(() => begin(), [isLoaded, storedIds]);

  const save = () => {
    const groups = getAllAudiences(useSelectAudienceStore.getState().selectedAudiences);
    void saveArticle({
      changes: { audience: { groups } },
      shouldValidate: true,
      titleAlert: 'article:modal_invalid_series_tags.title_remove_audience',
      onSaved: screenCloser(),
    });
  };
  return (
    <FieldPage articleId={route.params.articleId} title="post:publish_to" hasChanges={isChanged} hideSave>
      <View style={tw('px-large py-base')}>
        <SearchBar placeholder={t('common:text_search')} value={text} onChangeText={setText} />
      </View>
      <SelectMultiAudiences contentType={AudienceSearchContentType.ARTICLE} searchText={searchText} />
      <SelectedAudiencesFooterView
        numberOfAudiences={selected.length}
        onNext={save}
        isNextButtonLoading={isSaving}
        isNextButtonDisabled={isSaving || !isChanged || selected.every(({ isHidden }) => isHidden)}
      />
    </FieldPage>
  );
}
