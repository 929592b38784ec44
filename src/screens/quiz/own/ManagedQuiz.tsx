import { View } from 'react-native';

import type { QuizReference } from '../../../api/contentTypes';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { TextBadge } from '../../../baseComponents/v4.5/Badge/TextBadge/TextBadge';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { IconButtonComponent } from '../../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { type Classes, tw } from '../../../baseComponents/v4.5/tw';
import { onViewReport } from '../../../components/Quiz/quizActions';
import { useT } from '../../../locales/i18n';
import { showAlert } from '../../../store/modalStore';

interface ManagedQuizProps {
  quiz: QuizReference;
  contentId: string;
  unavailable?: boolean;
  onEdit: (quizId: string) => void;
  /** Called once the author has confirmed it. */
  onDelete: (quizId: string) => void;
  className?: Classes;
}

const { colorIconWarning, colorIconBlueShade, colorIconSuccess, colorIconDestructive } = colorTokens;

/** How far the service is with writing the questions. */
const stages: Record<string, [icon: string, iconColor: string, text: string, textColor: string]> = {
  PENDING: [
    'iconClock',
    colorIconWarning,
    'quiz:gen_status_quiz_waiting_process',
    colorTokens.colorTextBodyWarning,
  ],
  PROCESSING: [
    'iconReloadV45',
    colorIconBlueShade,
    'quiz:gen_status_quiz_processing',
    colorTokens.colorTextLink,
  ],
  PROCESSED: [
    'iconAlertSystemSuccess',
    colorIconSuccess,
    'quiz:gen_status_quiz_generated_successfully',
    colorTokens.colorTextBodySuccess,
  ],
  FAILED: [
    'iconAlertSystemError',
    colorIconDestructive,
    'quiz:gen_status_quiz_process_fail',
    colorTokens.colorTextBodyDestructive,
  ],
};
const otherwise: (typeof stages)[string] = [
  'iconReload',
  '#000',
  'quiz:gen_status_quiz_processing',
  colorTokens.colorTextBodyBlue,
];

function Stage({ genStatus = '' }: Pick<QuizReference, 'genStatus'>) {
  const [icon, iconColor, text, color] = stages[genStatus] ?? otherwise;
  return (
    <>
      <Icon icon={icon} size={14} tintColor={iconColor} />
      <TextComponentV45 useI18n variant="bodySMedium" color={color} className="flex-1">
        {text}
      </TextComponentV45>
    </>
  );
}

function Report({ contentId, hasResults }: { contentId: string; hasResults: boolean }) {
  if (!hasResults) {
    return (
      <TextComponentV45
        useI18n
        variant="bodyMRegular"
        color={colorTokens.colorTextSubtitle}
        className="flex-1"
      >
        quiz:no_results_yet
      </TextComponentV45>
    );
  }
  return (
    <View style={tw('flex-1 flex-row')}>
      <ButtonV45
        hitSlop={12}
        onPress={() => onViewReport(contentId)}
        className="flex-row items-center gap-tiny"
      >
        <Icon icon="iconLeaderboardOutlined" size={20} tintColor={colorIconBlueShade} />
        <TextComponentV45 useI18n variant="bodyMMedium" color={colorTokens.colorTextLink}>
          quiz:text_view_report
        </TextComponentV45>
      </ButtonV45>
    </View>
  );
}

const askToDelete = (onConfirm: () => void) =>
  showAlert({
    useV45: true,
    title: 'quiz:alert_delete:header',
    content: 'quiz:alert_delete:content',
    cancelBtn: true,
    confirmLabel: 'common:btn_delete',
    confirmBtnProps: { type: 'ghost', variant: 'destructive' },
    onConfirm,
  });

/** A quiz as its author sees it: how it is coming along, or how its readers have done. */
export function ManagedQuiz(props: ManagedQuizProps) {
  const { quiz, contentId, unavailable = false, onEdit, onDelete, className } = props;
  const t = useT();
  const { id, title, status, genStatus = '', stats } = quiz;
  const isPublished = status === 'PUBLISHED';
  const isDimmed = unavailable || !isPublished;
  const passed = stats?.passParticipants ?? 0;
  const failed = stats?.failParticipants ?? 0;
  const all = passed + failed;
  const isBusy = ['PROCESSING', 'PENDING'].includes(genStatus);
  const IconButton = isPublished ? IconButtonComponent.Tertiary : IconButtonComponent.Quaternary;
  const type = isPublished ? 'subtle' : 'solid';
  return (
    <View style={tw(className)}>
      <View style={tw('flex-row items-center gap-small mb-base')}>
        {isPublished ? (
          <Report contentId={contentId} hasResults={all > 0} />
        ) : (
          <Stage genStatus={genStatus} />
        )}
        <IconButton
          type={type}
          icon="iconEdit"
          aria-label={t('common:btn_edit')}
          disabled={isBusy || genStatus === 'FAILED'}
          onPress={() => onEdit(id)}
        />
        <IconButton
          type={type}
          icon="iconDelete"
          aria-label={t('common:btn_delete')}
          disabled={isBusy}
          onPress={() => askToDelete(() => onDelete(id))}
        />
      </View>
      <View style={[tw('flex-row items-center gap-small'), isDimmed && { opacity: 0.6 }]}>
        <Icon icon="iconQuizCube" size={32} />
        <TextComponentV45
          variant="bodyMMedium"
          useI18n={!title}
          numberOfLines={2}
          color={colorTokens.colorTextTitle}
          className="flex-1"
        >
          {title || 'quiz:empty'}
        </TextComponentV45>
      </View>
      {isPublished && all > 0 && (
        <View style={[tw('flex-row flex-wrap gap-small mt-base'), { marginLeft: 32 }]}>
          <TextBadge type="success" text={t('quiz:passed', { percent: Math.round((passed / all) * 100) })} />
          <TextBadge type="danger" text={t('quiz:failed', { percent: Math.round((failed / all) * 100) })} />
        </View>
      )}
    </View>
  );
}
