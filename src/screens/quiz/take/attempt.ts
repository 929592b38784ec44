import type { QuizParticipantRecord } from '../../../api/quizTypes';
import { serviceNow } from '../../../api/serviceClock';
import { rootNavigation } from '../../../navigation/navigation';
import { quizRouteNames } from '../../../navigation/routeNames';
import { usePostsStore } from '../../../store/content/postsStore';
import { useModalStore } from '../../../store/modalStore';
import { whenMemberGoes } from '../../../store/ofMember';
import { showFailure } from '../../../store/showFailure';
import { turns } from '../../../store/turns';
import { isRefusal } from '../../../utils/isRefusal';
import { isOver, isUnsaved, useTakeQuizStore } from './takeQuizStore';

/** Where a quiz is taken. */
export interface QuizPlace {
  quizId: string;
  contentId: string;
}

type Outcome = 'saved' | 'over' | 'failed';

const inTurn = turns();
/** Without an answer the next attempt takes its time. */
const resting = new Set<string>();
const restTime = 3000;
/** What the service has refused, by try and by whether that was to end with it. It doesn't go out again by itself. */
const refused = new Map<string, unknown>();
whenMemberGoes('quizAnswers', () => {
  resting.clear();
  refused.clear();
});

async function send(id: string, isFinished: boolean, isQuiet: boolean): Promise<Outcome> {
  const state = useTakeQuizStore.getState();
  if (isOver(state.participantResult[id])) return 'over';
  if (!isFinished && !isUnsaved(state, id)) return 'saved';
  const answers = state.takingQuiz[id]?.userAnswers;
  const step = `${id} ${isFinished}`;
  const isPressed = isFinished && !isQuiet;
  if (!isPressed && refused.has(step) && refused.get(step) === answers) return 'failed';
  let outcome: Outcome = 'failed';
  await state.actions.updateAnwsers({
    quizParticipantId: id,
    answers: answers ?? [],
    isFinished,
    onSuccess: () => (outcome = 'saved'),
    onErrors: () => (outcome = 'over'),
    onFailure: (failure) => {
      if (isRefusal(failure)) refused.set(step, answers);
      else {
        resting.add(id);
        setTimeout(() => resting.delete(id), restTime);
      }
      // Without an answer from the service it is tried again by itself.
      if (isPressed || isRefusal(failure)) showFailure(failure);
    },
  });
  return outcome;
}

/** One save at a time. The next takes what was picked until then, and so may find nothing to do. */
export const saveAnswers = (id: string, { isFinished = false, isQuiet = false } = {}) =>
  inTurn(id, () => send(id, isFinished, isQuiet));

/** Goes on with the try that is running, or begins one: its time runs from then on, so nobody begins one who has left. */
export async function openTry({ quizId, contentId }: QuizPlace, isWanted = () => true) {
  const { quizParticipants, actions } = useTakeQuizStore.getState();
  const known =
    quizParticipants[quizId] ?? usePostsStore.getState().posts[contentId]?.quizDoing?.quizParticipantId;
  if (known) {
    actions.clearQuizParticipantId(quizId); // until it is sure that it has not ended
    const refusal = await actions.getQuizParticipant(known);
    const record = useTakeQuizStore.getState().participantResult[known];
    if (!refusal && !isOver(record)) return actions.addToQuizParticipants(quizId, known);
  }
  if (!isWanted()) return;
  let begun: string | undefined;
  await actions.startQuiz({ quizId, contentId, onNext: (id) => (begun = id) });
  await actions.getQuizParticipant(begun);
}

/** Shows the result, unless the member has left meanwhile. */
export function endTry({ quizId, contentId }: QuizPlace, participantId: string) {
  const { quizParticipants, participantResult, actions } = useTakeQuizStore.getState();
  if (quizParticipants[quizId] !== participantId) return; // done already
  const { content } = participantResult[participantId] ?? {};
  void usePostsStore.getState().actions.getContentDetail(contentId, content?.type);
  const taking: string[] = [quizRouteNames.takeQuiz, quizRouteNames.takeQuizReview];
  const isOfQuiz = ({ name = '', params }: { name?: string; params?: object } = {}) =>
    taking.includes(name) && (params as QuizPlace | undefined)?.quizId === quizId;
  const navigation = rootNavigation.current;
  const isInFront = isOfQuiz(navigation?.getCurrentRoute());
  const stack = navigation?.getRootState()?.routes[0]?.state?.routes ?? [];
  // Under another page it waits: `useWatch` ends it when the member is back.
  if (!isInFront && stack.some(isOfQuiz)) return;
  actions.clearQuizParticipantId(quizId);
  if (!isInFront) return;
  // Whether to leave or to hand in is no question any more.
  useModalStore.getState().actions.hideAlert();
  rootNavigation.replaceListScreenByNewScreen(taking, {
    name: quizRouteNames.takeQuizResult,
    params: { quizId, participantId, contentId },
  });
}

const submitting = new Set<string>();

/** Hands in what was picked. Whose time is over has done so already. */
export async function submit(place: QuizPlace, id: string, isQuiet = false) {
  const { participantResult, isPrepareTakingQuiz } = useTakeQuizStore.getState();
  if (submitting.has(id) || isPrepareTakingQuiz || isOver(participantResult[id])) return;
  submitting.add(id);
  const outcome = await saveAnswers(id, { isFinished: true, isQuiet });
  submitting.delete(id);
  if (outcome === 'saved' || outcome === 'over') endTry(place, id); // else it failed, or its member has gone
}

/** Milliseconds; not a number while the service has not told. */
export const remainingTime = ({ startedAt, timeLimit }: QuizParticipantRecord = {}) =>
  Date.parse(startedAt ?? '') + Number(timeLimit) * 1000 - serviceNow();

/** Called every second: hands in when the time is over, and saves what could not be saved before. */
export function watchTry(place: QuizPlace, id: string) {
  const state = useTakeQuizStore.getState();
  if (resting.has(id)) return;
  if (remainingTime(state.participantResult[id]) < 1000) void submit(place, id, true);
  else if (isUnsaved(state, id)) void saveAnswers(id, { isQuiet: true });
}
