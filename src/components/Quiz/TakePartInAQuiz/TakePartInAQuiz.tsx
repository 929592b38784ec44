import { View } from 'react-native';

import type { ContentRecord, QuizReference } from '../../../api/contentTypes';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { ButtonComponentV45 } from '../../../baseComponents/v4.5/Button/ButtonComponentV45';
import { ProgressBar } from '../../../baseComponents/v4.5/ProgressBar/ProgressBar';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { type Classes, tw } from '../../../baseComponents/v4.5/tw';
import { useT } from '../../../locales/i18n';
import { usePostsStore } from '../../../store/content/postsStore';
import { getLocationTracking } from '../../Content/getLocationTracking';
import { useRouteName } from '../../Content/useRouteName';
import { onPressTakeQuiz } from '../quizActions';

interface TakePartInAQuizProps {
  quiz?: QuizReference | null;
  contentId: string;
  quizHighestScore?: ContentRecord['quizHighestScore'];
  /** Shows a quiz that is not published yet, without a way to take it. */
  draftQuizShown?: boolean;
  unavailable?: boolean;
  className?: Classes;
}

const retryLocations: Record<string, string> = {
  home: 'content_item',
  'community-detail': 'content_item',
  'group-detail': 'content_item',
  'post-detail': 'content_detail',
  'article-detail': 'content_detail',
};

const Unavailable = () => (
  <View style={tw('flex-row items-center justify-end gap-tiny')}>
    <Icon icon="iconAlertSystemInfo" size={14} />
    <TextComponentV45 variant="bodyMRegular" useI18n color={colorTokens.colorTextSubtitle}>
      common:unavailable
    </TextComponentV45>
  </View>
);

function Status({ score, onPress }: { score?: number; onPress: () => void }) {
  const t = useT();
  const isDone = score !== undefined;
  const state = isDone ? 'quiz:completed' : 'quiz:ready';
  return (
    <View style={tw('flex-row items-center gap-large')}>
      <View style={tw('flex-1 gap-xSmall')}>
        <View style={tw('flex-row gap-tiny')}>
          <TextComponentV45 useI18n variant="bodySRegular" color={colorTokens.colorTextSubtitle}>
            {state}
          </TextComponentV45>
          {isDone && (
            <TextComponentV45
              variant="bodySRegular"
              color={colorTokens.colorTextLink}
            >{`${score}%`}</TextComponentV45>
          )}
        </View>
        <ProgressBar aria-label={t(state)} progress={score ?? 0} />
      </View>
      <ButtonComponentV45 variant="secondary" type={isDone ? 'ghost' : 'solid'} useI18n onPress={onPress}>
        {isDone ? 'common:text_retry' : 'quiz:btn_start'}
      </ButtonComponentV45>
    </View>
  );
}

/** The quiz that a content carries. */
export function TakePartInAQuiz({
  quiz,
  contentId,
  quizHighestScore,
  draftQuizShown = false,
  unavailable = false,
  className,
}: TakePartInAQuizProps) {
  const route = useRouteName();
  const isShown = quiz?.status === 'PUBLISHED' || (quiz?.status === 'DRAFT' && draftQuizShown);
  if (!quiz || !isShown) return null;
  const { id, title, description, status } = quiz;
  const isDimmed = unavailable || status !== 'PUBLISHED';
  const take = () =>
    status === 'PUBLISHED' &&
    onPressTakeQuiz({
      quizId: id,
      contentId,
      contentType: usePostsStore.getState().posts[contentId]?.type,
      isStart: !quizHighestScore,
      location: quizHighestScore ? retryLocations[route ?? ''] : getLocationTracking(route),
    });
  return (
    <View style={tw('border border-colorBorder rounded-md p-large gap-small', className)}>
      <View style={tw('flex-row gap-large')}>
        <View style={isDimmed && { opacity: 0.6 }}>
          <Icon icon="iconQuizCube" size={24} />
        </View>
        <View style={tw('flex-1')}>
          <TextComponentV45
            variant="bodyMSemiBold"
            useI18n={!title}
            numberOfLines={1}
            color={isDimmed ? colorTokens.colorTextDisable : colorTokens.colorTextTitle}
          >
            {title || 'quiz:empty_title_quiz'}
          </TextComponentV45>
          {Boolean(description) && (
            <TextComponentV45
              variant="bodyMRegular"
              numberOfLines={2}
              color={isDimmed ? colorTokens.colorTextDisable : colorTokens.colorTextBodyPrimary}
            >
              {description}
            </TextComponentV45>
          )}
        </View>
      </View>
      {status !== 'DRAFT' && (
        <View style={{ marginLeft: 40 }}>
          {unavailable ? <Unavailable /> : <Status score={quizHighestScore?.score} onPress={take} />}
        </View>
      )}
    </View>
  );
}
