import type { Member } from './people.ts';
import type { Random } from './random.ts';
import type { Language, Topic } from './texts.ts';

export type Privacy = 'OPEN' | 'CLOSED' | 'PRIVATE' | 'SECRET';

/** A community's root group or a group inside it. Contents are published in groups. */
export interface Group {
  id: string;
  communityId: string;
  name: string;
  icon: string;
  cover: string;
  description: string;
  privacy: Privacy;
  language: Language;
  topic: Topic;
  isCommunity: boolean;
  /** Posts that were published here stay: a deletion is refused. */
  keepsPosts?: boolean;
  members: Set<string>;
  admins: Set<string>;
  /** Of the community, on its root group only. */
  ownerId?: string;
  /** In links that invite everybody. */
  referralCode: string;
}

interface Plan {
  name: string;
  about: string;
  topic: Topic;
  language: Language;
  privacy?: Privacy;
  keepsPosts?: boolean;
  inner: [name: string, privacy: Privacy][];
}

// oxfmt-ignore
const plans: Plan[] = [
  { name: 'Supper Club', about: 'We cook, we share, we wash up. Mostly.', topic: 'food', language: 'en', inner: [['Weeknight Dinners', 'OPEN'], ['Bread and Patience', 'CLOSED'], ['Hosts Only', 'PRIVATE']] },
  { name: 'Slow Runners', about: 'Every pace is a pace.', topic: 'running', language: 'en', inner: [['Saturday Long Run', 'OPEN'], ['First Marathon', 'CLOSED']] },
  { name: 'Golden Hour', about: 'Pictures, cameras and early mornings.', topic: 'photography', language: 'en', inner: [['Street', 'OPEN'], ['Film Only', 'CLOSED']] },
  { name: 'Small People, Big Feelings', about: 'Parents who are making it up as they go.', topic: 'parents', language: 'en', privacy: 'CLOSED', inner: [['First Year', 'PRIVATE'], ['Rainy Day Ideas', 'OPEN']] },
  { name: 'Pages After Dark', about: 'A book club without homework.', topic: 'books', language: 'en', inner: [['Detectives', 'OPEN'], ['Long Novels Support Group', 'OPEN']] },
  { name: 'Balcony Gardeners', about: 'Tomatoes on the fourth floor.', topic: 'gardening', language: 'en', inner: [['Seeds to Swap', 'OPEN']] },
  { name: 'Rubber Duck Society', about: 'Code, bugs and the people who talk to them.', topic: 'programming', language: 'en', keepsPosts: true, inner: [['Code Review Kindness', 'OPEN'], ['On Call', 'SECRET']] },
  { name: 'Harbour Street Neighbours', about: 'Lost cats, spare chairs and the summer party.', topic: 'neighbourhood', language: 'en', privacy: 'PRIVATE', inner: [['Lift Committee', 'PRIVATE']] },
  { name: 'Bếp Nhà Mình', about: 'Món ngon mỗi ngày, nấu bằng cả trái tim.', topic: 'food', language: 'vi', inner: [['Cơm Nhà', 'OPEN'], ['Bánh Trái', 'CLOSED']] },
  { name: 'Chạy Chậm Mà Chắc', about: 'Ai cũng chạy được, miễn là chịu xỏ giày.', topic: 'running', language: 'vi', inner: [['Chạy Sáng Sớm', 'OPEN']] },
  { name: 'Ảnh Đẹp Mỗi Ngày', about: 'Máy nào cũng được, miễn là có ánh sáng.', topic: 'photography', language: 'vi', inner: [['Phố Xá', 'OPEN'], ['Chân Dung', 'CLOSED']] },
  { name: 'Cha Mẹ Tập Sự', about: 'Cùng nhau lớn với con.', topic: 'parents', language: 'vi', privacy: 'CLOSED', inner: [['Năm Đầu Đời', 'PRIVATE']] },
  { name: 'Tủ Sách Phố Nhỏ', about: 'Đọc xong thì kể lại cho nhau nghe.', topic: 'books', language: 'vi', inner: [['Trinh Thám', 'OPEN']] },
  { name: 'Vườn Ban Công', about: 'Rau sạch trong thùng xốp.', topic: 'gardening', language: 'vi', inner: [['Đổi Hạt Giống', 'OPEN']] },
  { name: 'Hội Lập Trình Viên Hay Quên', about: 'Hỏi đi, ai cũng từng quên dấu chấm phẩy.', topic: 'programming', language: 'vi', inner: [['Mới Vào Nghề', 'OPEN']] },
  { name: 'Xóm Nhỏ Tình Thân', about: 'Chuyện trong xóm, việc chung một tay.', topic: 'neighbourhood', language: 'vi', inner: [['Tổ Dân Phố', 'PRIVATE']] },
];

/** The accounts that a reader signs in with belong to these, whatever the dice say. */
const joined: Record<string, string[]> = {
  'ann.whitfield': [
    'Supper Club',
    'Golden Hour',
    'Rubber Duck Society',
    'Pages After Dark',
    'Bếp Nhà Mình',
    'Harbour Street Neighbours',
  ],
  'nguyen.thi.lan': [
    'Bếp Nhà Mình',
    'Ảnh Đẹp Mỗi Ngày',
    'Tủ Sách Phố Nhỏ',
    'Xóm Nhỏ Tình Thân',
    'Supper Club',
  ],
};

export function communities(r: Random, members: Map<string, Member>) {
  const groups = new Map<string, Group>();
  const everyone = [...members.values()].filter(
    ({ isDeactivated, needOnboarding }) => !isDeactivated && !needOnboarding,
  );
  for (const { name, about, topic, language, privacy = 'OPEN', keepsPosts, inner } of plans) {
    const communityId = r.uuid();
    const speakers = everyone.filter((member) => member.language.includes(language) || r.chance(0.1));
    const belongs = speakers.filter(({ username }) => joined[username]?.includes(name) ?? r.chance(0.45));
    for (const { username, id } of everyone) {
      const member = members.get(id)!;
      if (joined[username]?.includes(name) && !belongs.includes(member)) belongs.push(member);
    }
    const admins = new Set(r.some(belongs, 3).map(({ id }) => id));
    const add = (groupName: string, groupPrivacy: Privacy, isCommunity: boolean, part: number) => {
      const id = r.uuid();
      groups.set(id, {
        id,
        communityId,
        name: groupName,
        icon: `/pictures/groups/${topic}-${communityId.slice(0, 8)}-${isCommunity ? 0 : id.slice(0, 4)}.jpg`,
        cover: `/pictures/covers/${topic}-${id.slice(0, 8)}.jpg`,
        description: about,
        privacy: groupPrivacy,
        language,
        topic,
        isCommunity,
        keepsPosts,
        members: new Set(
          belongs
            .filter((member) => isCommunity || member.username in joined || r.chance(part))
            .map(({ id: of }) => of),
        ),
        admins,
        ownerId: isCommunity ? [...admins][0] : undefined,
        referralCode: id.slice(0, 8),
      });
    };
    add(name, privacy, true, 1);
    for (const [innerName, innerPrivacy] of inner) add(innerName, innerPrivacy, false, 0.5);
  }
  // Ann looks after the supper club; nobody shows her the room of those on call.
  for (const group of groups.values()) {
    const ann = everyone.find(({ username }) => username === 'ann.whitfield');
    if (!ann) break;
    if (group.topic === 'food' && group.language === 'en') group.admins.add(ann.id);
    if (group.privacy === 'SECRET') group.members.delete(ann.id);
  }
  return groups;
}
