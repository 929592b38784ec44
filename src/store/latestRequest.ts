import { sameMember } from '../api/memberSession';

interface Asked<Answer> {
  /** Tells lists of one store apart. */
  key?: string;
  ask: () => Promise<Answer>;
  take: (answer: Answer) => void;
  /** Also called when `take` throws. */
  fail: (failure: unknown) => void;
}

/**
 * Of the requests for one thing only the latest counts: the answers of earlier ones are dropped, and so are those
 * that a member asked for who has gone since. Whoever asks anew sets the flags anew, so a dropped answer owes none.
 */
export function latestRequest() {
  const latest = new Map<string, symbol>();
  return {
    send: async <Answer>({ key = '', ask, take, fail }: Asked<Answer>) => {
      const request = Symbol(key);
      const isSame = sameMember();
      const isWanted = () => latest.get(key) === request && isSame();
      latest.set(key, request);
      try {
        const answer = await ask();
        if (isWanted()) take(answer);
      } catch (failure) {
        if (isWanted()) fail(failure);
      }
    },
    /** What is still on its way counts no more, as when a search is cleared. */
    drop: (key = '') => void latest.delete(key),
  };
}
