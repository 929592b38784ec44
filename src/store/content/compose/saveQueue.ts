import { sameMember } from '../../../api/memberSession';
import { untilAnswered } from '../../untilAnswered';

interface Saving<Data, Answer> {
  ask: (data: Data) => Promise<Answer>;
  isSame: (one: Data, other: Data) => boolean;
  /** What the service holds, as far as this device knows. */
  known: () => Data | undefined;
  take: (data: Data, answer: Answer) => void;
  /** The service refuses it. */
  refuse: (failure: unknown) => void;
}

/** Saves one draft. One request at a time: what changes meanwhile goes out next, and only the newest of it. */
export function saveQueue<Data, Answer>({ ask, isSame, known, take, refuse }: Saving<Data, Answer>) {
  const isSameMember = sameMember();
  let next: { data: Data; isOnce?: boolean } | undefined;
  let last: { data: Data } | undefined;
  /** May go out, and be sent again until it is answered. */
  let current: { data: Data } | undefined;
  let running: Promise<boolean> | undefined;
  let request: Promise<unknown> = Promise.resolve();
  let isOnItsWay = false;
  let hasSaved = false;

  const send = (data: Data) => {
    const sent = ask(data);
    isOnItsWay = true;
    const end = () => void (isOnItsWay = false);
    request = sent.then(end, end);
    return sent;
  };
  async function run() {
    let isSaved = true;
    while (next) {
      const item = next;
      const { data } = item;
      current = item;
      next = undefined;
      try {
        // An old text need not wait for the connection when there is a newer one.
        const answer = await untilAnswered(
          () => {
            if (item.isOnce) current = undefined;
            return send(data);
          },
          () => isSameMember() && current === item && !next,
        );
        isSaved = Boolean(answer);
        if (!answer) continue;
        hasSaved = true;
        take(data, answer);
      } catch (failure) {
        isSaved = false;
        last = undefined;
        if (!isSameMember()) break;
        refuse(failure);
      }
    }
    running = undefined;
    return isSaved;
  }

  return {
    hasSaved: () => hasSaved,
    /** Resolves with whether the service has it. */
    save: (data: Data): Promise<boolean> => {
      const held = last ? last.data : known();
      if (held === undefined || !isSame(held, data)) next = last = { data };
      if (next) running ??= run();
      return running ?? Promise.resolve(true);
    },
    /** Resolves once nothing is on its way. What waits for a connection goes out no more. */
    stop: () => {
      next = last = current = undefined;
      return request;
    },
    /** The member has given up what came after `held`. If some of it is saved or on its way, `held` follows it. */
    discard: (held = known()) => {
      next = last = current = undefined;
      if (held === undefined || (!isOnItsWay && held === known())) return;
      next = { data: held, isOnce: true }; // only once: later it could come over what is written then
      running ??= run();
    },
  };
}

/** Milliseconds after the last key, and at most between two saves of a member who keeps typing. */
const [afterTyping, whileTyping] = [500, 5000];

/** When a text that is being typed is to be saved. */
export function typingPauses(save: () => void) {
  let paused: ReturnType<typeof setTimeout> | undefined;
  let regular: ReturnType<typeof setTimeout> | undefined;
  const clear = () => {
    clearTimeout(paused);
    clearTimeout(regular);
    paused = regular = undefined;
  };
  return {
    clear,
    typed: () => {
      clearTimeout(paused);
      paused = setTimeout(() => {
        clear();
        save();
      }, afterTyping);
      regular ??= setTimeout(() => {
        regular = undefined;
        save();
      }, whileTyping);
    },
  };
}
