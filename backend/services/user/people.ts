// What a member learns of others, and keeps them from.
import type { Kind } from '../../chain/kinds.ts';
import {
  answer,
  body,
  type Call,
  done,
  iso,
  me,
  messageFor,
  offsetPage,
  query,
  queryList,
  refuse,
  routes,
  signedIn,
} from '../../http.ts';
import type { Member, Work } from '../../state.ts';
import { matches, plain } from '../../words.ts';
import { report } from '../reports.ts';
import { urlOf } from '../uploads.ts';
import { holdsName } from '../wallet/names.ts';
import { areApart, blockedBy, isOpenTo, profileOf, shortProfile } from './records.ts';

/**
 * An id is tried first, then a username in lower case; refuse throws, so callers get a member or
 * the request ends in a 404.
 */
const findMember = (c: Call, idOrName: string) =>
  c.env.state.members.get(idOrName) ??
  [...c.env.state.members.values()].find(({ username }) => username === idOrName.toLowerCase()) ??
  refuse(404, 'user.get.not_found');

/** Whose own page the member may open: nobody's who has blocked them. */
function findShown(c: Call) {
  const member = findMember(c, c.req.param('id') ?? '');
  // Answers as for a member who doesn't exist, so the block isn't given away. It works one way:
  // who has blocked somebody can still open that page.
  if (blockedBy(c, member.id).has(c.get('userId'))) refuse(404, 'user.get.not_found');
  return member;
}

function search(c: Call, groupIds: string[]) {
  const key = plain((query(c, 'key') ?? '').trim());
  const groups = groupIds.map((id) => c.env.state.groups.get(id) ?? refuse(404, 'group.get.not_found'));
  for (const { members, privacy } of groups) {
    // One group that is neither open nor joined by the member refuses the whole search, rather
    // than being left out.
    if (!members.has(c.get('userId')) && privacy !== 'OPEN') refuse(403, 'api.forbidden');
  }
  // With several groups a member of any one is found; with none, everyone is searched. An empty
  // key matches all.
  return [...c.env.state.members.values()].filter(
    ({ id, fullname, username, isDeactivated }) =>
      !isDeactivated &&
      id !== c.get('userId') &&
      !areApart(c, id, c.get('userId')) &&
      (!groups.length || groups.some(({ members }) => members.has(id))) &&
      (!key || matches(key, fullname, username)),
  );
}

export const people = routes();

/** The group service answers the same question. */
export const findPeople = (c: Call) =>
  offsetPage(c, search(c, queryList(c, 'groupId')), (member) => shortProfile(c, member));
people.get('/users', findPeople);
people.get('/users/mentionable', (c) =>
  offsetPage(c, search(c, queryList(c, 'groupIds')), (member) => shortProfile(c, member), 10),
);
people.get('/users/:id/profile', (c) => {
  const member = findShown(c);
  return answer(c, profileOf(c, member));
});

// A Map keeps its entries in order of insertion and a second block is refused, so reversing puts
// the latest block first.
people.get('/me/blockings', (c) =>
  answer(
    c,
    [...blockedBy(c, c.get('userId'))].toReversed().map(([id, blockedAt]) => ({
      ...shortProfile(c, c.env.state.members.get(id)!),
      updatedAt: iso(blockedAt),
    })),
  ),
);
people.get('/me/blocking-relationships', (c) =>
  answer(
    c,
    [...c.env.state.members.keys()].filter((id) => areApart(c, id, c.get('userId'))),
  ),
);
people.post('/users/:id/block', (c) => {
  const { id, accountId } = findMember(c, c.req.param('id'));
  // Compares accounts, so a member can't block another profile of their own either.
  if (accountId === me(c).accountId) refuse(400, 'user.block.self');
  if (blockedBy(c, c.get('userId')).has(id)) refuse(400, 'user.block.existed');
  // With no blocks yet, blockedBy returns a fresh map that belongs to nobody, so an entry set on
  // it would be lost. The copy is therefore stored.
  c.env.state.blocked.set(c.get('userId'), new Map(blockedBy(c, c.get('userId'))).set(id, c.env.state.now()));
  return done(c, 'user.blocked');
});
people.post('/users/:id/unblock', (c) => {
  const { id } = findMember(c, c.req.param('id'));
  blockedBy(c, c.get('userId')).delete(id);
  return answer(c, { id }, messageFor(c, 'user.unblocked'));
});
const mostEvidence = 3;
people.post('/users/:id/reports', async (c) => {
  const { id } = findMember(c, c.req.param('id'));
  const { reason, evidenceUrls = [] } = await body<{ reason: string; evidenceUrls: string[] }>(c);
  const { state } = c.env;
  // Evidence must be 1 to 3 uploads of the member's own whose file is there; any other address
  // refuses the report.
  const mine = [...state.uploads.values()].filter(({ ownerId }) => ownerId === c.get('userId'));
  const sent = new Set(mine.filter(({ file }) => file).map((upload) => urlOf(state, upload)));
  const isProved = evidenceUrls.length > 0 && evidenceUrls.length <= mostEvidence;
  if (!isProved || !evidenceUrls.every((url) => sent.has(url))) refuse(400, 'api.validation_error');
  return report(c, id, reason);
});

const workOf = (c: Call, { id }: Member) => c.env.state.work.get(id) ?? [];

async function writtenWork(c: Call, id: string): Promise<Work> {
  const sent = await body<Work>(c);
  const { company = '', titlePosition = '', location, description, currentlyWorkHere } = sent;
  if (!company.trim() || company.length > 64) refuse(400, 'api.validation_error');
  const { startDate = null, endDate = null } = sent;
  // Dates are compared as strings, which suits year-first forms: a start in 2024 with an end in
  // 2023 is refused. A missing start or end skips the test.
  if (startDate && endDate && startDate > endDate) refuse(400, 'api.validation_error');
  return { id, company, titlePosition, location, description, currentlyWorkHere, startDate, endDate };
}
/** The latest comes first, and stands under the member's name. */
function keepWork(c: Call, list: Work[]) {
  // The leading digit puts current jobs before ended ones, whatever their dates: a current job
  // from 2020 gives 12020 and beats 02023. Without a start date only the digit is left, so the
  // entry sorts last in its half.
  const of = ({ currentlyWorkHere, startDate }: Work) => `${currentlyWorkHere ? 1 : 0}${startDate ?? ''}`;
  const sorted = list.toSorted((one, other) => of(other).localeCompare(of(one)));
  // profileOf shows the first entry as the latest work, so adding, changing and deleting all store
  // the list through here.
  c.env.state.work.set(c.get('userId'), sorted);
  return answer(c, sorted);
}
people.get('/users/work-experience', (c) => answer(c, workOf(c, me(c))));
people.get('/users/:id/work-experience', (c) => {
  const member = findShown(c);
  return answer(c, isOpenTo(c, member) ? workOf(c, member) : []);
});
people.post('/users/work-experience', async (c) =>
  keepWork(c, [...workOf(c, me(c)), await writtenWork(c, crypto.randomUUID())]),
);
people.put('/users/work-experience/:id', async (c) => {
  const list = workOf(c, me(c));
  const id = c.req.param('id');
  // Only the member's own list is searched, so the id of somebody else's entry is a 404 too.
  if (!list.some((work) => work.id === id)) refuse(404, 'user.work.not_found');
  const changed = await writtenWork(c, id);
  return keepWork(
    c,
    list.map((work) => (work.id === id ? changed : work)),
  );
});
people.delete('/users/work-experience/:id', (c) => {
  const left = workOf(c, me(c)).filter(({ id }) => id !== c.req.param('id'));
  return keepWork(c, left);
});

people.get('/users/ownership-nfts/linked/:name', (c) => {
  const { id } = findMember(c, c.req.param('name'));
  return answer(
    c,
    [...(c.env.state.linkedNfts.get(id) ?? [])].map((ownershipNftEntityAlias) => ({
      ownershipNftEntityAlias,
    })),
  );
});
people.post('/me/ownership-nfts/link', signedIn, async (c) => {
  const { ownershipNftEntityAliases = [], isLinked } = await body<{
    ownershipNftEntityAliases: string[];
    isLinked: boolean;
  }>(c);
  // A copy, stored only after the loop, so an alias refused halfway leaves the earlier links
  // unchanged.
  const held = new Set(c.env.state.linkedNfts.get(c.get('userId')));
  const { username, fullname } = me(c);
  const names: Record<string, string> = { ounft: username, opnft: fullname };
  for (const alias of ownershipNftEntityAliases) {
    if (!Object.hasOwn(names, alias)) refuse(400, 'api.validation_error');
    // Holding the NFT matters only for linking; an alias can be removed after the NFT is gone.
    if (isLinked && !(await holdsName(c, alias as Kind, names[alias]!))) {
      refuse(403, 'user.ownership_nft.not_owned');
    }
    if (isLinked) held.add(alias);
    else held.delete(alias);
  }
  c.env.state.linkedNfts.set(c.get('userId'), held);
  return done(c);
});
