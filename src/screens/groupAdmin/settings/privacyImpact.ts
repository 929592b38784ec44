import type { PrivacyImpactRecord } from '../../../api/groupTypes';
import type { GroupPrivacyType } from '../../../config/groupPrivacy';

/** What a change of privacy does beside itself. The names are those of its texts. */
export const TypePrivacyImpact = {
  DEFAULT_GROUP_SET_AND_MEMBERSHIP_APPROVAL: 'default_group_set_and_membership_approval',
  MEMBERSHIP_APPROVAL: 'membership_approval',
  DEFAULT_GROUP_SET: 'default_group_set',
  DEFAULT_GROUP_SET_AND_BADGE: 'default_group_set_and_badge',
  BADGE: 'badge',
  INVITE_LINK: 'invite_link',
} as const;
export type TypePrivacyImpact = (typeof TypePrivacyImpact)[keyof typeof TypePrivacyImpact];

/** The heaviest of what a new privacy would do; none when the change concerns the group alone. */
export function impactOf(privacy: GroupPrivacyType, record: PrivacyImpactRecord) {
  const hasInner = Boolean(record.affectedInnerGroupsMembershipApproval?.length);
  const [hasBadge, hasSet] = [Boolean(record.badge), Boolean(record.defaultGroupSet)];
  if (privacy === 'PRIVATE') {
    if (hasSet && hasInner) return TypePrivacyImpact.DEFAULT_GROUP_SET_AND_MEMBERSHIP_APPROVAL;
    if (hasInner) return TypePrivacyImpact.MEMBERSHIP_APPROVAL;
  }
  if (privacy === 'SECRET') {
    if (hasSet && hasBadge) return TypePrivacyImpact.DEFAULT_GROUP_SET_AND_BADGE;
    if (hasBadge) return TypePrivacyImpact.BADGE;
  }
  if (hasSet && (privacy === 'PRIVATE' || privacy === 'SECRET')) return TypePrivacyImpact.DEFAULT_GROUP_SET;
  return privacy !== 'OPEN' && record.settings?.isActiveReferralCode
    ? TypePrivacyImpact.INVITE_LINK
    : undefined;
}
