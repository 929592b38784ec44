import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { RefreshControl, View } from 'react-native';

import { PlaceHolderRemoveContent } from '../../baseComponents/PlaceHolderRemoveContent/PlaceHolderRemoveContent';
import { HeaderV45 } from '../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { ContentItem } from '../../components/Content/ContentItem';
import { PageScroll } from '../../components/frame/PageScroll';
import { LoadFailed } from '../../components/List/LoadFailed';
import { PostViewPlaceholder } from '../../components/Post/PostViewPlaceholder';
import { rootNavigation } from '../../navigation/navigation';
import type { ScreenProps } from '../../navigation/routeParams';
import { useArticlesStore } from '../../store/content/articlesStore';
import { usePostsStore } from '../../store/content/postsStore';
import { useQuizzesStore } from '../../store/quiz/quizzesStore';

/** Milliseconds in which one can read that it is gone. */
const closingTime = 200;

interface Place {
  contentId?: string;
  contentType?: string;
  quizId?: string;
}

/** Tells whether the content has come. */
function load({ contentId = '', contentType, quizId }: Place, onEnd: (isThere: boolean) => void) {
  if (quizId) void useQuizzesStore.getState().actions.getQuizDetail({ quizId });
  const type = contentType?.toUpperCase();
  if (type === 'POST')
    void usePostsStore.getState().actions.getPostDetail({
      postId: contentId,
      callbackLoading: (isLoading, isThere) => isLoading || onEnd(isThere),
    });
  if (type === 'ARTICLE' && contentId) {
    void useArticlesStore.getState().actions.getArticleDetail({ articleId: contentId, onLoadDone: onEnd });
  }
}

/** What a notification about a quiz leads to: its content, with the quiz even before it is published. */
export const PreviewDraftQuizNotification = ({ route }: ScreenProps<'preview-draft-quiz-notification'>) => (
  <Preview key={route.params.contentId} {...route.params} />
);

function Preview({ contentId = '', contentType, quizId = '' }: Place) {
  const isFocused = useIsFocused();
  const isThere = usePostsStore((state) => state.posts[contentId] !== undefined);
  const [hasFailed, setFailed] = useState(false);
  const ask = () => load({ contentId, contentType, quizId }, (isCome) => setFailed(!isCome));
  const again = () => {
    setFailed(false);
    ask();
  };
  const isPublished = usePostsStore((state) => state.posts[contentId]?.quiz?.status === 'PUBLISHED');
  const isDeleted = useQuizzesStore((state) => state.data[quizId]?.deleted ?? false);
  const begin = useEffectEvent(ask);
  useEffect(() => begin(), [contentId, contentType, quizId]);
  useEffect(() => {
    if (!isDeleted || !isFocused) return;
    const timer = setTimeout(rootNavigation.goBack, closingTime);
    return () => clearTimeout(timer);
  }, [isDeleted, isFocused]);
  return (
    <View testID="preview_quiz" style={tw('flex-1 bg-colorBackgroundSurface')}>
      <HeaderV45 disableInsetTop={false} />
      <PageScroll refreshControl={<RefreshControl refreshing={false} onRefresh={again} />}>
        {isDeleted ? (
          <PlaceHolderRemoveContent label="quiz:label_quiz_deleted" />
        ) : isThere ? (
          <ContentItem id={contentId} shouldShowDraftQuiz={!isPublished} />
        ) : hasFailed ? (
          <LoadFailed onRetry={again} />
        ) : (
          <PostViewPlaceholder />
        )}
      </PageScroll>
    </View>
  );
}
