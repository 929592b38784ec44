import { expect, test } from 'vitest';

import { matchDeepLink } from './matchDeepLink';

const [one, two] = ['0a1b2c3d-0000-4000-8000-00000000000a', '0a1b2c3d-0000-4000-8000-00000000000b'];
const site = 'https://group.talvimo.test';

test.each<[string, unknown]>([
  ['', null],
  [`https://elsewhere.test/posts/${one}`, null],
  [`${site}`, { type: 'newsfeed' }],
  [`${site}/vi`, { type: 'newsfeed' }],
  [`https://www.group.talvimo.test/posts/${one}`, { type: 'post-detail', postId: one, params: {} }],
  [`talvimo://posts/${one}`, { type: 'post-detail', postId: one, params: {} }],
  [`talvimo:///vi/posts/${one}`, { type: 'post-detail', postId: one, params: {} }],
  [`${site}/posts/${one.toUpperCase()}`, { type: 'newsfeed' }],
  [`${site}/posts/${one}?`, { type: 'newsfeed' }],
  [`${site}/posts/${one}?comment_id=7`, { type: 'post-detail', postId: one, params: { commentId: '7' } }],
  [
    `${site}/posts/${one}?comment_id=7&parent_id=7`,
    { type: 'comment-detail', postId: one, params: { commentId: '7', parentId: '', target: 'POST' } },
  ],
  [
    `${site}/en/article/${one}?comment_id=7&parent_id=5`,
    { type: 'comment-detail', postId: one, params: { commentId: '7', parentId: '5', target: 'ARTICLE' } },
  ],
  [
    `${site}/article/${one}?comment_id=7&more=1`,
    { type: 'article-detail', articleId: one, commentId: '7', focusComment: true },
  ],
  [`${site}/article/${one}`, { type: 'article-detail', articleId: one }],
  [`${site}/series/${one}`, { type: 'series-detail', seriesId: one }],
  [
    `${site}/p/post/a-title-2R1qYs8hfhMz1z5QkgXcVS`,
    {
      type: 'post-detail',
      postId: expect.stringMatching(/^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/),
      params: {},
    },
  ],
  [`${site}/p/post/bad-slug-0`, { type: 'newsfeed' }],
  [`${site}/communities/discover`, { type: 'discover-communities' }],
  [
    `https://elsewhere.test/communities/${one}`,
    { type: 'community-detail', params: { communityId: one, queryTimeline: {} } },
  ],
  [
    `${site}/communities/${one}/groups/${two}?content_type=POST`,
    {
      type: 'group-detail',
      params: { communityId: one, groupId: two, queryTimeline: { contentType: 'POST' } },
    },
  ],
  [
    `${site}/communities/${one}/members/member-requests`,
    { type: 'community-members', params: { communityId: one, targetIndex: 1 } },
  ],
  [
    `${site}/communities/${one}/groups/${two}/members`,
    { type: 'group-members', params: { communityId: one, groupId: two } },
  ],
  [
    `${site}/communities/${one}/groups/${two}/admin/membership-policy-settings`,
    { type: 'membership-policy-settings', params: { communityId: one, groupId: two, type: 'group' } },
  ],
  [`${site}/communities/${one}/admin/roles`, { type: 'APP', params: {} }],
  [`${site}/confirm-user?username=ann`, { type: 'confirm_user', params: { username: 'ann' } }],
  [`${site}/ref/abc?type=invitation`, { type: 'invited-email', inviteCode: 'abc' }],
  [`${site}/ref/abc?type=personal&x=1`, { type: 'referral', referralCode: 'abc', invitedType: 'personal' }],
  [`${site}/ref/abc?x=1&type=personal`, { type: 'referral', referralCode: 'abc?x=1&type=personal' }],
  [`${site}/users/ann`, { type: 'user_profile', params: { userId: 'ann' } }],
  [`${site}/users/ann/invitations`, { type: 'user-invitatiions' }],
  [`${site}/users/reward`, { type: 'user-reward' }],
  [`${site}/users/constructor`, { type: 'user_profile', params: { userId: 'constructor' } }],
  [`${site}/settings/notifications/advanced/more`, { type: 'notification-advanced-settings' }],
  [`${site}/settings/notifications`, { type: 'notification-settings' }],
  [`${site}/settings/blocking`, { type: 'user-blocking' }],
  [`${site}/settings/blocking/more`, { type: 'newsfeed' }],
  [
    `${site}/notifications/maintenance?start_at=2026-12-24T10%3A00%3A00Z&duration=90`,
    { type: 'noti-notintenance', params: { startAt: '2026-12-24T10:00:00Z', duration: '90' } },
  ],
  [
    `${site}/notifications/report-action?type=x&report_id=1`,
    {
      type: 'notification-show-report-content',
      params: { type: 'feed_update_report_action', reportId: '1' },
    },
  ],
  [`${site}/admin-panel/${one}/members`, { type: 'unsupport-feature' }],
  [`${site}/check-account`, { type: 'complete-basic-info' }],
  [`${site}/vi/check-account`, { type: 'newsfeed' }],
  [`${site}/login`, { type: 'login' }],
  [
    `${site}/sign-up?referral_code=a%20b&type=personal`,
    { type: 'referral', referralCode: 'a b', invitedType: 'personal' },
  ],
  [`${site}/login?referral_code=100%`, { type: 'referral', referralCode: '100%' }],
])('%s', (link, match) => {
  expect(matchDeepLink(link)).toEqual(match);
});
