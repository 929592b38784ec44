/*
 * Feeds raw messages to both socket handlers and looks at what the stores hold afterwards. The
 * stores are the real ones; just the two loading actions are replaced by spies. Contents and
 * notifications are set back before each test, since the stores outlive a single one.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import { usePostsStore } from '../../store/content/postsStore';
import { useReactionsStore } from '../../store/content/reactionsStore';
import { useMaintenanceNoticeBannerStore } from '../../store/maintenanceNoticeBannerStore';
import { useNotificationStore } from '../../store/notificationStore';
import { useUserBadge } from '../../store/session/userBadge';
import { handleInternalEvent } from './handleInternalEvent';
import { handleSocketNoti } from './handleSocketNoti';

beforeEach(() => {
  usePostsStore.setState((state) => {
    // `a` shows 3 donors and `b` shows none, which is what the donation cases below start from.
    state.posts = { a: { id: 'a', donorsCount: 3 }, b: { id: 'b' } } as never;
  });
  useNotificationStore.getState().reset();
});

/**
 * Messages are written with snake case keys, so the tests also cover the change to camel case in
 * `payloadOf`.
 */
const told = (payload: object) => JSON.stringify({ payload });
const donation = (content_id: string, donors_count: number) =>
  told({ event: 'content.donation.success', extra: { donors_count, donation: { content_id } } });

// The last column is the count that `a` ends with; 3 means the message had no effect. `b` has to
// stay without a count in every case.
test.each([
  ['more donors', donation('a', 5), 5],
  ['fewer donors, from a late message', donation('a', 2), 3],
  ['donors of a content that shows none', donation('b', 5), 3],
  ['donors of a content that is not there', donation('constructor', 5), 3],
  ['no donation', told({ event: 'content.donation.success' }), 3],
  ['nothing', 'null', 3],
  ['no JSON', '{', 3],
])('%s', (_, message, donors) => {
  handleInternalEvent(message);
  const { posts } = usePostsStore.getState();
  expect([posts.a?.donorsCount, posts.b?.donorsCount]).toEqual([donors, undefined]);
});

test('reactions of others are counted', () => {
  const reaction = { reaction_name: 'react_fire', target_id: 'a', actor: { id: 'other' } };
  handleInternalEvent(told({ event: 'reaction.has.been.created', extra: { reaction } }));
  expect(useReactionsStore.getState().reactionsCountByTargetId.a).toEqual({ react_fire: 1 });
});

test('notifications of badges and maintenances also load what they speak of', () => {
  const badges = vi.spyOn(useUserBadge.getState().actions, 'getOwnedBadges').mockResolvedValue();
  const maintenance = vi
    .spyOn(useMaintenanceNoticeBannerStore.getState().actions, 'checkShowMaintenanceNotice')
    .mockResolvedValue();
  const attach = (fields: object) => handleSocketNoti(told({ action: 'attach', ...fields }));
  attach({ id: '1' });
  // A plain notification loads nothing else.
  expect([badges, maintenance].map(({ mock }) => mock.calls.length)).toEqual([0, 0]);
  attach({ id: '2', latest_activity: { do: [{ id: 'x', type: 'group_badge' }] } });
  attach({ id: '3', notification_type: 'system_maintenance_notify' });
  // None of these may throw, load something or add a record: the spies stay at one call each and
  // the list at three notifications.
  for (const odd of ['null', '{', told({ action: 'explode', id: '4' }), undefined]) handleSocketNoti(odd);
  expect([badges, maintenance].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
  expect(useNotificationStore.getState()).toMatchObject({
    unseenNumber: 3,
    tabAll: { data: ['3', '2', '1'] },
  });
});
