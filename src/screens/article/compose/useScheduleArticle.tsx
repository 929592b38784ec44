import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { showSheet } from '../../../components/Content/showSheet';
import { RescheduleModal } from '../../../components/Schedule/RescheduleModal';
import {
  currentScreen,
  getPreviousRoute,
  rootNavigation,
  screenCloser,
} from '../../../navigation/navigation';
import { handleSeriesTagsError } from '../../../store/content/compose/validateSeriesTags';
import { usePostsStore } from '../../../store/content/postsStore';
import { useModalStore } from '../../../store/modalStore';
import { type ComposedArticle, useCreateArticleStore } from './createArticleStore';
import { saveArticle, validateArticle } from './saveArticle';

const held = () => useCreateArticleStore.getState();

/** Lets an author choose when the article in hand goes out. */
export function useScheduleArticle() {
  const navigation = useNavigation();
  const [isValidating, setValidating] = useState(false);

  const handleOpenPopupSchedule = async () => {
    const { id, data } = held();
    const [isInFront, finish] = [currentScreen(), screenCloser()];
    const leave = () =>
      finish(() => {
        useModalStore.getState().actions.hideModal(); // somebody may have opened it again meanwhile
        // Whoever came from the article finds it there, with its time.
        if (getPreviousRoute(navigation as never).name === 'article-detail') rootNavigation.goBack();
        else rootNavigation.replace('article-detail', { articleId: id });
      });
    const open = () => {
      const content = usePostsStore.getState().posts[id];
      if (isInFront() && content) showSheet(<RescheduleModal content={content} onScheduled={leave} />);
    };
    setValidating(true);
    try {
      await validateArticle(data);
      open();
    } catch (error) {
      let fitting: Partial<ComposedArticle> = {};
      if (!isInFront()) return;
      handleSeriesTagsError({
        error,
        held: data,
        keep: (kept) => {
          fitting = kept;
        },
        onNext: () => void saveArticle({ changes: fitting, isQuiet: true, onSaved: open }),
      });
    } finally {
      setValidating(false);
    }
  };
  return { handleOpenPopupSchedule, isValidating };
}
