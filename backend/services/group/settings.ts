// Who finds and joins a group: its privacy and its settings.
import { answer, body, type Call, languageOf, messageFor, query, refuse, routes } from '../../http.ts';
import type { Group, Privacy, Settings } from '../../world/communities.ts';
import { pictureUrl } from '../user/records.ts';
import { groupById, innerGroups, ledGroup } from './access.ts';
import { approveWaiting } from './membership.ts';
import { groupRecord } from './records.ts';

export const settings = routes();

const order: Privacy[] = ['OPEN', 'CLOSED', 'PRIVATE', 'SECRET'];
/** A group is never more open than the one around it. */
export const privaciesInside = ({ privacy, isCommunity }: Group) =>
  isCommunity && privacy === 'PRIVATE'
    ? order.slice(1)
    : isCommunity
      ? order
      : order.slice(order.indexOf(privacy));
export const allowedPrivacies = (c: Call, group: Group): Privacy[] =>
  group.isCommunity ? ['OPEN', 'PRIVATE'] : privaciesInside(c.env.state.groups.get(group.parentId!)!);
const descriptions: Record<Privacy, { en: string; vi: string }> = {
  OPEN: {
    en: 'Anyone can find it, and see its members and contents.',
    vi: 'Ai cũng có thể tìm thấy, xem thành viên và nội dung.',
  },
  CLOSED: {
    en: 'Members of the community can find it, and see its members and contents.',
    vi: 'Thành viên cộng đồng có thể tìm thấy, xem thành viên và nội dung.',
  },
  PRIVATE: {
    en: 'Only its members see who is in it and what is written.',
    vi: 'Chỉ thành viên mới xem được ai tham gia và nội dung bên trong.',
  },
  SECRET: { en: 'Only its members can find it.', vi: 'Chỉ thành viên mới tìm thấy.' },
};
settings.get('/groups/:id/privacy/preview', (c) => {
  const group = groupById(c, c.req.param('id'));
  const valid = query(c, 'type') === 'create' ? privaciesInside(group) : allowedPrivacies(c, group);
  const isLimited = !group.isCommunity && valid.length < order.length;
  return answer(c, {
    valid: valid.map((key) => ({ key, name: key, description: descriptions[key][languageOf(c)] })),
    invalid: isLimited ? [{ message: 'A group can’t be more open than the one around it.' }] : [],
  });
});
/** The groups inside that let people in unasked so far. */
const withoutApproval = (c: Call, group: Group) =>
  innerGroups(c.env.state, group).filter((one) => !one.settings.isJoinApproval);
/** What a privacy does to its surroundings, told before it is taken and done when it is. */
function impactOf(c: Call, group: Group, privacy: Privacy) {
  const isOpen = privacy === 'OPEN';
  return {
    approving: privacy === 'PRIVATE' ? withoutApproval(c, group) : [],
    badge: privacy === 'SECRET' ? group.badge : undefined,
    defaultGroupSet: isOpen || privacy === 'CLOSED' ? undefined : group.defaultGroupSet,
    turnsLinkOff: !isOpen && group.settings.isActiveReferralCode,
  };
}
settings.put('/groups/:id/profile/preview', async (c) => {
  const group = ledGroup(c, c.req.param('id'), 'edit_privacy');
  const { privacy = group.privacy } = await body<{ privacy: Privacy }>(c);
  const { approving, badge, defaultGroupSet, turnsLinkOff } = impactOf(c, group, privacy);
  return answer(c, {
    affectedInnerGroupsMembershipApproval: approving.map((one) => groupRecord(c, one)),
    badge: badge && { ...badge, iconUrl: pictureUrl(c, badge.icon) },
    defaultGroupSet: defaultGroupSet && { name: defaultGroupSet },
    settings: { isActiveReferralCode: turnsLinkOff },
  });
});
export function changePrivacy(c: Call, group: Group, privacy: Privacy) {
  if (!allowedPrivacies(c, group).includes(privacy)) refuse(400, 'api.validation_error');
  const { approving, badge, turnsLinkOff } = impactOf(c, group, privacy);
  for (const one of approving) one.settings.isJoinApproval = true;
  if (badge) group.badge = undefined;
  if (turnsLinkOff) group.settings.isActiveReferralCode = false;
  if (privacy !== 'OPEN') group.settings.isJoinApproval = true;
  group.privacy = privacy;
}

const changeable: (keyof Settings)[] = [
  'isInvitedOnly',
  'isJoinApproval',
  'isActiveGroupTerms',
  'isActiveMembershipQuestions',
  'isHiddenMembers',
];
const fixed = {
  en: 'Joining a group that is not open always needs an approval.',
  vi: 'Nhóm không mở luôn cần phê duyệt thành viên.',
};
/** Why a setting is fixed; empty where it is not. */
const reasonFor = (c: Call, group: Group, name: keyof Settings) =>
  name === 'isJoinApproval' && group.privacy !== 'OPEN' ? fixed[languageOf(c)] : '';
/** The groups inside that a change would change too: what is stricter outside holds within. */
function reachedBy(c: Call, group: Group, { isInvitedOnly, isJoinApproval }: Partial<Settings>) {
  if (isJoinApproval) return withoutApproval(c, group);
  return isInvitedOnly ? innerGroups(c.env.state, group).filter((one) => !one.settings.isInvitedOnly) : [];
}
const settingsRecord = (c: Call, group: Group) => ({
  settings: group.settings,
  changeableSettings: Object.fromEntries(changeable.map((name) => [name, reasonFor(c, group, name)])),
});
settings.get('/groups/:id/settings', (c) =>
  answer(c, settingsRecord(c, ledGroup(c, c.req.param('id'), 'edit_join_setting'))),
);
settings.put('/groups/:id/settings', async (c) => {
  const group = ledGroup(c, c.req.param('id'), 'edit_join_setting');
  const sent = await body<Settings>(c);
  for (const [name, value] of Object.entries(sent) as [keyof Settings, boolean][]) {
    if (![...changeable, 'isActiveReferralCode'].includes(name) || typeof value !== 'boolean')
      refuse(400, 'api.validation_error');
    if (name === 'isActiveReferralCode' && value && group.privacy !== 'OPEN')
      refuse(400, 'api.validation_error');
    if (reasonFor(c, group, name)) refuse(400, 'group.setting.fixed', { message: reasonFor(c, group, name) });
    for (const one of reachedBy(c, group, { [name]: value })) one.settings[name] = value;
    group.settings[name] = value;
    if (name === 'isJoinApproval' && !value) approveWaiting(c, group);
  }
  return answer(c, settingsRecord(c, group), messageFor(c, 'group.saved'));
});
settings.post('/groups/:id/settings/preview', async (c) => {
  const group = ledGroup(c, c.req.param('id'), 'edit_join_setting');
  const reached = reachedBy(c, group, await body<Settings>(c));
  return answer(c, { affectedInnerGroups: reached.map((one) => groupRecord(c, one)) });
});
