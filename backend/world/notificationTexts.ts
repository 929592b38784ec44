// What notifications say, in both languages.
import type { Group } from './communities.ts';
import type { Notification } from './notificationRecords.ts';
import type { Member } from './people.ts';
import type { Language } from './texts.ts';

/** `*words*` are bold. */
interface Kind {
  /** Behind the names of those who did it. */
  en: string;
  /**
   * Must carry the same meaning as the English, but may use other placeholders, as the word order
   * or the article asks for.
   */
  vi: string;
  /** The member's setting that turns it off, if it goes by one of its own. */
  setting?: string;
  /** The platform's own news: nobody did it. */
  isOurs?: true;
}

/**
 * A text with `isOurs` is a whole sentence; the others go on after names. A placeholder may stand
 * only once in a text, because `headline` replaces just the first, and asterisks must come in
 * pairs. The order of the keys matters too: notifications.ts deals the kinds out by position, so a
 * new one in the middle moves all that follow.
 */
export const everyKind = {
  feed_group_post: { en: 'posted in *{place}*', vi: 'đã đăng bài trong *{place}*' },
  feed_content_create: { en: 'published {a thing} in *{place}*', vi: 'đã đăng {thing} trong *{place}*' },
  feed_post_mention: {
    en: 'mentioned you in *{place}*',
    vi: 'đã nhắc đến bạn trong *{place}*',
    setting: 'mention',
  },
  feed_comment_mention: {
    en: 'mentioned you in a comment',
    vi: 'đã nhắc đến bạn trong một bình luận',
    setting: 'mention',
  },
  feed_post_comment: {
    en: 'commented on your {thing}',
    vi: 'đã bình luận về {thing} của bạn',
    setting: 'comment_content',
  },
  feed_post_also_comment: {
    en: 'also commented on {a thing}',
    vi: 'cũng đã bình luận về {a thing} mà bạn quan tâm',
    setting: 'comment_content',
  },
  feed_mention_post_comment: {
    en: 'commented on {a thing} that mentions you',
    vi: 'đã bình luận về {a thing} có nhắc đến bạn',
    setting: 'comment_content',
  },
  feed_comment_reply: {
    en: 'replied to your comment',
    vi: 'đã phản hồi bình luận của bạn',
    setting: 'comment_reply',
  },
  feed_comment_also_reply: {
    en: 'also replied to a comment',
    vi: 'cũng đã phản hồi một bình luận mà bạn quan tâm',
    setting: 'comment_reply',
  },
  feed_mention_comment_reply: {
    en: 'replied to a comment that mentions you',
    vi: 'đã phản hồi một bình luận có nhắc đến bạn',
    setting: 'comment_reply',
  },
  feed_reaction_feedback: {
    en: 'reacted to your {thing}',
    vi: 'đã bày tỏ cảm xúc về {thing} của bạn',
    setting: 'reaction',
  },
  feed_content_report_create: {
    en: 'reported {a thing} in *{place}*',
    vi: 'đã báo cáo {a thing} trong *{place}*',
  },
  feed_content_report_feedback: {
    en: 'Your {thing} was hidden in *{place}* after reports',
    vi: 'Một {thing} của bạn đã bị ẩn trong *{place}* sau khi có báo cáo',
    isOurs: true,
  },
  feed_update_report_action: {
    en: 'The {thing} that you reported was reviewed',
    vi: 'Một {thing} mà bạn báo cáo đã được xem xét',
    isOurs: true,
  },
  group_invitation_created: { en: 'invited you to join *{place}*', vi: 'đã mời bạn tham gia *{place}*' },
  group_set_invitation_created: {
    en: 'invited you to join several groups of *{place}*',
    vi: 'đã mời bạn tham gia nhiều nhóm của *{place}*',
  },
  group_invitation_updated: {
    en: 'accepted your invitation to *{place}*',
    vi: 'đã nhận lời mời vào *{place}*',
  },
  feed_group_video_post: {
    en: 'Your video in *{place}* is ready',
    vi: 'Video của bạn trong *{place}* đã sẵn sàng',
    isOurs: true,
  },
  feed_added_series_item_feedback: {
    en: 'added your {thing} to a series',
    vi: 'đã thêm {thing} của bạn vào một series',
  },
  feed_published_series_item_feedback: {
    en: 'published your {thing} in a series',
    vi: 'đã đăng {thing} của bạn trong một series',
  },
  feed_changed_series_item_feedback: {
    en: 'changed {a thing} in your series',
    vi: 'đã thay đổi {a thing} trong series của bạn',
  },
  feed_removed_series_item_feedback: {
    en: 'took your {thing} out of a series',
    vi: 'đã gỡ {thing} của bạn khỏi một series',
  },
  feed_removed_series_item_owner_feedback: {
    en: 'took {a thing} out of your series',
    vi: 'đã gỡ {a thing} khỏi series của bạn',
  },
  feed_deleted_series_feedback: {
    en: 'deleted a series with your {thing}',
    vi: 'đã xóa một series có {thing} của bạn',
  },
  feed_quiz_generate_success: { en: 'Your quiz is ready', vi: 'Câu đố của bạn đã sẵn sàng', isOurs: true },
  feed_quiz_generate_fail: {
    en: 'Your quiz couldn’t be made',
    vi: 'Chưa tạo được câu đố của bạn',
    isOurs: true,
  },
  group_admin_leave: { en: 'no longer looks after *{place}*', vi: 'không còn quản lý *{place}*' },
  group_privacy_change: { en: 'changed who can see *{place}*', vi: 'đã đổi quyền riêng tư của *{place}*' },
  group_join_request_create: { en: 'asked to join *{place}*', vi: 'đã xin tham gia *{place}*' },
  group_join_request_manager_feedback: { en: 'let you into *{place}*', vi: 'đã duyệt bạn vào *{place}*' },
  user_role_change: {
    en: 'made you an administrator of *{place}*',
    vi: 'đã chọn bạn làm quản trị viên của *{place}*',
  },
  user_report_create: { en: 'reported a member of *{place}*', vi: 'đã báo cáo một thành viên của *{place}*' },
  user_manager_feedback: {
    en: 'Your report in *{place}* was read',
    vi: 'Báo cáo của bạn trong *{place}* đã được xem',
    isOurs: true,
  },
  user_kyc_verified: {
    en: 'Your identity is verified',
    vi: 'Danh tính của bạn đã được xác minh',
    isOurs: true,
  },
  group_badge_earned_assigned: {
    en: 'You earned a badge in *{place}*',
    vi: 'Bạn có huy hiệu mới trong *{place}*',
    isOurs: true,
  },
  group_badge_earned_by_join_group: {
    en: 'You joined *{place}* and earned its badge',
    vi: 'Bạn đã tham gia *{place}* và nhận huy hiệu',
    isOurs: true,
  },
  group_badge_removed_by_unassigned: {
    en: 'A badge of *{place}* is no longer yours',
    vi: 'Bạn không còn một huy hiệu của *{place}*',
    isOurs: true,
  },
  group_badge_removed_by_removed_from_group: {
    en: 'You left *{place}*, and its badge went with it',
    vi: 'Bạn đã rời *{place}* nên không còn huy hiệu của nhóm',
    isOurs: true,
  },
  system_maintenance_notify: { en: 'Scheduled maintenance', vi: 'Lịch bảo trì hệ thống', isOurs: true },
  system_changelogs: { en: 'See what is new in the app', vi: 'Xem ứng dụng có gì mới', isOurs: true },
} satisfies Record<string, Kind>;
/**
 * Follows from the keys above, which `satisfies` leaves exact. A new entry is a new type without
 * further ado.
 */
export type NotificationType = keyof typeof everyKind;
/**
 * The declared result lets callers ask for `setting` and `isOurs` even where an entry has neither;
 * they then get undefined.
 */
export const kindOf = (type: NotificationType): Kind => everyKind[type];

/**
 * The keys are the types of activity objects in lower case, as `objectOf` writes them. What isn't
 * listed, such as a reaction, has no word here.
 */
const things: Record<Language, Record<string, [one: string, a: string]>> = {
  en: {
    post: ['post', 'a post'],
    article: ['article', 'an article'],
    series: ['series', 'a series'],
    comment: ['comment', 'a comment'],
  },
  vi: {
    post: ['bài đăng', 'một bài đăng'],
    article: ['bài viết', 'một bài viết'],
    series: ['series', 'một series'],
    comment: ['bình luận', 'một bình luận'],
  },
};

/** `*words*` are bold. */
function decorated(text: string) {
  // Offsets and lengths count as JavaScript strings do, in UTF-16 units, and refer to the text
  // without its asterisks.
  const decorators: { offset: number; length: number; format: 'bold' }[] = [];
  let plain = '';
  // Splitting at the asterisks puts the bold parts at odd places. “posted in *Rosa Runs*” gives
  // “posted in ”, “Rosa Runs” and an empty end, so the one decorator has offset 10 and length 9.
  for (const [place, part] of text.split('*').entries()) {
    // Comes before the part is added, while the length of `plain` is still where the part begins.
    if (place % 2) decorators.push({ offset: plain.length, length: part.length, format: 'bold' });
    plain += part;
  }
  return { text: plain, decorators };
}

/** Names those who did it, the latest first, and says what they did. */
export function headline(
  { groups, members }: { groups: Map<string, Group>; members: Map<string, Member> },
  { type, activity }: Notification,
  actorIds: string[],
  language: Language,
) {
  // What was acted on goes before the act itself: for a reaction to an article, `do` holds the
  // reaction and `io` the article, and the text needs “article”. Without `io`, as for a new post,
  // `do` is the thing. A type without a word leaves both empty.
  const [thing, aThing] = things[language][(activity.io?.[0] ?? activity.do?.[0])?.type ?? ''] ?? ['', ''];
  // Only the first group is named, by its present name. If there is no such group, the name is
  // empty.
  const place = groups.get(activity.po?.[0]?.id ?? '')?.name ?? '';
  // The name of the place goes in last, so that braces in it aren't taken for a placeholder. It
  // comes from a function because a plain string would have its `$` signs read as patterns, and it
  // loses its asterisks, which would upset the pairs that `decorated` counts on.
  const words = everyKind[type][language]
    .replace('{a thing}', aThing)
    .replace('{thing}', thing)
    .replace('{place}', () => place.replaceAll('*', ''));
  // The ids have to be without duplicates, as each one counts as a person, and all of them must be
  // among the members, or this throws.
  const [first, ...others] = actorIds.map((id) => `*${members.get(id)!.fullname}*`);
  // With nobody to name, the text stands alone, as the platform's own news does.
  if (!first) return decorated(words);
  const [and, more] = language === 'en' ? ['and', 'others'] : ['và', 'người khác'];
  // One other is named, two or more are only counted. With nobody else it stays undefined, and the
  // first name stands alone.
  const rest = others.length > 1 ? `*${others.length} ${more}*` : others[0];
  // Three people, the latest of them Ann, give “Ann and 2 others posted in Kite Makers”, with bold
  // at 0 for 3, at 8 for 8 and at 27 for 11.
  return decorated(`${rest ? `${first} ${and} ${rest}` : first} ${words}`);
}
