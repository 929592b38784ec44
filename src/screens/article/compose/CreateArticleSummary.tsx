import { View } from 'react-native';

import { TextInputV45 } from '../../../baseComponents/v4.5/InputForm/TextInputV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useT } from '../../../locales/i18n';
import type { ScreenProps } from '../../../navigation/routeParams';
import { useCreateArticleStore } from './createArticleStore';
import { FieldPage } from './FieldPage';

const { change } = useCreateArticleStore.getState().actions;

/** The page on which an article gets its summary, for those who have not opened it yet. */
export function CreateArticleSummary({ route }: ScreenProps<'create-article-summary'>) {
  const t = useT();
  const summary = useCreateArticleStore((state) => state.data.summary);
  return (
    <FieldPage articleId={route.params.articleId} title="article:text_option_edit_summary">
      <View style={tw('p-large')}>
        <TextInputV45
          autoFocus
          autoHighlightBorder
          multiline
          testID="create_article.summary"
          value={summary}
          maxLength={255}
          placeholder={t('common:text_input_summary')}
          aria-label={t('article:text_option_edit_summary')}
          helperText={t('article:text_description_require_max_length')}
          onChangeText={(text) => change({ summary: text })}
        />
      </View>
    </FieldPage>
  );
}
