import { View } from 'react-native';

import { TextInputV45 } from '../../../baseComponents/v4.5/InputForm/TextInputV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useT } from '../../../locales/i18n';
import type { ScreenProps } from '../../../navigation/routeParams';
import { useCreateArticleStore } from './createArticleStore';
import { FieldPage } from './FieldPage';

const { change } = useCreateArticleStore.getState().actions;

/** The page on which an article gets its title. */
export function CreateArticleTitle({ route }: ScreenProps<'create-article-title'>) {
  const t = useT();
  const title = useCreateArticleStore((state) => state.data.title);
  return (
    <FieldPage articleId={route.params.articleId} title="article:text_option_edit_title">
      <View style={tw('p-large')}>
        <TextInputV45
          autoFocus
          autoHighlightBorder
          testID="create_article.title"
          value={title}
          maxLength={64}
          placeholder={t('common:text_input_title')}
          aria-label={t('article:text_option_edit_title')}
          helperText={t('article:text_title_require_max_length')}
          onChangeText={(text) => change({ title: text })}
        />
      </View>
    </FieldPage>
  );
}
