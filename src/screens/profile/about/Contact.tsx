import type { UserProfileRecord } from '../../../api/userTypes';
import { DividerV45 } from '../../../baseComponents/v4.5/Divider/DividerV45';
import { Sensitive } from '../../../platform/sessionRecording';
import { InfoCard, InfoRow, NothingToShow } from './InfoCard';
import { formatPhoneNumber } from './profileTexts';

interface ContactProps {
  profile: Partial<Omit<UserProfileRecord, 'showingBadges'>>;
  onEdit?: () => void;
}

/** Where a member can be reached. An additional profile has no e-mail address of its own. */
export function Contact({ profile, onEdit }: ContactProps) {
  const { email, phone, countryCode, city, primaryId } = profile;
  const isTold = [email, phone, city].some((value) => value !== undefined);
  return (
    <InfoCard title="settings:title_contact" onEdit={onEdit}>
      {isTold ? (
        <>
          <Sensitive>
            {!primaryId && (
              <>
                <InfoRow icon="iconEmailOutlined" value={email} />
                <DividerV45 />
              </>
            )}
            <InfoRow icon="iconPhone" value={formatPhoneNumber(phone, countryCode)} />
          </Sensitive>
          <DividerV45 />
          <InfoRow icon="iconLocationOutlined" value={city} />
        </>
      ) : (
        <NothingToShow text="settings:text_no_contact_to_show" />
      )}
    </InfoCard>
  );
}
