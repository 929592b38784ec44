import type { ReactNode } from 'react';
import { View } from 'react-native';

import type { PrivacyImpactRecord } from '../../../api/groupTypes';
import { AvatarV45 } from '../../../baseComponents/v4.5/Avatar/AvatarV45';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { HelperText } from '../../../baseComponents/v4.5/HelperText/HelperText';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { type TextKey, useT } from '../../../locales/i18n';
import { useModalStore } from '../../../store/modalStore';
import { countPrefix, GroupNames, MoreDetails } from './MoreDetails';
import { TypePrivacyImpact } from './privacyImpact';

type Impact = Exclude<TypePrivacyImpact, 'invite_link'>;

/** What each change says. With a number of inner groups there is another text for several. */
const texts: Record<Impact, { title: TextKey; one: TextKey; many?: TextKey }> = {
  default_group_set_and_membership_approval: {
    title: 'settings:privacy_impact:default_group_set_and_membership_approval:title',
    one: 'settings:privacy_impact:default_group_set_and_membership_approval:content',
    many: 'settings:privacy_impact:default_group_set_and_membership_approval:contents',
  },
  membership_approval: {
    title: 'settings:privacy_impact:membership_approval:title',
    one: 'settings:privacy_impact:membership_approval:content',
    many: 'settings:privacy_impact:membership_approval:contents',
  },
  default_group_set: {
    title: 'settings:privacy_impact:default_group_set:title',
    one: 'settings:privacy_impact:default_group_set:content',
  },
  default_group_set_and_badge: {
    title: 'settings:privacy_impact:default_group_set_and_badge:title',
    one: 'settings:privacy_impact:default_group_set_and_badge:content',
  },
  badge: { title: 'settings:privacy_impact:badge:title', one: 'settings:privacy_impact:badge:content' },
};

const Badge = ({ name, iconUrl }: { name: string; iconUrl?: string }) => (
  <View
    testID="change_privacy.badge"
    style={tw(
      'flex-row items-center justify-center gap-small rounded-md bg-colorBackgroundStateActivePurple p-small',
    )}
  >
    <AvatarV45.Large source={iconUrl} isCircle={false} className="bg-transparent" />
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
  return impact === TypePrivacyImpact.DEFAULT_GROUP_SET_AND_BADGE ? (
    <>
      <Part title="settings:privacy_impact:default_group_set_and_badge:title_default_group_set">{set}</Part>
      <Part title="settings:privacy_impact:default_group_set_and_badge:title_badge">
        {badge && <Badge {...badge} />}
      </Part>
    </>
  ) : (
    <>
      <Part title="settings:privacy_impact:default_group_set_and_membership_approval:title_default_group_set">
        {set}
      </Part>
      <Part
        title={
          inner.length > 1
            ? 'settings:privacy_impact:default_group_set_and_membership_approval:title_membership_approval_s'
            : 'settings:privacy_impact:default_group_set_and_membership_approval:title_membership_approval'
        }
      >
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
  const { title, one, many = one } = texts[impact];
  const isBadge = impact === TypePrivacyImpact.BADGE;
  const isSet = impact === TypePrivacyImpact.DEFAULT_GROUP_SET;
  return (
    <View testID="change_privacy" style={tw('p-large gap-large')}>
      <TextComponentV45.H4SemiBold role="heading" useI18n>
        {title}
      </TextComponentV45.H4SemiBold>
      {isBadge && badge && <Badge {...badge} />}
      <TextComponentV45.BodyMRegular>
        {t(count > 1 ? many : one, { count, prefix: countPrefix(count) })}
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
