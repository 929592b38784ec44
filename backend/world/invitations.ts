import type { Group } from './communities.ts';
import type { Member } from './people.ts';
import type { Random } from './random.ts';

export interface Invitation {
  id: string;
  /** In the link of the e-mail. */
  code: string;
  type: 'NOTIFICATION' | 'EMAIL';
  status: 'WAITING' | 'ACCEPTED' | 'DECLINED' | 'CANCELLED';
  /** Of a set: the group around all others in it. */
  groupId: string;
  /** The groups of a set, when it invites to several at once. */
  setIds?: string[];
  /** Empty where it comes with joining a community. */
  inviterId: string;
  /** The invited member, or the invited address. */
  inviteeId?: string;
  email?: string;
  createdAt: number;
  expiresAt: number;
}

const day = 86_400_000;
/** Somebody who is no member yet, with an invitation in the inbox. */
export const invitedAddress = 'nina@example.com';

/** One that is still open. */
export function invitation(
  r: Random,
  group: Group,
  invitee: Pick<Invitation, 'inviteeId' | 'email'>,
  createdAt: number,
): Invitation {
  return {
    id: r.uuid(),
    code: r.uuid(),
    type: invitee.email ? 'EMAIL' : 'NOTIFICATION',
    status: 'WAITING',
    groupId: group.id,
    inviterId: [...group.admins][0]!,
    ...invitee,
    createdAt,
    expiresAt: createdAt + 30 * day,
  };
}

export function invitations(
  r: Random,
  now: number,
  members: Map<string, Member>,
  groups: Map<string, Group>,
) {
  const all = new Map<string, Invitation>();
  const add = (group: Group, invitee: Pick<Invitation, 'inviteeId' | 'email'>, age: number) => {
    const made = invitation(r, group, invitee, now - age * day);
    all.set(made.id, made);
  };
  const named = ['ann.whitfield', 'nguyen.thi.lan'];
  for (const { id, username } of members.values()) {
    if (!named.includes(username)) continue;
    const others = [...groups.values()].filter(
      ({ isCommunity, members: held, isDeactivated }) => isCommunity && !held.has(id) && !isDeactivated,
    );
    for (const [place, group] of r.some(others, 4).entries()) add(group, { inviteeId: id }, place * 1.6);
  }
  const community = [...groups.values()].find(({ isCommunity }) => isCommunity)!;
  add(community, { email: invitedAddress }, 0.1);
  return all;
}
