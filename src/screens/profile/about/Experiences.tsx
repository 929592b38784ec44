import { Fragment } from 'react';
import { View } from 'react-native';

import type { WorkExperienceRecord } from '../../../api/userTypes';
import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { IconButtonComponent } from '../../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { DividerV45 } from '../../../baseComponents/v4.5/Divider/DividerV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { type TextKey, useLanguage, useT } from '../../../locales/i18n';
import { formatDate } from '../../../utils/formatDate';
import { InfoCard, NothingToShow } from './InfoCard';
import { getEndDateText } from './profileTexts';

interface ItemExperienceProps {
  item: WorkExperienceRecord;
  onEdit?: (item: WorkExperienceRecord) => void;
  onRemove?: (item: WorkExperienceRecord) => void;
  /** The place of work is being removed. */
  isLeaving?: boolean;
}

/** One place of work. */
function ItemExperience({ item, onEdit, onRemove, isLeaving = false }: ItemExperienceProps) {
  const t = useT();
  const language = useLanguage();
  const { company, titlePosition, location, startDate, endDate, currentlyWorkHere, description } = item;
  const rows: [label: TextKey, value: string | null | undefined][] = [
    ['settings:text_title_position', titlePosition],
    ['settings:title_location', location],
    ['common:text_start_date', formatDate(startDate, 'MMMM, YYYY', language)],
    ['common:text_end_date', getEndDateText(t, currentlyWorkHere, endDate, language)],
    ['common:text_description', description],
  ];
  return (
    <View testID={`experience.${company}`} style={tw('gap-small py-small', isLeaving && 'opacity-40')}>
      <View style={tw('flex-row items-center gap-small')}>
        <TextComponentV45.BodyMRegular className="flex-1">
          {`| ${t('settings:text_work')} ${t('common:text_at')} `}
          <TextComponentV45.BodyMSemiBold>
            {company || t('settings:text_not_set')}
          </TextComponentV45.BodyMSemiBold>
        </TextComponentV45.BodyMRegular>
        {onRemove && (
          <IconButtonComponent.Tertiary
            icon="iconDelete"
            iconColor={colorTokens.colorIconDestructive}
            aria-label={`${t('common:text_remove')}: ${company}`}
            onPress={() => onRemove(item)}
          />
        )}
        {onEdit && (
          <IconButtonComponent.Secondary
            type="ghost"
            icon="iconEdit"
            aria-label={`${t('common:btn_edit')}: ${company}`}
            onPress={() => onEdit(item)}
          />
        )}
      </View>
      {rows.map(([label, value]) => (
        <View key={label}>
          <TextComponentV45.BodySRegular color={colorTokens.colorTextSubtitle}>
            {t(label)}
          </TextComponentV45.BodySRegular>
          <TextComponentV45.BodyMRegular>{value || t('settings:text_not_set')}</TextComponentV45.BodyMRegular>
        </View>
      ))}
    </View>
  );
}

interface ExperiencesProps extends Omit<ItemExperienceProps, 'item' | 'isLeaving'> {
  userWorkExperience: WorkExperienceRecord[];
  loading?: boolean;
  /** No answer came. */
  hasFailed?: boolean;
  onRetry: () => void;
  addExperience?: () => void;
  leavingId?: string;
}

/** Where a member works and has worked. */
export function Experiences({
  userWorkExperience,
  loading,
  hasFailed,
  onRetry,
  addExperience,
  leavingId,
  ...edit
}: ExperiencesProps) {
  return (
    <InfoCard title="settings:title_experience" onAdd={addExperience}>
      {userWorkExperience.map((item, place) => (
        <Fragment key={item.id}>
          {place > 0 && <DividerV45 className="my-small" />}
          <ItemExperience item={item} isLeaving={item.id === leavingId} {...edit} />
        </Fragment>
      ))}
      {!userWorkExperience.length &&
        (loading ? (
          <LoadingIndicator size="small" />
        ) : hasFailed ? (
          <LoadFailed isFooter onRetry={onRetry} />
        ) : (
          <NothingToShow text="settings:text_no_experience_to_show" />
        ))}
    </InfoCard>
  );
}
