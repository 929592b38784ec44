// Who finds and joins a group: its privacy and its settings.
import { answer, body, type Call, languageOf, messageFor, query, refuse, routes } from '../../http.ts';
import type { Group, Privacy, Settings } from '../../world/communities.ts';
import { groupById, innerGroups, ledGroup } from './access.ts';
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
settings.put('/groups/:id/profile/preview', async (c) => {
  const group = ledGroup(c, c.req.param('id'), 'edit_privacy');
  const { privacy = group.privacy } = await body<{ privacy: Privacy }>(c);
  const closes = privacy !== 'OPEN' && group.privacy === 'OPEN';
  const inner = innerGroups(c.env.state, group).filter((one) => !one.settings.isJoinApproval);
  return answer(c, {
    affectedInnerGroupsMembershipApproval: closes ? inner.map((one) => groupRecord(c, one)) : [],
    settings: { isActiveReferralCode: group.settings.isActiveReferralCode && !closes },
  });
});

const changeable: (keyof Settings)[] = [
  'isInvitedOnly',
  'isJoinApproval',
  'isActiveGroupTerms',
  'isActiveMembershipQuestions',
  'isHiddenMembers',
];
/** Why a setting is fixed; empty where it is not. */
const reasonFor = (group: Group, name: keyof Settings) =>
  name === 'isJoinApproval' && group.privacy !== 'OPEN'
    ? 'Joining a group that is not open always needs an approval.'
    : '';
const settingsRecord = (group: Group) => ({
  settings: group.settings,
  changeableSettings: Object.fromEntries(changeable.map((name) => [name, reasonFor(group, name)])),
});
settings.get('/groups/:id/settings', (c) =>
  answer(c, settingsRecord(ledGroup(c, c.req.param('id'), 'edit_join_setting'))),
);
settings.put('/groups/:id/settings', async (c) => {
  const group = ledGroup(c, c.req.param('id'), 'edit_join_setting');
  const sent = await body<Settings>(c);
  for (const [name, value] of Object.entries(sent) as [keyof Settings, boolean][]) {
    if (![...changeable, 'isActiveReferralCode'].includes(name) || typeof value !== 'boolean')
      refuse(400, 'api.validation_error');
    if (reasonFor(group, name)) refuse(400, 'group.setting.fixed', { message: reasonFor(group, name) });
    group.settings[name] = value;
  }
  return answer(c, settingsRecord(group), messageFor(c, 'group.saved'));
});
settings.post('/groups/:id/settings/preview', async (c) => {
  const group = ledGroup(c, c.req.param('id'), 'edit_join_setting');
  const { isJoinApproval } = await body<Settings>(c);
  const inner = innerGroups(c.env.state, group).filter((one) => !one.settings.isJoinApproval);
  return answer(c, { affectedInnerGroups: isJoinApproval ? inner.map((one) => groupRecord(c, one)) : [] });
});
