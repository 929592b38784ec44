/*
 * Turns a fixed list of plans into a map of groups: a root for each plan, with its inner groups
 * nested below. People are drawn for the root by language and chance, and each inner group then
 * takes a part of those in the group around it. All draws come from the one generator passed in,
 * so the order of plans and of steps decides ids and memberships. The map holds a parent before
 * its inner groups and the plans in their order, which the corrections after the loop rely on.
 */
import type { Member } from './people.ts';
import type { Random } from './random.ts';
import type { Language, Topic } from './texts.ts';

export type Privacy = 'OPEN' | 'CLOSED' | 'PRIVATE' | 'SECRET';

export interface Settings {
  isInvitedOnly: boolean;
  isJoinApproval: boolean;
  isActiveGroupTerms: boolean;
  isActiveMembershipQuestions: boolean;
  isHiddenMembers: boolean;
  isActiveReferralCode: boolean;
}

export interface Question {
  id: string;
  question: string;
  isRequired: boolean;
}

/** A community's root group or a group inside it. Contents are published in groups. */
export interface Group {
  id: string;
  communityId: string;
  /** The group around it; none for the root. */
  parentId?: string;
  /**
   * 0 for a root and one more for each step inwards: Supper Club 0, Weeknight Dinners 1, Soup
   * Season 2, Broth Nerds 3.
   */
  level: number;
  name: string;
  icon: string;
  cover: string;
  description: string;
  privacy: Privacy;
  /** In which its people write. */
  language: Language;
  /** Codes that its administrators have chosen. */
  languages?: string[];
  topic: Topic;
  categories: string[];
  createdAt: number;
  isCommunity: boolean;
  /** Its members wear it; a secret group has none. */
  badge?: { name: string; icon: string };
  /** The name of the set that newcomers of the community are invited to. */
  defaultGroupSet?: string;
  /** Posts that were published here stay: a deletion is refused. */
  keepsPosts?: boolean;
  /** Its chat takes no contents, whoever sends them. */
  isChatClosed?: boolean;
  isDeactivated?: boolean;
  isLinkedNft?: boolean;
  members: Set<string>;
  /**
   * Ids, like `members`. Inner groups start with the administrators of their community, each group
   * in a set of its own.
   */
  admins: Set<string>;
  /** Single permission keys, by member, beside those of the roles. */
  rights?: Map<string, string[]>;
  /** Of the community, on its root group only. */
  ownerId?: string;
  /** In links that invite everybody. */
  referralCode: string;
  settings: Settings;
  terms?: string;
  /**
   * Filled when the group is made, and only if its settings ask for membership questions;
   * otherwise empty. `terms` depends on its own setting in the same way.
   */
  questions: Question[];
  /** Steps of the owner's first set-up that are done. */
  setups: string[];
  history: { eventTime: string; data: { name?: { new: string }; privacy?: { new: string } } }[];
}

/**
 * The third place holds the groups inside this one, in the same form, so plans can nest further
 * without another type.
 */
type Inner = [name: string, privacy: Privacy, inner?: Inner[]];
interface Plan {
  name: string;
  about: string;
  topic: Topic;
  language: Language;
  privacy?: Privacy;
  keepsPosts?: boolean;
  isChatClosed?: boolean;
  isDeactivated?: boolean;
  /**
   * Only what differs from `standardSettings`. It reaches the root group and not the inner ones.
   */
  settings?: Partial<Settings>;
  inner: Inner[];
}

// oxfmt-ignore
const plans: Plan[] = [
  { name: 'Supper Club', about: 'We cook, we share, we wash up. Mostly.', topic: 'food', language: 'en', settings: { isActiveGroupTerms: true, isActiveMembershipQuestions: true, isJoinApproval: true }, inner: [['Weeknight Dinners', 'OPEN', [['Soup Season', 'OPEN', [['Broth Nerds', 'CLOSED']]], ['One Pan', 'OPEN']]], ['Bread and Patience', 'CLOSED', [['Sourdough', 'CLOSED']]], ['Hosts Only', 'PRIVATE']] },
  { name: 'Slow Runners', about: 'Every pace is a pace.', topic: 'running', language: 'en', inner: [['Saturday Long Run', 'OPEN'], ['First Marathon', 'CLOSED']] },
  { name: 'Golden Hour', about: 'Pictures, cameras and early mornings.', topic: 'photography', language: 'en', inner: [['Street', 'OPEN'], ['Film Only', 'CLOSED']] },
  { name: 'Small People, Big Feelings', about: 'Parents who are making it up as they go.', topic: 'parents', language: 'en', privacy: 'PRIVATE', inner: [['First Year', 'PRIVATE'], ['Rainy Day Ideas', 'OPEN']] },
  { name: 'Pages After Dark', about: 'A book club without homework.', topic: 'books', language: 'en', settings: { isHiddenMembers: true }, inner: [['Detectives', 'OPEN'], ['Long Novels Support Group', 'OPEN']] },
  { name: 'Balcony Gardeners', about: 'Tomatoes on the fourth floor.', topic: 'gardening', language: 'en', inner: [['Seeds to Swap', 'OPEN']] },
  { name: 'Rubber Duck Society', about: 'Code, bugs and the people who talk to them.', topic: 'programming', language: 'en', keepsPosts: true, isChatClosed: true, inner: [['Code Review Kindness', 'OPEN'], ['On Call', 'SECRET']] },
  { name: 'Harbour Street Neighbours', about: 'Lost cats, spare chairs and the summer party.', topic: 'neighbourhood', language: 'en', privacy: 'PRIVATE', inner: [['Lift Committee', 'PRIVATE']] },
  { name: 'Bếp Nhà Mình', about: 'Món ngon mỗi ngày, nấu bằng cả trái tim.', topic: 'food', language: 'vi', inner: [['Cơm Nhà', 'OPEN'], ['Bánh Trái', 'CLOSED']] },
  { name: 'Chạy Chậm Mà Chắc', about: 'Ai cũng chạy được, miễn là chịu xỏ giày.', topic: 'running', language: 'vi', inner: [['Chạy Sáng Sớm', 'OPEN']] },
  { name: 'Ảnh Đẹp Mỗi Ngày', about: 'Máy nào cũng được, miễn là có ánh sáng.', topic: 'photography', language: 'vi', inner: [['Phố Xá', 'OPEN'], ['Chân Dung', 'CLOSED']] },
  { name: 'Cha Mẹ Tập Sự', about: 'Cùng nhau lớn với con.', topic: 'parents', language: 'vi', privacy: 'PRIVATE', inner: [['Năm Đầu Đời', 'PRIVATE']] },
  { name: 'Tủ Sách Phố Nhỏ', about: 'Đọc xong thì kể lại cho nhau nghe.', topic: 'books', language: 'vi', settings: { isActiveMembershipQuestions: true }, inner: [['Trinh Thám', 'OPEN']] },
  { name: 'Vườn Ban Công', about: 'Rau sạch trong thùng xốp.', topic: 'gardening', language: 'vi', settings: { isJoinApproval: true }, inner: [['Đổi Hạt Giống', 'OPEN']] },
  { name: 'Hội Lập Trình Viên Hay Quên', about: 'Hỏi đi, ai cũng từng quên dấu chấm phẩy.', topic: 'programming', language: 'vi', inner: [['Mới Vào Nghề', 'OPEN']] },
  { name: 'Xóm Nhỏ Tình Thân', about: 'Chuyện trong xóm, việc chung một tay.', topic: 'neighbourhood', language: 'vi', inner: [['Tổ Dân Phố', 'PRIVATE']] },
  { name: 'Old Market Traders', about: 'Closed when the market moved.', topic: 'neighbourhood', language: 'en', isDeactivated: true, inner: [] },
];
/**
 * Being a `Record` over `Topic`, this stops compiling when a topic is added without its category.
 */
export const categoryOf: Record<Topic, string> = {
  food: 'FOOD',
  running: 'SPORT',
  photography: 'PHOTOGRAPHY',
  parents: 'PARENTING',
  books: 'LITERATURE',
  gardening: 'ENVIRONMENT',
  programming: 'SOFTWARE_DEVELOPMENT',
  neighbourhood: 'SOCIETY',
};

const rules: Record<Language, { terms: string; questions: [text: string, isRequired: boolean][] }> = {
  en: {
    terms:
      '**Be kind.** Talk to people as if they sat at your table.\n\n- No advertising\n- No links without a word about them\n- What is said here stays here',
    questions: [
      ['What brings you here?', true],
      ['Is there something that you could show the others?', false],
    ],
  },
  vi: {
    terms:
      '**Tử tế với nhau.** Nói chuyện như đang ngồi cùng bàn.\n\n- Không quảng cáo\n- Không thả liên kết trống\n- Chuyện trong nhóm ở lại trong nhóm',
    questions: [
      ['Điều gì đưa bạn đến đây?', true],
      ['Bạn có thể chia sẻ điều gì với mọi người?', false],
    ],
  },
};

/**
 * Shared by all groups as a starting point, so it has to be copied before it is changed, as
 * `communities` does by spreading it.
 */
export const standardSettings: Settings = {
  isInvitedOnly: false,
  isJoinApproval: false,
  isActiveGroupTerms: false,
  isActiveMembershipQuestions: false,
  isHiddenMembers: false,
  isActiveReferralCode: true,
};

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

export function communities(r: Random, members: Map<string, Member>, now: number) {
  const groups = new Map<string, Group>();
  // Deactivated members and those who still have to choose topics are left out here, so they start
  // without a group.
  const everyone = [...members.values()].filter(
    ({ isDeactivated, needOnboarding }) => !isDeactivated && !needOnboarding,
  );
  for (const plan of plans) {
    const { name, about, topic, language, privacy = 'OPEN', inner } = plan;
    const { keepsPosts, isChatClosed, isDeactivated } = plan;
    const communityId = r.uuid();
    // Whoever has the community's language is in; about one in ten of the others joins them. Only
    // those others cost a draw.
    const speakers = everyone.filter((member) => member.language.includes(language) || r.chance(0.1));
    // `??` matters here: a member listed in `joined` gets a plain yes or no, and only the unlisted
    // ones are left to chance. For "ann.whitfield" and "Slow Runners" the answer is `false` and
    // stays so, where `||` would go on to draw.
    const belongs = speakers.filter(({ username }) => joined[username]?.includes(name) ?? r.chance(0.45));
    // Brings back listed members whom the language step had already dropped, so that `joined`
    // holds whatever was drawn before.
    for (const member of everyone) {
      if (joined[member.username]?.includes(name) && !belongs.includes(member)) belongs.push(member);
    }
    // Drawn from members who are not listed in `joined`, so the listed accounts do not become
    // administrators or owners by chance. The first one drawn owns the community.
    const admins = new Set(
      r
        .some(
          belongs.filter(({ username }) => !(username in joined)),
          3,
        )
        .map(({ id }) => id),
    );
    // At least 400 days back. The loop in `contents` reaches back about a year, so what it
    // publishes is younger than its group.
    const createdAt = now - (400 + r.int(600)) * 86_400_000;

    // Builds one group, stores it and returns it, so that the caller can pass it on as the parent
    // of the next level. Without a parent it becomes the community's root, with level 0, an owner
    // and the plan's settings.
    const add = (groupName: string, groupPrivacy: Privacy, of: Member[], parent?: Group) => {
      const id = r.uuid();
      const settings = { ...standardSettings, ...(!parent && plan.settings) };
      // Applied last, so it wins over the plan: a group that is not open asks for approval and has
      // its referral code switched off. "Hosts Only" is private and thus gets both, although its
      // plan entry names no settings.
      if (groupPrivacy !== 'OPEN')
        Object.assign(settings, { isJoinApproval: true, isActiveReferralCode: false });
      // The sets are new for each group. Sharing `admins` would make a right granted in one group
      // count in the whole community.
      const group: Group = {
        id,
        communityId,
        parentId: parent?.id,
        level: parent ? parent.level + 1 : 0,
        name: groupName,
        icon: `/pictures/groups/${topic}-${communityId.slice(0, 8)}-${parent ? id.slice(0, 4) : 0}.jpg`,
        cover: `/pictures/covers/${topic}-${id.slice(0, 8)}.jpg`,
        description: about,
        privacy: groupPrivacy,
        language,
        topic,
        categories: [categoryOf[topic]],
        createdAt,
        isCommunity: !parent,
        keepsPosts,
        isChatClosed,
        isDeactivated,
        members: new Set(of.map((member) => member.id)),
        admins: new Set(admins),
        ownerId: parent ? undefined : [...admins][0],
        referralCode: id.slice(0, 8),
        settings,
        terms: settings.isActiveGroupTerms ? rules[language].terms : undefined,
        questions: settings.isActiveMembershipQuestions
          ? rules[language].questions.map(([question, isRequired]) => ({
              id: r.uuid(),
              question,
              isRequired,
            }))
          : [],
        setups: ['DONE'],
        history: [],
      };
      groups.set(id, group);
      return group;
    };
    const addInner = (list: Inner[], of: Member[], parent: Group) => {
      for (const [innerName, innerPrivacy, further = []] of list) {
        // Drawn from the people of the group around it, so nobody is in an inner group without
        // being in its parent. Listed accounts and administrators always come along; others have a
        // chance of 0.5 directly below the root and 0.6 further in. For "Broth Nerds" that leaves
        // 0.5 × 0.6 × 0.6, about 18 in 100 of the ordinary members.
        const part = of.filter(
          ({ id, username }) => username in joined || admins.has(id) || r.chance(parent.level ? 0.6 : 0.5),
        );
        // `add` runs before the call it is an argument of, so the parent is in the map before its
        // inner groups.
        addInner(further, part, add(innerName, innerPrivacy, part, parent));
      }
    };
    addInner(inner, belongs, add(name, privacy, belongs));
  }
  // Ann looks after the supper club; nobody shows her the room of those on call.
  const ann = everyone.find(({ username }) => username === 'ann.whitfield');
  // Takes the first group in the map, which is the root of the first plan. Supper Club therefore
  // has to stay at the head of `plans`.
  const supperClub = [...groups.values()][0]!.communityId;
  for (const group of groups.values()) {
    if (ann && group.communityId === supperClub) group.admins.add(ann.id);
    // Needed because `joined` takes her into every inner group of her communities, and "On Call"
    // is one of them. It has to wait until the groups are filled.
    if (ann && group.privacy === 'SECRET') group.members.delete(ann.id);
  }
  return groups;
}
