import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';

import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { FeedList } from '../../../components/FeedList/FeedList';
import { ListFooter } from '../../../components/List/ListFooter';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { useRefill } from '../../../components/List/useRefill';
import { useT } from '../../../locales/i18n';
import type { ScreenProps } from '../../../navigation/routeParams';
import { EmptyList } from '../EmptyList';
import { QuizPage } from '../QuizPage';
import { useScoreboardStore } from './scoreboardStore';
import { UserParticipantItem } from './UserParticipantItem';

const draw = (id: string) => <UserParticipantItem key={id} id={id} />;

/** How many have passed. */
function Summary() {
  const t = useT();
  const { total = 0, pass = 0 } = useScoreboardStore((state) => state.summaryDetail.participants) ?? {};
  if (!total) return null;
  return (
    <View style={tw('px-large py-base')}>
      <TextComponentV45.BodyMRegular>
        {`${t('quiz:pass')}: `}
        <TextComponentV45.BodyMMedium
          color={colorTokens.colorTextBodySuccess}
        >{`${pass}`}</TextComponentV45.BodyMMedium>
        {`/${t('quiz:number_participant', { count: total })}`}
      </TextComponentV45.BodyMRegular>
    </View>
  );
}

/** The results of a content's quiz. */
export function Scoreboard({ route }: ScreenProps<'score-board'>) {
  const { contentId } = route.params;
  const t = useT();
  const slot = useScoreboardStore((state) => state.userParticipants);
  const { ids, refreshing, hasNextPage, hasFailed } = slot;
  const load = (isRefresh: boolean) =>
    void useScoreboardStore.getState().actions.getUsersParticipants({ contentId, isRefresh });
  const loadAll = () => {
    void useScoreboardStore.getState().actions.getQuizSummary(contentId);
    load(true);
  };
  const begin = useEffectEvent(loadAll);
  useEffect(() => {
    begin();
    return useScoreboardStore.getState().reset;
  }, [contentId]);
  useRefill(slot, loadAll);

  const list = () => {
    if (ids.length) {
      return (
        <FeedList
          testID="scoreboard.list"
          role="list"
          data={ids}
          renderItem={draw}
          gap={0}
          rowHeight={65}
          onEndReached={() => {
            if (!hasFailed) load(false);
          }}
          header={<Summary />}
          footer={
            <ListFooter
              hasNextPage={hasNextPage}
              hasFailed={hasFailed}
              onRetry={() => load(false)}
              style={{ paddingTop: 16, paddingBottom: 16 }}
            />
          }
        />
      );
    }
    if (refreshing || !(hasFailed || !hasNextPage))
      return <LoadingIndicator size="large" className="flex-1" />;
    if (hasFailed) return <LoadFailed onRetry={() => load(true)} style={tw('flex-1')} />;
    return <EmptyList title="quiz:title_empty_result" description="quiz:text_empty_result" />;
  };
  return (
    <QuizPage testID="scoreboard" title={t('quiz:quiz_results')}>
      <View style={tw('flex-1')}>{list()}</View>
    </QuizPage>
  );
}
