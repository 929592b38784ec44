import { Fragment } from 'react';

import type { UserProfileRecord } from '../../../api/userTypes';
import { DividerV45 } from '../../../baseComponents/v4.5/Divider/DividerV45';
import { useLanguage, useT } from '../../../locales/i18n';
import { own } from '../../../utils/own';
import { useChoices } from '../useChoices';
import { InfoCard, InfoRow } from './InfoCard';
import { GENDER_STATUS, getBirthday, getLanguages, RELATIONSHIP_STATUS } from './profileTexts';

interface BasicInfoProps {
  profile: Partial<Omit<UserProfileRecord, 'showingBadges'>>;
  onEdit?: () => void;
}

/** Name, gender, birthday, languages and relationship, as far as the service tells them. */
export function BasicInfo({ profile, onEdit }: BasicInfoProps) {
  const t = useT();
  const uiLanguage = useLanguage();
  const languages = useChoices('languages');
  const { fullname, gender, birthday, language, relationshipStatus } = profile;
  const label = (table: typeof GENDER_STATUS, value?: string | null) => {
    const key = own(table, value ?? '');
    return key && t(key);
  };
  const isTold = gender !== undefined && relationshipStatus !== undefined;
  const rows: [icon: string, value: string | undefined, isTold: boolean][] = [
    ['iconUserProfileOutlined', fullname, true],
    ['iconGender', label(GENDER_STATUS, gender), gender !== undefined],
    ['iconCake', getBirthday(birthday, uiLanguage), birthday !== undefined],
    ['iconLanguage', getLanguages(languages, language), isTold],
    ['iconHeartOutline', label(RELATIONSHIP_STATUS, relationshipStatus), relationshipStatus !== undefined],
  ];
  return (
    <InfoCard title="settings:title_basic_info" onEdit={onEdit}>
      {rows
        .filter(([, , isShown]) => isShown)
        .map(([icon, value], place) => (
          <Fragment key={icon}>
            {place > 0 && <DividerV45 />}
            <InfoRow
              icon={icon}
              value={value}
              isAwaited={icon === 'iconLanguage' && !languages.length && Boolean(language?.length)}
            />
          </Fragment>
        ))}
    </InfoCard>
  );
}
