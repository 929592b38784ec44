import type { ReactNode } from 'react';
import { View } from 'react-native';

import { KeyboardSpacer } from '../../../baseComponents/keyboard/KeyboardSpacer';
import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { LoadFailed } from '../../../components/List/LoadFailed';
import type { TextKey } from '../../../locales/i18n';
import { hasFieldChanges, mayBeSaved, useCreateArticleStore } from './createArticleStore';
import { saveArticle } from './saveArticle';
import { useArticleQuestion, useCreateArticle } from './useCreateArticle';

interface FieldPageProps {
  articleId: string;
  title: TextKey;
  /** What the page itself knows of changes and of when they may be saved. */
  hasChanges?: boolean;
  canSave?: boolean;
  /** Another one than that of the header saves. */
  hideSave?: boolean;
  children: ReactNode;
}

/** A page for one field of the article in hand. It saves, and asks before changes are left behind. */
export function FieldPage({ articleId, title, hasChanges, canSave, hideSave, children }: FieldPageProps) {
  const { isLoaded } = useCreateArticle(articleId);
  const hasFailed = useCreateArticleStore((state) => state.hasFailed);
  const hasOthers = useCreateArticleStore(hasFieldChanges);
  const mayOthers = useCreateArticleStore(mayBeSaved);
  const isSaving = useCreateArticleStore((state) => state.loading);
  const finish = useArticleQuestion(hasChanges || hasOthers);
  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        useI18n
        headerTitle={{ title: { text: title } }}
        rightAction={
          !hideSave && [
            {
              type: 'button',
              testID: 'create_article.save',
              title: 'common:btn_save',
              useI18n: true,
              onPress: () => void saveArticle({ onSaved: finish }),
              buttonProps: {
                variant: 'primary',
                size: 'large',
                loading: isSaving,
                disabled: !isLoaded || isSaving || !(canSave ?? mayOthers),
              },
            },
          ]
        }
      />
      {isLoaded ? (
        children
      ) : hasFailed ? (
        <LoadFailed onRetry={() => void useCreateArticleStore.getState().actions.openArticle(articleId)} />
      ) : (
        <LoadingIndicator style={tw('p-large')} />
      )}
      <KeyboardSpacer />
    </View>
  );
}
