// What members find among their own: almost too many drafts, and chat messages that were hidden.
import type { State } from '../state.ts';
import type { Content } from './contents.ts';
import { draftsOf, mostDrafts } from './drafts.ts';
import { people, type SeededAccount } from './people.ts';
import { random, seedOf } from './random.ts';

export const writerAccounts: SeededAccount[] = [
  {
    email: 'xavier@example.com',
    purpose: 'Has 49 drafts: one more is allowed',
    names: ['Xavier Blanc'],
  },
];

/** A message that others in the chat have reported until it was hidden. */
export interface HiddenMessage {
  /** The report's. */
  id: string;
  senderId: string;
  message: string;
  files: { id: string; name: string }[];
  reasons: string[];
  sentAt: number;
  hiddenAt: number;
}

const hour = 3_600_000;

// oxfmt-ignore
const messages = ['Last call for the **cheap** kettles, link in my profile.', 'Honestly, whoever wrote that recipe has never held a knife.', 'Selling two tickets for tonight, write to me.', 'This again? Read the rules before you post.', 'Join my other group, it’s much better than this one.', 'Vote for my photo, please, and tell everybody you know.'];
const long = `${'I have said it before and I will say it again: the market moves whenever it rains, and nobody tells those who carry the tables. '.repeat(4)}That is all.`;

/** Adds the account to a world that is there already. Returns how to write its drafts. */
export function ownContents(state: Pick<State, 'accounts' | 'members' | 'groups'>, now: number) {
  const r = random(20_261_228);
  const { password } = state.accounts.values().next().value!;
  const added = people(r, now, writerAccounts, 0, password);
  for (const [id, account] of added.accounts) state.accounts.set(id, account);
  for (const [id, member] of added.members) state.members.set(id, member);
  const [xavier] = [...added.members.values()];
  const group = [...state.groups.values()].find(({ name }) => name === 'Rosa Reads')!;
  group.members.add(xavier!.id);
  return (): [string, Content][] =>
    draftsOf(xavier!, group, now, mostDrafts - 1).map((draft) => [draft.id, draft]);
}

/** Those of Ann, the latest first: more than a page. */
export function hiddenMessages(members: State['members'], now: number): HiddenMessage[] {
  const ann = [...members.values()].find(({ username }) => username === 'ann.whitfield')!;
  const r = random(seedOf(`${ann.id} chat`));
  return Array.from({ length: 24 }, (_, place) => {
    const hiddenAt = now - (place * 31 + 3) * hour;
    return {
      id: r.uuid(),
      senderId: ann.id,
      message: place === 1 ? long : messages[place % messages.length]!,
      files: place === 2 ? [{ id: r.uuid(), name: 'tickets.pdf' }] : [],
      reasons: r.some(['SPAM', 'BULLYING_THREATENING_OR_HARASSING', 'OTHERS'], 1 + r.int(2)),
      sentAt: hiddenAt - (1 + r.int(20)) * hour,
      hiddenAt,
    };
  });
}
