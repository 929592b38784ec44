import { useState } from 'react';
import { View } from 'react-native';

import type { ContentQuiz } from '../../../api/quizTypes';
import { ButtonComponentV45 } from '../../../baseComponents/v4.5/Button/ButtonComponentV45';
import { CheckBoxListItemWrapper } from '../../../baseComponents/v4.5/Selection/CheckBoxListItemWrapper';
import { RowPress } from '../../../baseComponents/v4.5/Selection/RowPress';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { showSheet } from '../../../components/Content/showSheet';
import { type TextKey, useT } from '../../../locales/i18n';
import { useModalStore } from '../../../store/modalStore';
import { useYourQuizStore } from '../../../store/quiz/yourQuizStore';

const kinds: { id: ContentQuiz; text: TextKey }[] = [
  { id: 'ALL', text: 'home:title_feed_content_filter_all' },
  { id: 'POST', text: 'home:title_feed_content_posts' },
  { id: 'ARTICLE', text: 'home:title_feed_content_articles' },
];

/** Nothing changes before it is applied. */
function QuizFilter() {
  const t = useT();
  const [chosen, choose] = useState(() => useYourQuizStore.getState().contentFilter);
  const apply = () => {
    useModalStore.getState().actions.hideModal();
    useYourQuizStore.getState().actions.setContentFilterQuiz(chosen);
  };
  return (
    <View style={tw('gap-large px-large pb-large')}>
      <TextComponentV45 variant="h5SemiBold" useI18n role="heading" className="text-center">
        home:newsfeed_search.filter
      </TextComponentV45>
      <View role="radiogroup" style={tw('rounded-lg bg-colorBackgroundPrimary')}>
        {kinds.map(({ id, text }) => (
          <RowPress key={id} onPress={() => choose(id)}>
            <CheckBoxListItemWrapper.Radio
              title={t(text)}
              className="px-large"
              style={{ minHeight: 48 }}
              radioProps={{ isChecked: chosen === id, onPress: () => choose(id) }}
            />
          </RowPress>
        ))}
      </View>
      <View style={tw('flex-row gap-large')}>
        <ButtonComponentV45
          variant="tertiary"
          size="large"
          useI18n
          className="flex-1"
          onPress={() => choose('ALL')}
        >
          home:newsfeed_search.btn_reset
        </ButtonComponentV45>
        <ButtonComponentV45 size="large" useI18n className="flex-1" onPress={apply}>
          home:newsfeed_search.apply
        </ButtonComponentV45>
      </View>
    </View>
  );
}

export const showQuizFilter = () => showSheet(<QuizFilter />);
