import { useIsFocused } from '@react-navigation/native';
import { useEffect, useLayoutEffect, useState } from 'react';
import { View } from 'react-native';

import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { FeedList } from '../../../components/FeedList/FeedList';
import { Block } from '../../../components/frame/Block';
import { ListFooter } from '../../../components/List/ListFooter';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { useRefill } from '../../../components/List/useRefill';
import { useT } from '../../../locales/i18n';
import type { ScreenProps } from '../../../navigation/routeParams';
import { shownQuizzes, useYourQuizStore } from '../../../store/quiz/yourQuizStore';
import { EmptyList } from '../EmptyList';
import { QuizzesContentItem } from './QuizzesContentItem';
import { showQuizFilter } from './showQuizFilter';

const draw = (id: string) => <QuizzesContentItem key={id} contentId={id} />;
const load = (isRefresh: boolean) => useYourQuizStore.getState().actions.getQuizzesContent(isRefresh);

const Placeholder = () => (
  <View aria-hidden style={tw('gap-base px-large')}>
    {[0, 1, 2].map((place) => (
      <View key={place} style={tw('gap-large rounded-base bg-colorBackgroundPrimary p-large')}>
        <Block width="40%" />
        <Block width="80%" height={20} />
        <Block width="60%" />
      </View>
    ))}
  </View>
);

function QuizzesContentList() {
  const [isPulled, setPulled] = useState(false);
  const contentFilter = useYourQuizStore((state) => state.contentFilter);
  const attributeFilter = useYourQuizStore((state) => state.attributeFilter);
  const slot = useYourQuizStore(shownQuizzes);
  const { ids, hasNextPage, hasFailed } = slot;
  useEffect(() => {
    void load(true);
  }, [contentFilter, attributeFilter]);
  useRefill(slot, () => void load(true));
  return (
    <FeedList
      key={`${contentFilter} ${attributeFilter}`}
      testID="your_quiz.list"
      role="list"
      data={ids}
      renderItem={draw}
      gap={12}
      rowHeight={200}
      refreshing={isPulled}
      onRefresh={() => {
        setPulled(true);
        void load(true).then(() => setPulled(false));
      }}
      onEndReached={() => {
        if (ids.length && !hasFailed) void load(false);
      }}
      header={<View style={tw('h-base')} />}
      empty={
        hasFailed ? (
          <LoadFailed onRetry={() => void load(true)} />
        ) : hasNextPage ? (
          <Placeholder />
        ) : (
          <EmptyList title="quiz:this_place_is_empty" description="quiz:empty_quiz_description" />
        )
      }
      footer={
        <View style={{ minHeight: 50, paddingTop: 12, paddingBottom: 16 }}>
          {ids.length > 0 && (
            <ListFooter hasNextPage={hasNextPage} hasFailed={hasFailed} onRetry={() => void load(false)} />
          )}
        </View>
      }
    />
  );
}

/** The quizzes of the member's own contents: drafts, or those that are published. */
export function YourQuiz({ route }: ScreenProps<'your-quiz'>) {
  const { type } = route.params;
  const t = useT();
  const isShown = useYourQuizStore((state) => state.attributeFilter === type);
  const isInFront = useIsFocused();
  useLayoutEffect(() => {
    // The choice is that of another one below, or one that lay above has taken it along.
    if (!isInFront || isShown) return;
    const { setAttributeFilterQuiz, setContentFilterQuiz } = useYourQuizStore.getState().actions;
    setContentFilterQuiz('ALL');
    setAttributeFilterQuiz(type);
  }, [type, isInFront, isShown]);
  useEffect(() => () => useYourQuizStore.getState().reset(), []);
  return (
    <View testID="your_quiz" style={tw('flex-1 bg-colorBackgroundSurface')}>
      <HeaderV45
        disableInsetTop={false}
        useI18n
        headerTitle={{ title: { text: type === 'DRAFT' ? 'quiz:quiz_draft' : 'quiz:published_quiz' } }}
        rightAction={[
          {
            type: 'icon',
            iconType: 'iconFilter',
            label: t('home:newsfeed_search.filter'),
            testID: 'your_quiz.filter',
            onPress: showQuizFilter,
          },
        ]}
      />
      {isShown && <QuizzesContentList />}
    </View>
  );
}
