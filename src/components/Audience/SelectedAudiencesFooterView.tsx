import { AppConfig } from '../../config/appConfig';
import { useT } from '../../locales/i18n';
import { showSheet } from '../Content/showSheet';
import { SelectionFooterView } from '../Selection/SelectionFooterView';
import { SelectedMultiAudiencesModal } from './SelectedMultiAudiencesModal';

interface SelectedAudiencesFooterViewProps {
  numberOfAudiences: number;
  onNext: () => void;
  isNextButtonDisabled?: boolean;
  isNextButtonLoading?: boolean;
}

/** How many places are chosen, of those that a content may have. */
export function SelectedAudiencesFooterView({
  numberOfAudiences: num,
  isNextButtonDisabled,
  ...rest
}: SelectedAudiencesFooterViewProps) {
  const t = useT();
  const limit = AppConfig.maxAudiencesSelected;
  const isOver = num > limit;
  const count = t('post:create_post:number_of_selected_audiences', { num, limit });
  return (
    <SelectionFooterView
      {...rest}
      text={isOver ? `${count}\n${t('post:create_post:number_of_selected_audiences_remove_guide')}` : count}
      textState={num === 0 ? 'disabled' : isOver ? 'error' : 'default'}
      isVisible={num > 0}
      nextButtonTitle="common:btn_next"
      isNextButtonDisabled={isNextButtonDisabled || num === 0 || isOver}
      onPress={() => showSheet(<SelectedMultiAudiencesModal />)}
    />
  );
}
