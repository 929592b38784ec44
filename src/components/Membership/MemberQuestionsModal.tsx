import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { FormScroll } from '../../baseComponents/keyboard/FormScroll';
import { layerLevels } from '../../baseComponents/layer/Layer';
import { useMemberQuestionsStore } from '../../store/groups/memberQuestionsStore';
import { useTermStore } from '../../store/groups/termStore';
import { askToDiscardChanges } from '../alerts/useLeaveQuestion';
import { GroupInfo } from './GroupInfo';
import { JoinBar } from './JoinBar';
import { JoinLayer } from './JoinLayer';
import { alertFailure, joinTarget } from './joinTarget';
import { TextQuestion } from './TextQuestion';

/** Asks the questions of a group or community before the member joins, or reads its terms. */
export function MemberQuestionsModal() {
  const state = useMemberQuestionsStore();
  const { isOpen, isActive, rootGroupId, ids, questions, answers, isActiveGroupTerms } = state;
  const { getQuestions, setIsOpen } = state.actions;

  useEffect(() => {
    if (isActive && rootGroupId) void getQuestions(rootGroupId, alertFailure);
  }, [isActive, rootGroupId, getQuestions]);
  useEffect(() => {
    if (isOpen) return () => useMemberQuestionsStore.getState().reset();
  }, [isOpen]);

  const isComplete = ids.every((id) => !questions[id]?.isRequired || answers[id]?.answer);
  const submit = () => {
    const given = ids.flatMap((id) => answers[id] ?? []);
    if (isActiveGroupTerms) {
      useTermStore.getState().actions.setTermInfo({ ...state, isActive: true, answers: given });
    } else {
      void joinTarget(state, given);
    }
  };
  const close = () => setIsOpen(false);
  const hasAnswers = Object.values(answers).some(({ answer }) => answer);
  return (
    <JoinLayer
      isOpen={isOpen}
      isLoading={state.loading || ids.length === 0}
      level={layerLevels.questions}
      title="common:text_answer_title"
      onClose={close}
      onLink={() => (hasAnswers ? askToDiscardChanges(close) : close())}
    >
      <View style={styles.body}>
        <GroupInfo {...state} />
        <FormScroll contentContainerStyle={styles.questions}>
          {ids.map((id, index) => (
            <TextQuestion key={id} question={questions[id]!} index={index} />
          ))}
        </FormScroll>
      </View>
      <JoinBar
        groupId={rootGroupId}
        label={isActiveGroupTerms ? 'common:btn_next' : 'common:btn_submit'}
        disabled={!isComplete}
        onPress={submit}
      />
    </JoinLayer>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1 },
  questions: { paddingBottom: 100 },
});
