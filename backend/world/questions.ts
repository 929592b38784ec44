// Questions about a text: gaps in its own sentences, and wrong answers from its own words.
import type { Question } from './contents.ts';
import { random, seedOf } from './random.ts';
import type { Language } from './texts.ts';

interface Word {
  text: string;
  sentence: string;
  /** Where it begins in its sentence. */
  at: number;
}

/** What is too short says little, and a longer sentence would not fit into a question. */
const leastLetters = { en: 4, vi: 3 };
const longest = 240;
const gap = '_____';

/** The words of each sentence that can be asked for, the longest first. */
function wordsOf(lines: string[], language: Language): Word[][] {
  return lines
    .flatMap((line) => line.split(/(?<=[.!?…])\s+/))
    .filter((sentence) => sentence.length <= longest)
    .map((sentence) =>
      [...sentence.matchAll(/[\p{L}\p{N}’']+/gu)]
        .map(({ 0: text, index }) => ({ text, sentence, at: index }))
        .filter(({ text, at }) => at > 0 && /^\p{L}+$/u.test(text))
        .filter(({ text }) => text.length >= leastLetters[language])
        .filter(({ text }) => sentence.split(text).length === 2)
        .toSorted((one, other) => other.text.length - one.text.length),
    );
}

/** As many as asked for, or as many as the text has room for. */
export function questionsAbout(
  lines: string[],
  language: Language,
  seed: string,
  { questions = 5, answers = 4 } = {},
): Question[] {
  const r = random(seedOf(seed));
  const bySentence = wordsOf(lines, language);
  const all = [
    ...new Map(bySentence.flat().map((word) => [word.text.toLowerCase(), word.text] as const)).values(),
  ];
  const most = Math.max(0, ...bySentence.map(({ length }) => length));
  // One of each sentence before the second of any.
  const asked = Array.from({ length: most }, (_, turn) =>
    bySentence.flatMap((words) => words[turn] ?? []),
  ).flat();
  return asked
    .map(({ text, sentence, at }) => {
      const others = all
        .filter((word) => !sentence.toLowerCase().includes(word.toLowerCase()))
        .toSorted((one, other) => Math.abs(one.length - text.length) - Math.abs(other.length - text.length))
        .slice(0, 3 * answers);
      return {
        id: r.uuid(),
        content: sentence.slice(0, at) + gap + sentence.slice(at + text.length),
        answers: r
          .some([text, ...r.some(others, answers - 1)], answers)
          .map((content) => ({ id: r.uuid(), content, isCorrect: content === text })),
      };
    })
    .filter((question) => question.answers.length === answers)
    .slice(0, questions);
}
