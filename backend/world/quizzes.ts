// Quizzes in every state, and those who have taken one before the start.
import { accounts } from './accounts.ts';
import type { Group } from './communities.ts';
import type { Content, Quiz } from './contents.ts';
import { type Member, usernameOf } from './people.ts';
import { random, seedOf } from './random.ts';
import { quizTexts } from './texts.ts';

/** From so many percent on a try has passed. */
export const passes = 80;

export const newQuiz = (id: string, contentId: string): Quiz => ({
  id,
  contentId,
  title: null,
  description: null,
  status: 'DRAFT',
  genStatus: 'PENDING',
  numberOfQuestionsDisplay: null,
  timeLimit: 300,
  stats: { passParticipants: 0, failParticipants: 0 },
});

/** One member has quizzes in each state: still in the making, failed, waiting to be published, short, and much taken. */
export function quizSome(contents: Content[]) {
  const published = { status: 'PUBLISHED', genStatus: 'PROCESSED', title: quizTexts.en[0] } as const;
  const states: Partial<Quiz>[] = [
    { genStatus: 'PENDING' },
    { genStatus: 'PROCESSING' },
    { genStatus: 'FAILED' },
    { genStatus: 'PROCESSED', title: 'What did the fog hide?' },
    { ...published, title: 'Half a minute', description: 'Quick, before it is over.', timeLimit: 30 },
  ];
  const isFree = ({ status, quiz, hiddenIn }: Content) => status === 'PUBLISHED' && !quiz && !hiddenIn.length;
  const posts = contents.filter((one) => one.type === 'POST' && isFree(one));
  const article = contents.findLast((one) => one.type === 'ARTICLE' && isFree(one));
  const give = (content: Content | undefined, state: Partial<Quiz>) => {
    if (!content) return;
    const { uuid } = random(seedOf(`quiz ${content.id}`));
    content.quiz = { ...newQuiz(uuid(), content.id), ...state };
  };
  for (const [place, state] of states.entries()) give(posts.at(-1 - place), state);
  give(article, { ...published, stats: { passParticipants: 29, failParticipants: 12 } });
}

/** Nobody who can be signed in as: they begin with every quiz before them. */
const known = new Set(accounts.flatMap(({ names }) => names.map(usernameOf)));

/** Who has taken a quiz before the start, and how well: as many as its counts say, or as there are. */
export function earlierResults(
  { id, actorId, groupIds, createdAt, quiz }: Content,
  groups: Map<string, Group>,
  members: Map<string, Member>,
  until: number,
) {
  const { passParticipants: passed, failParticipants: failed } = quiz!.stats;
  const r = random(seedOf(`${id} results`));
  const readers = groupIds.flatMap((groupId) => [...(groups.get(groupId)?.members ?? [])]);
  const others = [...new Set(readers)].filter(
    (reader) => reader !== actorId && !known.has(members.get(reader)!.username),
  );
  return r.some(others, passed + failed).map((reader, place, { length }) => ({
    id: r.uuid(),
    actorId: reader,
    score: place < (passed * length) / (passed + failed) ? r.pick([80, 100]) : r.pick([0, 20, 40, 60]),
    finishedAt: createdAt + r.int(Math.max(1, until - createdAt)),
  }));
}
