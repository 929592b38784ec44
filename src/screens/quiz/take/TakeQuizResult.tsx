import { useEffect } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { QuizParticipantRecord } from '../../../api/quizTypes';
import { Image } from '../../../baseComponents/Image/Image';
import { imageRegistry } from '../../../baseComponents/images';
import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { useToastFoot } from '../../../baseComponents/Toast/toastFoot';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { type TextKey, useT } from '../../../locales/i18n';
import { goHome, rootNavigation, screenCloser, useBackPressListener } from '../../../navigation/navigation';
import type { ScreenProps } from '../../../navigation/routeParams';
import { usePostsStore } from '../../../store/content/postsStore';
import { TrackingEvent } from '../../../utils/tracking/events';
import { TrackingEventQuizRetryLocationProperty } from '../../../utils/tracking/eventValues';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { QuizPage } from '../QuizPage';
import { ScoreRing } from './ScoreRing';
import { isOver, useTakeQuizStore } from './takeQuizStore';

const Value = ({ value, label }: { value: string | number; label: TextKey }) => (
  <View style={tw('flex-1 items-center gap-tiny rounded-base bg-colorBackgroundSurface p-base')}>
    <TextComponentV45.H5SemiBold>{`${value}`}</TextComponentV45.H5SemiBold>
    <TextComponentV45.BodySRegular useI18n color={colorTokens.colorTextSubtitle}>
      {label}
    </TextComponentV45.BodySRegular>
  </View>
);

function Result({ record, highest = 0 }: { record: QuizParticipantRecord; highest?: number }) {
  const { score, totalTimes = 0 } = record;
  const own = score ?? 0;
  const isPerfect = own === 100;
  return (
    <ScrollView contentContainerStyle={tw('grow items-center justify-center gap-large p-large')}>
      {isPerfect ? (
        <Image
          source={imageRegistry.img_congrats}
          contentFit="contain"
          style={{ width: '100%', height: 180 }}
        />
      ) : (
        <ScoreRing score={own} />
      )}
      <TextComponentV45.H3SemiBold useI18n role="heading" className="text-center">
        {isPerfect ? 'quiz:text_awesome' : 'quiz:text_dont_give_up'}
      </TextComponentV45.H3SemiBold>
      <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle} className="text-center">
        {isPerfect ? 'quiz:text_congrats' : 'quiz:text_study_more'}
      </TextComponentV45.BodyMRegular>
      <View style={tw('w-full flex-row gap-base')}>
        <Value value={`${Math.max(highest, own)}%`} label="quiz:highest_score" />
        <Value value={totalTimes} label="quiz:time_take_quiz" />
      </View>
    </ScrollView>
  );
}

/** How well the member has done. */
export function TakeQuizResult({ route }: ScreenProps<'take-quiz-result'>) {
  const { quizId, participantId, contentId } = route.params;
  const t = useT();
  const { bottom } = useSafeAreaInsets();
  const foot = useToastFoot();
  const record = useTakeQuizStore((state) => state.participantResult[participantId]);
  const isPreparing = useTakeQuizStore((state) => state.isPrepareTakingQuiz);
  const hasFailed = useTakeQuizStore((state) => state.hasFailed);
  const highest = usePostsStore((state) => state.posts[contentId]?.quizHighestScore?.score);
  const isKnown = isOver(record);
  const load = () => void useTakeQuizStore.getState().actions.getQuizParticipant(participantId);

  useEffect(() => {
    const { participantResult, actions } = useTakeQuizStore.getState();
    // The score may still be on its way.
    if (!isOver(participantResult[participantId])) void actions.getQuizParticipant(participantId);
  }, [participantId]);
  useEffect(() => {
    if (!record || !isOver(record)) return;
    trackEvent({
      event: TrackingEvent.QUIZ_COMPLETED,
      properties: {
        content_type: usePostsStore.getState().posts[contentId]?.type,
        question_count: record.questions?.length,
        answer_select: record.totalAnswers,
        result: record.score,
      },
    });
  }, [record, contentId]);

  const quit = () => {
    const { resetDataTakingQuiz, clearQuizParticipantId } = useTakeQuizStore.getState().actions;
    resetDataTakingQuiz(participantId);
    clearQuizParticipantId(quizId);
    goHome();
  };
  useBackPressListener(quit);
  const retake = () => {
    const finish = screenCloser();
    trackEvent({
      event: TrackingEvent.QUIZ_RETRY,
      properties: {
        content_type: usePostsStore.getState().posts[contentId]?.type,
        location: TrackingEventQuizRetryLocationProperty.QuizResults,
      },
    });
    void useTakeQuizStore.getState().actions.startQuiz({
      quizId,
      contentId,
      onNext: () => finish(() => rootNavigation.replace('take-quiz', { quizId, contentId })),
    });
  };
  return (
    <QuizPage testID="take_quiz_result" title={t('quiz:title_quiz_result')} hasBack={false}>
      {isKnown ? (
        <Result record={record!} highest={highest} />
      ) : hasFailed && !isPreparing ? (
        <LoadFailed onRetry={load} style={tw('flex-1')} />
      ) : (
        <LoadingIndicator size="large" className="flex-1" />
      )}
      <View ref={foot} style={[tw('gap-small p-large'), { paddingBottom: bottom + 16 }]}>
        <ButtonV45.Primary
          size="large"
          useI18n
          testID="take_quiz_result.retake"
          loading={isPreparing}
          onPress={retake}
        >
          quiz:btn_retake
        </ButtonV45.Primary>
        <ButtonV45.Tertiary size="large" useI18n ignoreInternet testID="take_quiz_result.home" onPress={quit}>
          quiz:btn_go_home
        </ButtonV45.Tertiary>
      </View>
    </QuizPage>
  );
}
