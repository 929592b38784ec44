// Enough communities to look around in, and one for each way into a community or a group.
import type { State } from '../state.ts';
import { categoryOf, type Group, type Privacy, standardSettings } from './communities.ts';
import { type Content, contents } from './contents.ts';
import { invitation } from './invitations.ts';
import { people, type SeededAccount } from './people.ts';
import { type Random, random, seedOf } from './random.ts';
import type { Language, Topic } from './texts.ts';

/**
 * The order counts: morePlaces takes the ids of the new members by position, as olga, paul, quinn
 * and rosa. Another account belongs at the end, or the communities below go to the wrong people.
 */
export const moreAccounts: SeededAccount[] = [
  {
    email: 'olga@example.com',
    purpose: 'Belongs to 40 communities and 40 groups, and has 500 notifications of every kind',
    names: ['Olga Brandt'],
  },
  {
    email: 'paul@example.com',
    purpose: 'Is new: belongs to no community yet, and has no notification',
    names: ['Paul Adeyemi'],
  },
  {
    email: 'quinn@example.com',
    purpose: 'Owns “Kite Makers”, whose set-up is half finished, and “Paper Boats”, which was deactivated',
    names: ['Quinn Harrow'],
  },
  {
    email: 'rosa@example.com',
    purpose: 'Owns as many communities as one may: three',
    names: ['Rosa Iglesias'],
  },
];

/**
 * Their order decides at which place in `many` a community lands, and so which of them olga joins
 * or is invited to.
 */
const topics = Object.keys(categoryOf) as Topic[];
const kinds: Record<Language, Record<Topic, string>> = {
  en: {
    food: 'Home Cooks',
    running: 'Runners',
    photography: 'Photo Walks',
    parents: 'Parents',
    books: 'Book Club',
    gardening: 'Gardeners',
    programming: 'Coders',
    neighbourhood: 'Neighbours',
  },
  vi: {
    food: 'Món Ngon',
    running: 'Hội Chạy Bộ',
    photography: 'Góc Ảnh',
    parents: 'Ba Mẹ',
    books: 'Tủ Sách',
    gardening: 'Vườn Nhà',
    programming: 'Dân Code',
    neighbourhood: 'Hàng Xóm',
  },
};
/**
 * The Vietnamese names are parted by commas because some hold a space, like “Hội An”. The English
 * ones are split at spaces, so each has to be a single word.
 */
const cities: Record<Language, string> = {
  en: 'Aberdeen Bergen Bristol Cardiff Cork Delft Dublin Galway Ghent Hobart Leeds Lisbon Malmö Oslo Perth Porto Turku Utrecht Wellington York',
  vi: 'Huế,Hội An,Đà Lạt,Cần Thơ,Hà Nội',
};
const about: Record<Language, string> = {
  en: 'People nearby who like the same things. Come as you are.',
  vi: 'Những người gần bạn, cùng chung sở thích. Ai cũng được chào đón.',
};

const paragraph =
  'We talk to each other as we would at a table: one after the other, and with time to listen. What is told here stays here, unless the one who told it says otherwise.';
const terms = '**Be kind.** Talk to people as if they sat at your table.\n\n- No advertising';
/**
 * An opening and 24 numbered paragraphs, 1 to 24. The blank line between them keeps each a
 * paragraph of its own in Markdown.
 */
const longTerms = [
  '**Please read all of this.** It is long because it was written by many.',
  ...Array.from({ length: 24 }, (_, place) => `**${place + 1}.** ${paragraph}`),
].join('\n\n');
const questions = (r: Random) =>
  ['What brings you here?', 'Where have you heard of us?'].map((question, place) => ({
    id: r.uuid(),
    question,
    isRequired: place === 0,
  }));

/**
 * With “invite-only” the setting is on and nobody is asked; with “invited” the settings stay off
 * and an invitation lies ready. “both” means questions and terms, and approval on top.
 */
type Way = 'invite-only' | 'invited' | 'waiting' | 'questions' | 'long terms' | 'both' | 'open';
/** A community and, in “Seven Hills Walkers”, a group for each way in. */
const ways: [way: Way, community: string, group: string][] = [
  ['invite-only', 'Midnight Bakers', 'Hut Keepers'],
  ['invited', 'Cloud Watchers', 'Sunday Loop'],
  ['waiting', 'Night Train Readers', 'Map Corner'],
  ['questions', 'Pocket Chess', 'First Aiders'],
  ['long terms', 'The Long House', 'Winter Tours'],
  ['both', 'Letters by Hand', 'Guides'],
];

/** Adds them to a world that is there already, so that nothing in it changes. Returns how to write what stands there. */
export function morePlaces(
  state: Pick<State, 'accounts' | 'members' | 'groups' | 'invitations' | 'joinRequests'>,
  now: number,
) {
  // A fixed seed gives the same world on each start. Everything below draws from this one stream,
  // the writing of contents too, so an extra draw changes all that is drawn after it.
  const r = random(20_261_225);
  // Taken before the new accounts are added, so none of the four can be drawn as an ordinary
  // member of a community.
  const everyone = [...state.members.values()].filter((one) => !one.isDeactivated && !one.needOnboarding);
  const others = everyone.slice(12); // nobody who signs in is in them unasked
  // The new accounts share the password of the first one, so the state must hold at least one
  // account already.
  const { password } = state.accounts.values().next().value!;
  const added = people(r, now, moreAccounts, 0, password);
  for (const [id, account] of added.accounts) state.accounts.set(id, account);
  for (const [id, member] of added.members) state.members.set(id, member);
  const [olga, paul, quinn, rosa] = [...added.members.keys()] as [string, string, string, string];

  interface Plan extends Partial<Omit<Group, 'members' | 'settings'>> {
    name: string;
    topic: Topic;
    members?: string[];
  }
  // Makes a community, or with a parent a group inside it, and puts it into the state. `members`
  // is taken out of the plan, since the list would otherwise replace the set built below.
  const add = ({ members = [], ...plan }: Plan, parent?: Group) => {
    const id = r.uuid();
    const communityId = parent?.communityId ?? r.uuid();
    // A group takes in everybody who is in its parent at this moment. Whoever joins the parent
    // later isn't in the group.
    const of = parent ? [...parent.members] : r.some(others, 6 + r.int(60)).map((member) => member.id);
    // The first of the named members leads, and owns the place if it is a community. With none
    // named, it is the first one drawn or inherited.
    const leader = members[0] ?? of[0]!;
    const { topic, language = 'en', privacy = 'OPEN' } = plan;
    // The plan is spread last, so what it names wins over these defaults, as `setups` and
    // `isDeactivated` do below. The settings are a copy because `lead` changes them in place.
    const group: Group = {
      id,
      communityId,
      parentId: parent?.id,
      level: parent ? parent.level + 1 : 0,
      icon: `/pictures/groups/${topic}-${id.slice(0, 8)}.jpg`,
      cover: `/pictures/covers/${topic}-${id.slice(0, 8)}.jpg`,
      description: about[language],
      privacy,
      language,
      categories: [categoryOf[topic]],
      createdAt: now - (30 + r.int(900)) * 86_400_000,
      isCommunity: !parent,
      members: new Set([leader, ...of, ...members]),
      admins: new Set([leader]),
      ownerId: parent ? undefined : leader,
      referralCode: id.slice(0, 8),
      settings: { ...standardSettings, isActiveReferralCode: privacy === 'OPEN' },
      questions: [],
      setups: ['DONE'],
      history: [],
      ...plan,
    };
    state.groups.set(id, group);
    return group;
  };

  /** Gives a place its way in, as the newcomer meets it. */
  const lead = (way: Way, group: Group) => {
    const { settings, id: groupId } = group;
    settings.isInvitedOnly = way === 'invite-only';
    settings.isJoinApproval = way === 'waiting' || way === 'both';
    settings.isActiveMembershipQuestions = way === 'questions' || way === 'both';
    settings.isActiveGroupTerms = way === 'long terms' || way === 'both';
    // Questions and terms are filled in only where their setting is on. “both” gets the short
    // terms, “long terms” the 25 paragraphs.
    if (settings.isActiveMembershipQuestions) group.questions = questions(r);
    if (settings.isActiveGroupTerms) group.terms = way === 'both' ? terms : longTerms;
    // Drawn for every way, though only a request or an invitation uses it. Drawing it inside the
    // branches would change the ids that follow.
    const id = r.uuid();
    if (way === 'waiting') {
      state.joinRequests.set(id, {
        id,
        groupId,
        memberId: paul,
        status: 'waiting',
        updatedAt: now,
        answers: [],
      });
    }
    if (way === 'invited') {
      // Sent a day ago and valid for 29 more, so 30 days in all.
      const day = 86_400_000;
      state.invitations.set(id, {
        id,
        code: r.uuid(),
        type: 'NOTIFICATION',
        status: 'WAITING',
        groupId,
        inviterId: [...group.admins][0]!,
        inviteeId: paul,
        createdAt: now - day,
        expiresAt: now + 29 * day,
      });
    }
  };

  // 20 English and 5 Vietnamese cities with eight topics each make 200 communities, the 160
  // English ones first.
  const many: Group[] = [];
  for (const language of ['en', 'vi'] as const) {
    for (const city of cities[language].split(language === 'en' ? ' ' : ',')) {
      for (const topic of topics) {
        const name = language === 'en' ? `${city} ${kinds.en[topic]}` : `${kinds.vi[topic]} ${city}`;
        many.push(add({ name, topic, language, members: [] }));
      }
    }
  }
  // Every fifth of the 200 makes 40, each with one group: the 40 and 40 that her account promises.
  for (const community of many.filter((_, place) => place % 5 === 0)) {
    // Has to come before `add`, which copies the members of the community into the group.
    community.members.add(olga);
    add({ name: 'Newcomers', topic: community.topic, language: community.language }, community);
  }

  // Places 1, 6, 11 and so on up to 146. They never meet the multiples of five above, so she isn't
  // asked into a community she is already in.
  const invited = many.filter((_, place) => place % 5 === 1).slice(0, 30);
  const ofInvitations = random(seedOf(olga));
  for (const [place, community] of invited.entries()) {
    // Twelve hours apart: the first is from now, the thirtieth from 14 and a half days ago.
    const made = invitation(ofInvitations, community, { inviteeId: olga }, now - place * 43_200_000);
    state.invitations.set(made.id, made);
  }

  for (const [way, name] of ways) lead(way, add({ name, topic: r.pick(topics) }));
  const walkers = add({ name: 'Seven Hills Walkers', topic: 'running' });
  for (const [way, , name] of ways) lead(way, add({ name, topic: 'running' }, walkers));
  const level = (name: string, privacy: Privacy, parent: Group) =>
    add({ name, topic: 'running', privacy }, parent);
  // Read from the inside out: “Day Walks” is made first at level 1, then “Northern Ridge” at 2 and
  // “Kettle and Rain” at 3, all with the community id of the walkers.
  level('Kettle and Rain', 'OPEN', level('Northern Ridge', 'OPEN', level('Day Walks', 'OPEN', walkers)));

  add({ name: 'Copper & Clay', topic: 'photography', isLinkedNft: true });
  add({ name: 'Kite Makers', topic: 'parents', members: [quinn], setups: ['AVATAR', 'COVER'] });
  add({ name: 'Paper Boats', topic: 'parents', members: [quinn], isDeactivated: true });
  // Named first, she becomes the owner of all three. “Rosa Reads” is looked up by this name in
  // ownContents.ts, so renaming it breaks the drafts there.
  for (const name of ['Rosa’s Kitchen', 'Rosa Reads', 'Rosa Runs'])
    add({ name, topic: 'food', members: [rosa] });
  const busy = add({ name: 'The Daily Window', topic: 'photography' });

  // Nothing is written until this is called, so members who join in between are seen. It goes on
  // with the same random stream, which makes the order of the two calls below matter.
  return (): [string, Content][] => {
    const write = (places: Group[], count: number) => [
      ...contents(r, now, state.members, new Map(places.map((group) => [group.id, group])), count),
    ];
    return [...write([busy], 500), ...write([...many, walkers], 600)];
  };
}
