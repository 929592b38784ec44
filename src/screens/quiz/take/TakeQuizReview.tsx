import { useEffect, useEffectEvent } from 'react';
import { FlatList, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { useToastFoot } from '../../../baseComponents/Toast/toastFoot';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { DividerV45 } from '../../../baseComponents/v4.5/Divider/DividerV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { useT } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import type { ScreenProps } from '../../../navigation/routeParams';
import { showAlert } from '../../../store/modalStore';
import { QuestionComposeQuiz } from '../QuestionComposeQuiz';
import { QuizPage } from '../QuizPage';
import { saveAnswers } from './attempt';
import { useTakeQuizStore } from './takeQuizStore';
import { useQuitQuestion, useTakeQuiz } from './useTakeQuiz';

const askToSubmit = (onConfirm: () => void) =>
  showAlert({
    useV45: true,
    title: 'common:btn_submit',
    content: 'quiz:alert_content_submit_quiz',
    cancelBtn: true,
    confirmLabel: 'common:btn_submit',
    onConfirm,
  });

function Information({ title, description }: { title?: string | null; description?: string | null }) {
  return (
    <>
      <View style={tw('gap-tiny p-large')}>
        <TextComponentV45.H5SemiBold role="heading">{title}</TextComponentV45.H5SemiBold>
        {Boolean(description) && (
          <TextComponentV45.BodyMRegular color={colorTokens.colorTextSubtitle}>
            {description}
          </TextComponentV45.BodyMRegular>
        )}
      </View>
      <DividerV45 />
    </>
  );
}

/** All questions with what the member has picked, before it is handed in. */
export function TakeQuizReview({ route }: ScreenProps<'take-quiz-review'>) {
  const { quizId, participantId } = route.params;
  const t = useT();
  const { bottom } = useSafeAreaInsets();
  const foot = useToastFoot();
  const { record, hasFailed, questionReviews, onSubmit } = useTakeQuiz(route.params);
  useQuitQuestion(quizId, rootNavigation.goBack);
  const load = () => useTakeQuizStore.getState().actions.getQuizParticipant(participantId);
  const begin = useEffectEvent(async () => {
    const { quizParticipants, actions } = useTakeQuizStore.getState();
    // Opened anew, as in a browser, the page goes on with the try that its address names.
    if (quizParticipants[quizId] === undefined) actions.addToQuizParticipants(quizId, participantId);
    await saveAnswers(participantId);
    await load();
  });
  useEffect(() => void begin(), [participantId]);
  if (!record) {
    return (
      <QuizPage testID="take_quiz_review" title={t('quiz:title_quiz_review')}>
        {hasFailed ? (
          <LoadFailed onRetry={() => void load()} style={tw('flex-1')} />
        ) : (
          <LoadingIndicator size="large" className="flex-1" />
        )}
      </QuizPage>
    );
  }
  return (
    <QuizPage testID="take_quiz_review" title={t('quiz:title_quiz_review')}>
      <FlatList
        data={questionReviews}
        keyExtractor={({ id }) => `question_${id}`}
        ListHeaderComponent={<Information title={record.title} description={record.description} />}
        ItemSeparatorComponent={DividerV45}
        renderItem={({ item, index }) => (
          <QuestionComposeQuiz quizId={quizId} questionItem={item} questionIndex={index} isTakeQuizReview />
        )}
      />
      <View ref={foot} style={[tw('p-large'), { paddingBottom: bottom + 16 }]}>
        <ButtonV45.Primary
          size="large"
          useI18n
          testID="take_quiz_review.submit"
          onPress={() => askToSubmit(onSubmit)}
        >
          common:btn_submit
        </ButtonV45.Primary>
      </View>
    </QuizPage>
  );
}
