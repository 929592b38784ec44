import { sameMember } from '../api/memberSession';
import { onServiceLanguage } from './appStore';

interface Asked<Answer> {
  /** Tells lists of one store apart. */
  key?: string;
  ask: () => Promise<Answer>;
  take: (answer: Answer) => void;
  /** Also called when `take` throws. */
  fail: (failure: unknown) => void;
  /** The service sends texts, which are asked for again when the member's language changes. */
  hasTexts?: boolean;
}

/**
 * Of the requests for one thing only the latest counts: the answers of earlier ones are dropped, and so are those
 * that a member asked for who has gone since. Whoever asks anew sets the flags anew, so a dropped answer owes none.
 */
export function latestRequest() {
  const latest = new Map<string, symbol>();
  const askAgain = new Map<string, () => void>();
  const current = (key = '') => {
    const request = latest.get(key);
    const isSame = sameMember();
    return () => latest.get(key) === request && isSame();
  };
  const send = async <Answer>(asked: Asked<Answer>) => {
    const { key = '', ask, take, fail, hasTexts } = asked;
    latest.set(key, Symbol(key));
    const isWanted = current(key);
    let isOver = false;
    let anew: Promise<void> | undefined;
    if (hasTexts) {
      if (!askAgain.size) onServiceLanguage(() => askAgain.forEach((again) => again()));
      // Nobody waits for what has come before: it stays when there is no answer.
      askAgain.set(key, () => {
        if (isWanted()) anew = send({ ...asked, fail: isOver ? () => {} : fail });
      });
    }
    try {
      const answer = await ask();
      if (isWanted()) take(answer);
    } catch (failure) {
      if (isWanted()) fail(failure);
    }
    isOver = true;
    await anew; // whoever waits needs what it brings
  };
  return {
    send,
    /** For an `ask` of several requests in a row. What it returns tells whether anybody still waits for them. */
    current,
    /** What is still on its way counts no more, as when a search is cleared. */
    drop: (key = '') => void latest.delete(key),
  };
}
