/*
 * Makes up the comments below a content from a generator seeded by the content's id, so they need
 * not be stored to come out the same again. Long conversations are handed over before anything is
 * drawn, and a hidden one is an ordinary list that `hideOne` changes at the end. Each draw shifts
 * the ones after it, so a new draw inside the loop changes the comments that follow.
 */
import type { Group } from './communities.ts';
import { type Content, type Picture, pictureOf, reactionNames } from './contents.ts';
import { hideOne, longConversationOf } from './conversations.ts';
import type { Member } from './people.ts';
import { random, seedOf } from './random.ts';
import type { Language } from './texts.ts';

export interface Comment {
  id: string;
  contentId: string;
  parentId?: string;
  actorId: string;
  text: string;
  images: Picture[];
  giphyId?: string;
  createdAt: number;
  updatedAt: number;
  edited?: boolean;
  counts: Record<string, number>;
  /** Reports of members who are not named. */
  reasons?: Record<string, number>;
}

// oxfmt-ignore
const remarks: Record<Language, string[]> = {
  en: ['Love this.', 'Same here, every single week.', 'I’m in for Saturday!', 'Could you share how you did it?', 'This made my morning. :smile:', 'Saving this for later.', '{user} look at this one.', 'We tried it last month, and it worked on the **second** go.', 'Count me in.', 'My neighbour says the same thing.', 'How long did it take?', 'Beautiful. More of these, please.', 'I laughed out loud on the bus.', 'Not sure I agree, but I like the idea.', 'Thanks for writing it down.', 'Can confirm.', 'What would you do differently?', 'That’s exactly what I needed today.'],
  vi: ['Thích quá!', 'Mình cũng y chang vậy luôn.', 'Thứ bảy cho mình tham gia với nhé!', 'Chỉ mình cách làm với được không?', 'Đọc xong vui cả sáng. :smile:', 'Lưu lại để xem sau.', '{user} xem bài này nè.', 'Tháng trước nhà mình thử rồi, lần **thứ hai** mới được.', 'Cho mình một suất.', 'Cô hàng xóm nhà mình cũng nói vậy.', 'Mất bao lâu vậy bạn?', 'Đẹp quá, đăng thêm đi.', 'Đang ngồi xe buýt mà cười thành tiếng.', 'Mình nghĩ hơi khác, nhưng ý hay đó.', 'Cảm ơn bạn đã chia sẻ.', 'Chuẩn luôn.', 'Làm lại thì bạn sẽ đổi gì?', 'Đúng thứ mình đang cần.'],
};

/** The comments that a content starts with, oldest first. Worked out when somebody looks. */
export function commentsOf(
  content: Content,
  group: Group,
  members: Map<string, Member>,
  now: number,
): Comment[] {
  if (content.conversation === 'long') return longConversationOf(content, group, members, now);
  const r = random(seedOf(content.id));
  const of = [...group.members];
  const list: Comment[] = [];
  for (let place = 0; place < content.comments; place++) {
    // Comments are spread evenly, in rising order, from the publication until now: three of them
    // over 80 minutes stand at 10, 30 and 50 minutes. The minimum of a minute keeps the times
    // apart below a content that has only just appeared.
    const span = Math.max(now - content.createdAt, 60_000);
    const createdAt = content.createdAt + Math.round((span * (place + 0.5)) / (content.comments + 1));
    // Replies answer only comments without a parent, so threads are one level deep. The first
    // comment finds this list empty and is never a reply.
    const tops = list.filter(({ parentId }) => !parentId);
    // The function draws a name for each placeholder. Every id in the group must be in `members`,
    // or reading `username` throws.
    const text = r
      .pick(remarks[group.language])
      .replaceAll('{user}', () => `@${members.get(r.pick(of))!.username}`);
    list.push({
      id: r.uuid(),
      contentId: content.id,
      parentId: tops.length && r.chance(0.25) ? r.pick(tops).id : undefined,
      actorId: r.pick(of),
      text,
      images: r.chance(0.04) ? [pictureOf(r, group.topic)] : [],
      createdAt,
      updatedAt: createdAt,
      counts: r.chance(0.4) ? { [r.pick(reactionNames)]: 1 + r.int(7) } : {},
    });
  }
  return content.conversation === 'hidden' ? hideOne(list, members) : list;
}
