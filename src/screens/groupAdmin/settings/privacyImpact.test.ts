import { expect, test } from 'vitest';

import type { PrivacyImpactRecord } from '../../../api/groupTypes';
import type { GroupPrivacyType } from '../../../config/groupPrivacy';
import { impactOf } from './privacyImpact';

const inner = { affectedInnerGroupsMembershipApproval: [{ id: 'g', name: 'Soup' }] };
const badge = { badge: { name: 'Early Bird' } };
const set = { defaultGroupSet: { name: 'Welcome' } };
const link = { settings: { isActiveReferralCode: true } };

test.each<[GroupPrivacyType, PrivacyImpactRecord, string | undefined]>([
  ['OPEN', { ...inner, ...set, ...badge, ...link }, undefined],
  ['CLOSED', { ...inner, ...set, ...link }, 'invite_link'],
  ['CLOSED', inner, undefined],
  ['PRIVATE', { ...inner, ...set, ...link }, 'default_group_set_and_membership_approval'],
  ['PRIVATE', { ...inner, ...badge }, 'membership_approval'],
  ['PRIVATE', { affectedInnerGroupsMembershipApproval: [], ...set, ...link }, 'default_group_set'],
  ['PRIVATE', { ...badge, ...link }, 'invite_link'],
  ['SECRET', { ...set, ...badge, ...inner }, 'default_group_set_and_badge'],
  ['SECRET', set, 'default_group_set'],
  ['SECRET', { ...badge, ...link }, 'badge'],
  ['SECRET', { ...inner, ...link }, 'invite_link'],
  ['SECRET', inner, undefined],
])('%s with %j: %s', (privacy, record, impact) => expect(impactOf(privacy, record)).toBe(impact));
