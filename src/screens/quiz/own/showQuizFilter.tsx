import type { ContentQuiz } from '../../../api/quizTypes';
import { showSheet } from '../../../components/Content/showSheet';
import { ContentFilter } from '../../../components/ContentFilter/ContentFilter';
import type { FilterOption } from '../../../components/ContentFilter/GroupedCheckBoxItems';
import { useModalStore } from '../../../store/modalStore';
import { useYourQuizStore } from '../../../store/quiz/yourQuizStore';

const kinds: FilterOption<ContentQuiz>[] = [
  { id: 'ALL', text: 'home:title_feed_content_filter_all' },
  { id: 'POST', text: 'home:title_feed_content_posts' },
  { id: 'ARTICLE', text: 'home:title_feed_content_articles' },
];

/** Narrows the quizzes to those about one kind of content. */
export const showQuizFilter = () =>
  showSheet(
    <ContentFilter
      type="radio"
      contentTypeFiltersDataSource={kinds}
      selectedContentTypeFilters={[useYourQuizStore.getState().contentFilter]}
      onSubmit={([kind = 'ALL']) => {
        useModalStore.getState().actions.hideModal();
        useYourQuizStore.getState().actions.setContentFilterQuiz(kind);
      }}
    />,
  );
