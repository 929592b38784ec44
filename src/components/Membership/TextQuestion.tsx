import { StyleSheet, View } from 'react-native';

import { TextArea } from '../../baseComponents/Input/TextArea';
import { TextComponent } from '../../baseComponents/Text/TextComponent';
import { useTheme } from '../../baseComponents/theme';
import { useT } from '../../locales/i18n';
import {
  type MembershipQuestionRecord,
  useMemberQuestionsStore,
} from '../../store/groups/memberQuestionsStore';

const maxLength = 700;

interface TextQuestionProps {
  question: MembershipQuestionRecord;
  index: number;
}

/** One question and its field, which counts what is typed. */
export function TextQuestion({ question, index }: TextQuestionProps) {
  const t = useT();
  const { colors } = useTheme();
  const { setAnswer } = useMemberQuestionsStore((state) => state.actions);
  return (
    <View style={styles.question}>
      <TextComponent variant="h5Regular">
        {`${index + 1}. ${question.question}`}
        {question.isRequired && (
          <TextComponent variant="h5Regular" color={colors.red40}>
            {' *'}
          </TextComponent>
        )}
      </TextComponent>
      <TextArea
        aria-label={question.question}
        placeholder={t('common:text_answer_input_placeholder')}
        maxLength={maxLength}
        onChangeText={(text) => setAnswer(question.id, text)}
        style={styles.field}
        inputStyle={{ color: colors.neutral80 }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  question: { gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  field: { padding: 0 },
});
