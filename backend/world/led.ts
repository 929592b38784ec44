// Communities with much to look after, led by people who own NFTs.
import type { State } from '../state.ts';
import { standardSettings, type Group, type Privacy } from './communities.ts';
import { invitation } from './invitations.ts';
import { newMember, usernameOf } from './people.ts';
import { random } from './random.ts';
import { fullName } from './texts.ts';

const day = 86_400_000;
/** The community that is larger than any list may be slow for. */
const castellGarden = 'Castell Garden';
const crowd = 2000;
const earlierNames = ['Glasshouse', 'The Glasshouse', 'Garden Under Glass', 'Green Behind Glass'];
const about = 'What grows behind glass, from window sills to palm houses.';

/** Adds them to a world that is there already, so that nothing in it changes. */
export function ledPlaces(
  state: Pick<State, 'accounts' | 'members' | 'groups' | 'invitations' | 'joinRequests'>,
  now: number,
) {
  // The seed is fixed and every later draw depends on the ones before it. A draw added in the
  // middle changes the ids and names of all that follows.
  const r = random(20_261_227);
  /** Whom journeys sign in as: their communities stay as they are. */
  const leaders = new Set([...state.accounts.values()].slice(0, 10).flatMap(({ profiles }) => profiles));
  // The username has to exist: for an unknown one, `find` gives undefined and reading `id` throws.
  const idOf = (username: string) =>
    [...state.members.values()].find((member) => member.username === username)!.id;
  // Taken before the crowd is added below, so the new gardeners are never drawn as invitees,
  // applicants or members of the small communities.
  const others = [...state.members.values()]
    .slice(12)
    .filter((one) => !one.isDeactivated && !one.needOnboarding);

  // Builds a group and puts it into the state at once. Without a parent it is a community at level
  // 0 with an owner and a new communityId; with one it takes over the parent's communityId, sits
  // one level deeper and has no owner. The plan is spread last, so whatever it names replaces the
  // default.
  const add = (
    plan: Partial<Group> & { name: string },
    leader: string,
    members: string[],
    parent?: Group,
  ) => {
    const id = r.uuid();
    const { privacy = 'OPEN' } = plan;
    const group: Group = {
      id,
      communityId: parent?.communityId ?? r.uuid(),
      parentId: parent?.id,
      level: parent ? parent.level + 1 : 0,
      icon: `/pictures/groups/gardening-${id.slice(0, 8)}.jpg`,
      cover: `/pictures/covers/gardening-${id.slice(0, 8)}.jpg`,
      description: about,
      privacy,
      language: 'en',
      topic: 'gardening',
      categories: ['ENVIRONMENT'],
      createdAt: now - 800 * day,
      isCommunity: !parent,
      members: new Set([leader, ...members]),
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

  const gardeners: string[] = [];
  // Counting from 1 makes 1999 gardeners; with their leader the garden has exactly 2000 members.
  // The place at the end of each username keeps two gardeners with the same full name apart.
  for (let place = 1; place < crowd; place++) {
    const language = r.chance(0.7) ? 'en' : 'vi';
    const fullname = fullName(language, r);
    const username = `${usernameOf(fullname)}.${place}`;
    const account = {
      id: r.uuid(),
      email: `${username}@example.com`,
      isVerified: true,
      twoFactor: [],
      profiles: [],
    };
    const names = { username, fullname };
    const member = newMember(r.uuid, account, names, now - r.int(700) * day);
    if (r.chance(0.8)) member.avatar = `/pictures/avatars/${username}.jpg`;
    Object.assign(member, { needOnboarding: false, locale: language, language: [language] });
    state.accounts.set(account.id, account);
    state.members.set(member.id, member);
    gardeners.push(member.id);
  }

  const uma = idOf('uma.castell');
  const garden = add({ name: castellGarden }, uma, gardeners);
  const privacies: Privacy[] = ['PRIVATE', 'OPEN'];
  // Newest first, from 3 days ago back to 705, which is still after the garden was created 800
  // days ago. Every third entry, from place 1 on, changes the privacy and the others the name.
  // Place 0 gives the present name, and place 1 gives OPEN, which is the present privacy.
  garden.history = Array.from({ length: 40 }, (_, place) => ({
    eventTime: new Date(now - (3 + place * 18) * day).toISOString(),
    data: {
      ...(place % 3 !== 1 && { name: { new: place ? earlierNames[place % 4]! : castellGarden } }),
      ...(place % 3 === 1 && { privacy: { new: privacies[place % 2]! } }),
    },
  }));
  // The smaller groups take their members from the front of the same list, so everybody in Ferns
  // or Orchids is in the Greenhouse, too, and everybody there is in the garden.
  const greenhouse = add(
    {
      name: 'Greenhouse',
      badge: { name: 'Green Thumb', icon: '/pictures/badges/gardening-1.png' },
      defaultGroupSet: 'First Steps',
    },
    uma,
    gardeners.slice(0, 400),
    garden,
  );
  for (const name of ['Ferns', 'Orchids']) add({ name }, uma, gardeners.slice(0, 60), greenhouse);

  // The first 40 places become invitations to the garden, two hours apart, the oldest 78 hours old
  // and so well within its 30 days. The places from 40 on become requests to join the Greenhouse.
  for (const [place, member] of r.some(others, 72).entries()) {
    if (place < 40) {
      const made = invitation(r, garden, { inviteeId: member.id }, now - place * 7_200_000);
      state.invitations.set(made.id, made);
      continue;
    }
    const id = r.uuid();
    const updatedAt = now - place * 5_400_000;
    state.joinRequests.set(id, {
      id,
      groupId: greenhouse.id,
      memberId: member.id,
      status: 'waiting',
      updatedAt,
      answers: [],
    });
  }

  // Some invite to several groups at once; every fourth of these comes with a community, and nobody sent it.
  const olga = idOf('olga.brandt');
  // Collected after the loop above, because that one may have invited her to the garden already.
  // No community invites her a second time.
  const invitedTo = new Set(
    [...state.invitations.values()].flatMap(({ inviteeId, groupId }) =>
      inviteeId === olga ? [groupId] : [],
    ),
  );
  const free = [...state.groups.values()].filter(
    ({ id, isCommunity, isDeactivated, members, ownerId = '' }) =>
      isCommunity && !isDeactivated && !members.has(olga) && !invitedTo.has(id) && !leaders.has(ownerId),
  );
  for (const [place, community] of r.some(free, 24).entries()) {
    // The sets differ in size: place 0 gets all three groups, place 1 the last two, place 2 only
    // Meet-ups, and then it starts again.
    const inside = ['Newcomers', 'Swap Shelf', 'Meet-ups'].slice(place % 3);
    const leader = [...community.admins][0]!;
    const { topic, language } = community;
    const groups = inside.map((name) =>
      add({ name, topic, language }, leader, [...community.members], community),
    );
    const made = invitation(r, community, { inviteeId: olga }, now - (place * 5 + 1) * 3_600_000);
    // The community comes first, then its groups. The invitation's own groupId remains that of the
    // community.
    made.setIds = [community, ...groups].map(({ id }) => id);
    if (place % 4 === 3) made.inviterId = '';
    state.invitations.set(made.id, made);
  }

  // A function rather than a list, so that each community below draws its own members.
  const few = () => r.some(others, 30).map(({ id }) => id);
  add({ name: 'Paper Moon Stage', isLinkedNft: true }, idOf('vera.lund'), few());
  add({ name: 'Tin Whistles' }, idOf('wes.adair'), few());
}
