// The bodies of articles and the questions of quizzes, written when somebody opens them.
import type { Group } from './communities.ts';
import type { Content, Question } from './contents.ts';
import type { Member } from './people.ts';
import { random, type Random, seedOf } from './random.ts';
import { type Language, postWriter } from './texts.ts';

interface Node {
  type?: string;
  text?: string;
  children?: Node[];
  [field: string]: unknown;
}

const headings: Record<Language, string[]> = {
  en: ['How it began', 'What went wrong', 'What I would keep', 'In short'],
  vi: ['Chuyện bắt đầu thế nào', 'Điều gì đã hỏng', 'Điều mình sẽ giữ lại', 'Nói ngắn gọn'],
};

/** Bold words, links and mentions of a post's text as an article holds them. */
function leaves(text: string, members: Member[]): Node[] {
  return text
    .split(/(\*\*[^*]+\*\*|\[[^\]]+\]\([^)]+\)|@[a-z0-9.]*[a-z0-9])/)
    .filter(Boolean)
    .map((part) => {
      const [, bold] = /^\*\*(.+)\*\*$/.exec(part) ?? [];
      if (bold) return { text: bold, bold: true };
      const [, label, url] = /^\[(.+)\]\((.+)\)$/.exec(part) ?? [];
      if (label) return { type: 'a', url, children: [{ text: label }] };
      const member = part.startsWith('@') && members.find(({ username }) => username === part.slice(1));
      if (!member) return { text: part.replaceAll(/ ?:\w+:/g, '') };
      const { id, username, fullname } = member;
      return { type: 'mention', data: { id, username, fullname }, children: [{ text: username }] };
    });
}

function blocks(text: string, members: Member[]): Node[] {
  return text.split('\n\n').map((part) => {
    if (!part.startsWith('- ')) return { type: 'p', children: leaves(part, members) };
    const items = part.split('\n').map((line) => ({
      type: 'li',
      children: [{ type: 'lic', children: leaves(line.slice(2), members) }],
    }));
    return { type: 'ul', children: items };
  });
}

export function articleBody(
  { id, text }: Content,
  { language, topic }: Group,
  members: Member[],
  url: string,
) {
  const r: Random = random(seedOf(id));
  const write = postWriter(r);
  const paragraph = () =>
    blocks(
      write(language, topic).replaceAll('{user}', () => `@${r.pick(members).username}`),
      members,
    );
  const image = {
    type: 'img',
    url: `${url}/pictures/1200x800/${topic}-${id.slice(0, 8)}.jpg`,
    caption: [{ text: headings[language][1] }],
    children: [{ text: 'img' }],
  };
  const sections = headings[language].flatMap((heading, place) => [
    { type: 'h2', children: [{ text: heading }] },
    ...paragraph(),
    ...(place === 1 ? [image] : paragraph()),
    ...(place === 2 ? [{ type: 'blockquote', children: leaves(text.split('\n')[0]!, members) }] : []),
  ]);
  return JSON.stringify([...blocks(text, members), ...sections]);
}

// The first answer is the right one; they are shuffled below.
const questions: Record<Language, [question: string, ...answers: string[]][]> = {
  en: [
    ['What keeps bread fresh the longest?', 'A cloth bag', 'The fridge', 'The window sill', 'A wet towel'],
    ['How long is a marathon?', '42.195 km', '40 km', '26.2 km', '50 km'],
    ['What does a larger aperture give?', 'More light', 'More zoom', 'More colours', 'More megapixels'],
    ['When do tomatoes like to be watered?', 'In the morning', 'At noon', 'At midnight', 'Never'],
    ['What does a rubber duck do for programmers?', 'It listens', 'It compiles', 'It deploys', 'It types'],
    ['Who writes a detective story’s last page first?', 'Many authors', 'The butler', 'The reader', 'Nobody'],
  ],
  vi: [
    ['Bánh mì để đâu thì tươi lâu nhất?', 'Túi vải', 'Tủ lạnh', 'Bệ cửa sổ', 'Khăn ướt'],
    ['Một cuộc marathon dài bao nhiêu?', '42,195 km', '40 km', '26,2 km', '50 km'],
    [
      'Khẩu độ lớn hơn thì được gì?',
      'Nhiều ánh sáng hơn',
      'Zoom xa hơn',
      'Nhiều màu hơn',
      'Nhiều điểm ảnh hơn',
    ],
    ['Nên tưới cà chua lúc nào?', 'Buổi sáng', 'Giữa trưa', 'Nửa đêm', 'Không bao giờ'],
    ['Con vịt cao su giúp gì cho lập trình viên?', 'Ngồi nghe', 'Biên dịch', 'Triển khai', 'Gõ phím'],
    [
      'Ai hay viết trang cuối truyện trinh thám trước?',
      'Nhiều tác giả',
      'Quản gia',
      'Độc giả',
      'Không ai cả',
    ],
  ],
};
export function questionsOf(quizId: string, language: Language, count = 5, answers = 4): Question[] {
  const r = random(seedOf(quizId));
  return r.some(questions[language], count).map(([content, ...given]) => ({
    id: r.uuid(),
    content,
    answers: r
      .some(given.slice(0, answers), answers)
      .map((text) => ({ id: r.uuid(), content: text, isCorrect: text === given[0] })),
  }));
}
