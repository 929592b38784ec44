import { View } from 'react-native';

import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { DividerV45 } from '../../../baseComponents/v4.5/Divider/DividerV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { openContent } from '../../../components/Content/openContent';
import { deleteQuiz, editQuiz } from '../../../components/Quiz/quizActions';
import { useT } from '../../../locales/i18n';
import { usePostsStore } from '../../../store/content/postsStore';
import { showFailure } from '../../../store/showFailure';
import { escapeMarkDown } from '../../../utils/escapeMarkDown';
import { ManagedQuiz } from './ManagedQuiz';

/** A quiz of the member's own, above the content that it asks about. */
export function QuizzesContentItem({ contentId }: { contentId: string }) {
  const t = useT();
  const record = usePostsStore((state) => state.posts[contentId]);
  const { type, title, content, quiz, isHidden } = record ?? {};
  const text = title || escapeMarkDown(content);
  return (
    <View
      testID="your_quiz.item"
      style={tw('mx-large rounded-base border border-colorBorderDivider bg-colorBackgroundPrimary')}
    >
      {(quiz?.status === 'DRAFT' || quiz?.status === 'PUBLISHED') && (
        <>
          <ManagedQuiz
            quiz={quiz}
            contentId={contentId}
            unavailable={isHidden}
            onEdit={(quizId) => void editQuiz(quizId).catch(showFailure)}
            onDelete={(quizId) => void deleteQuiz(quizId, contentId).catch(showFailure)}
            className="p-large"
          />
          <DividerV45 />
        </>
      )}
      <ButtonV45
        ignoreInternet
        disabled={type !== 'POST' && type !== 'ARTICLE'}
        onPress={() => openContent({ id: contentId, type })}
        className="gap-tiny p-large"
      >
        <TextComponentV45.BodySRegular color={colorTokens.colorTextSubtitle}>
          {t('quiz:this_quiz_is_generated_from', {
            type: t(type === 'POST' ? 'common:post' : 'common:article'),
          })}
        </TextComponentV45.BodySRegular>
        {text ? (
          <TextComponentV45.BodyMRegular numberOfLines={2}>{text}</TextComponentV45.BodyMRegular>
        ) : (
          <TextComponentV45.BodyMRegular
            useI18n
            color={colorTokens.colorTextDisable}
            style={{ fontStyle: 'italic' }}
          >
            post:this_post_has_no_text
          </TextComponentV45.BodyMRegular>
        )}
      </ButtonV45>
    </View>
  );
}
