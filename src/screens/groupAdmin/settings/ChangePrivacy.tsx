import type { ReactNode } from 'react';
import { View } from 'react-native';

import type { PrivacyImpactRecord } from '../../../api/groupTypes';
import { AvatarV45 } from '../../../baseComponents/v4.5/Avatar/AvatarV45';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { HelperText } from '../../../baseComponents/v4.5/Input/HelperText';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { type TextKey, useT } from '../../../locales/i18n';
import { TypePrivacyImpact } from '../../../store/groups/privacyImpact';
import { useModalStore } from '../../../store/modalStore';
import { countPrefix, GroupNames, MoreDetails } from './MoreDetails';

type Impact = Exclude<TypePrivacyImpact, 'invite_link'>;

const Badge = ({ name, iconUrl }: { name: string; iconUrl?: string }) => (
  <View
    testID="change_privacy.badge"
    style={tw(
      'flex-row items-center justify-center gap-small rounded-md bg-colorBackgroundStateActivePurple p-small',
    )}
  >
    <AvatarV45.Large source={iconUrl} isCircle={false} />
    <TextComponentV45.BodyMMedium className="shrink">{name}</TextComponentV45.BodyMMedium>
  </View>
);

const Part = ({ title, children }: { title: TextKey; children: ReactNode }) => (
  <View style={tw('gap-tiny rounded-md bg-colorBackgroundPrimary p-small')}>
    <TextComponentV45.BodyMRegular useI18n>{title}</TextComponentV45.BodyMRegular>
    {children}
  </View>
);

/** The set, the groups or the badge that a change concerns, where the text names only their number. */
function Details({ impact, record }: { impact: Impact; record: PrivacyImpactRecord }) {
  const { affectedInnerGroupsMembershipApproval: groups, badge, defaultGroupSet } = record;
  const inner = groups ?? [];
  if (impact === TypePrivacyImpact.MEMBERSHIP_APPROVAL) return <GroupNames groups={inner} />;
  const set = <TextComponentV45.BodyMMedium>{defaultGroupSet?.name}</TextComponentV45.BodyMMedium>;
  const texts = `settings:privacy_impact:${impact}` as const;
  return impact === TypePrivacyImpact.DEFAULT_GROUP_SET_AND_BADGE ? (
    <>
      <Part title={`${texts}:title_default_group_set` as TextKey}>{set}</Part>
      <Part title={`${texts}:title_badge` as TextKey}>{badge && <Badge {...badge} />}</Part>
    </>
  ) : (
    <>
      <Part title={`${texts}:title_default_group_set` as TextKey}>{set}</Part>
      <Part title={`${texts}:title_membership_approval${inner.length > 1 ? '_s' : ''}` as TextKey}>
        <GroupNames groups={inner} />
      </Part>
    </>
  );
}

interface ChangePrivacyProps {
  impact: Impact;
  record: PrivacyImpactRecord;
  onChange: () => void;
}

/** Says what a new privacy does beside itself, before it is taken. */
export function ChangePrivacy({ impact, record, onChange }: ChangePrivacyProps) {
  const t = useT();
  const { affectedInnerGroupsMembershipApproval: inner, badge, defaultGroupSet, settings } = record;
  const count = inner?.length ?? 0;
  const hasCount = impact.endsWith('membership_approval');
  const texts = `settings:privacy_impact:${impact}`;
  const text = `${texts}:${hasCount && count > 1 ? 'contents' : 'content'}` as TextKey;
  const isBadge = impact === TypePrivacyImpact.BADGE;
  const isSet = impact === TypePrivacyImpact.DEFAULT_GROUP_SET;
  return (
    <View testID="change_privacy" style={tw('p-large gap-large')}>
      <TextComponentV45.H4SemiBold role="heading" useI18n>
        {`${texts}:title`}
      </TextComponentV45.H4SemiBold>
      {isBadge && badge && <Badge {...badge} />}
      <TextComponentV45.BodyMRegular>
        {t(text, { count, prefix: countPrefix(count) })}
        {isSet && <TextComponentV45.BodyMMedium>{defaultGroupSet?.name}</TextComponentV45.BodyMMedium>}
      </TextComponentV45.BodyMRegular>
      {settings?.isActiveReferralCode && (
        <HelperText
          type="warning"
          variant="filler"
          useI18n
          text="groups:text_the_invite_link_will_be_turned_off_description"
        />
      )}
      {!isBadge && !isSet && (
        <MoreDetails>
          <Details impact={impact} record={record} />
        </MoreDetails>
      )}
      <ButtonV45.Primary
        size="large"
        useI18n
        testID="change_privacy.confirm"
        onPress={() => {
          useModalStore.getState().actions.hideModal();
          onChange();
        }}
      >
        common:btn_confirm
      </ButtonV45.Primary>
    </View>
  );
}
