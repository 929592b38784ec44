import { films } from '../pictures/films.ts';
import type { Group } from './communities.ts';
import { chooseConversations } from './conversations.ts';
import { tooManyDrafts } from './drafts.ts';
import { longReads } from './longReads.ts';
import { ownSeries } from './ownSeries.ts';
import type { Member } from './people.ts';
import { quizSome } from './quizzes.ts';
import { random, type Random, seedOf } from './random.ts';
import { scheduleSome } from './scheduled.ts';
import {
  type Language,
  fileNames,
  linkedPages,
  postWriter,
  quizTexts,
  tagNames,
  titles,
  type Topic,
} from './texts.ts';

export interface Picture {
  id: string;
  url: string;
  /** Of those that members have uploaded: what they are called, and were called on the device. */
  name?: string;
  origin_name?: string;
  width: number;
  height: number;
}

export interface Video extends Picture {
  name: string;
  size: number;
  /** None while the platform still works on it. */
  thumbnails: Omit<Picture, 'id'>[];
}

export interface Question {
  id: string;
  content: string;
  answers: { id: string; content: string; isCorrect: boolean }[];
}

export interface Quiz {
  id: string;
  contentId: string;
  title: string | null;
  description: string | null;
  status: 'PENDING' | 'DRAFT' | 'PUBLISHED';
  genStatus: 'PENDING' | 'PROCESSING' | 'PROCESSED' | 'FAILED';
  numberOfQuestionsDisplay: number | null;
  /** Seconds. */
  timeLimit: number;
  /** Of those who took it before the start. */
  stats: { passParticipants: number; failParticipants: number };
  /** How many questions, and answers to each, its author has asked for. */
  wanted?: { questions: number; answers: number };
  /** Written when first asked for. */
  questions?: Question[];
}

export interface Reaction {
  id: string;
  reactionName: string;
  targetId: string;
  actorId: string;
  createdAt: number;
}

/** What members publish. Everything that a card shows and the day of the start decides is here. */
export interface Content {
  id: string;
  type: 'POST' | 'ARTICLE' | 'SERIES';
  status: 'DRAFT' | 'PROCESSING' | 'PUBLISHED' | 'WAITING_SCHEDULE' | 'SCHEDULE_FAILED';
  scope: 'MEMBER' | 'GROUP_ADMIN';
  actorId: string;
  groupIds: string[];
  createdAt: number;
  updatedAt: number;
  /** Kept as it was sent: the app compares it as text. */
  scheduledAt?: string;
  errorLog?: { code: string; message: string; errors: { groupsName: string } };
  text: string;
  /** Whom the text speaks to, once its author has told; by username. */
  mentions?: Record<string, string>;
  /** An article's nodes as JSON text, once somebody has edited it. */
  body?: string;
  title?: string;
  summary?: string;
  wordCount?: number;
  cover?: Picture;
  categories: { id: string; name: string }[];
  images: Picture[];
  video?: Video;
  files: { id: string; name: string; size: number; url: string }[];
  link?: { url: string; domain: string; title: string; description: string; image?: string };
  tags: { id: string; name: string }[];
  quiz?: Quiz;
  itemIds: string[];
  importantUntil?: number;
  canReact: boolean;
  canComment: boolean;
  isDonationEnabled: boolean;
  donors: number;
  /** Groups in which an administrator has hidden it, and the reasons for which members had reported it. */
  hiddenIn: string[];
  reasons?: Record<string, number>;
  seo?: { slug: string; title: string; description: string; image?: string };
  seen: number;
  comments: number;
  /** Below it stands more than the usual remarks. */
  conversation?: 'long' | 'hidden';
  /** Reactions of members who are not named. */
  counts: Record<string, number>;
  deleted?: boolean;
}

export const reactionNames = [
  'react_thumbs_up',
  'react_sparkling_heart',
  'react_grinning_face_with_smiling_eyes',
  'react_hugging_face',
  'react_crying_face',
  'react_clapping_hands',
  'react_fire',
];

const day = 86_400_000;
/** Posts that say this have no pictures. */
const saysNoPicture = /No photo|Photos when|Không có hình/;
const shapes = [
  [1200, 800],
  [1200, 900],
  [900, 1200],
  [1000, 1000],
  [1600, 900],
] as const;

const categoryNames: Record<Topic, string> = {
  food: 'Food',
  running: 'Sport',
  photography: 'Photography',
  parents: 'Family',
  books: 'Literature',
  gardening: 'Environment',
  programming: 'Technology',
  neighbourhood: 'Society',
};
/** Topics that no article of the first day is filed under. */
// oxfmt-ignore
const moreCategories = ['Animals', 'Architecture', 'Art', 'Astronomy', 'Boats', 'Business', 'Ceramics', 'Chess', 'Cinema', 'Coffee', 'Comics', 'Crafts', 'Cycling', 'Dance', 'Design', 'Economics', 'Education', 'Fashion', 'Fishing', 'Games', 'Geography', 'Health', 'Hiking', 'History', 'Housing', 'Humour', 'Languages', 'Law', 'Mathematics', 'Music', 'Nature', 'Opera', 'Philosophy', 'Physics', 'Podcasts', 'Poetry', 'Politics', 'Psychology', 'Radio', 'Railways', 'Recycling', 'Sailing', 'Science', 'Sewing', 'Theatre', 'Toys', 'Travel', 'Volunteering', 'Weather', 'Wine', 'Woodwork', 'Work'];
/** The topics of articles. */
export const categories = [...Object.values(categoryNames), ...moreCategories].map((name, place) => ({
  id: `c0ffee00-0000-4000-8000-${String(place).padStart(12, '0')}`,
  name,
}));

/** A community's tag has one id wherever it stands. */
function tagOf(communityId: string, name: string) {
  const r = random(seedOf(communityId + name));
  return { id: r.uuid(), name };
}

export function pictureOf(r: Random, topic: string): Picture {
  const [width, height] = r.pick(shapes);
  const id = r.uuid();
  return { id, url: `/pictures/${width}x${height}/${topic}-${id.slice(0, 12)}.jpg`, width, height };
}

/** The stills of a video in some widths. They exist once the platform has worked through it. */
export const stillsOf = (name: string, width: number, height: number, widths = [320, 640]) =>
  widths.map((wide) => {
    const high = Math.round((wide * height) / width);
    return { url: `/pictures/${wide}x${high}/video-${name}.jpg`, width: wide, height: high };
  });

/** One of the short films that the platform begins with. */
function videoOf(r: Random, topic: Topic): Video {
  const name = topic === 'food' ? 'kitchen' : r.pick(['harbour', 'street'] as const);
  const { width, height } = films[name];
  return {
    id: r.uuid(),
    url: `/pictures/videos/${name}.mp4`,
    name: `${name}.mp4`,
    size: 90_000,
    width,
    height,
    thumbnails: stillsOf(name, width, height, [320, 640, 1280]),
  };
}

function countsOf(r: Random) {
  if (r.chance(0.08)) return {};
  const most = 2 + r.int(r.chance(0.06) ? 1400 : 60);
  return Object.fromEntries(
    r
      .some(reactionNames, 1 + r.int(4))
      .map((name, place) => [name, 1 + r.int(Math.ceil(most / (place + 1)))]),
  );
}

export function contents(
  r: Random,
  now: number,
  members: Map<string, Member>,
  groups: Map<string, Group>,
  count = 2400,
) {
  const write = postWriter(r);
  const all = new Map<string, Content>();
  const places = [...groups.values()].filter((group) => group.members.size > 3);
  const byPlace = new Map(
    places.map((group) => [group.id, [...group.members].map((id) => members.get(id)!)]),
  );
  const textOf = (language: Language, topic: Topic, of: Member[], isLong?: boolean) =>
    write(language, topic, isLong).replaceAll('{user}', () => `@${r.pick(of).username}`);

  const published: Content[] = [];
  /** Series collect what was lately said about their topic in their language. */
  const related = ({ topic, language }: Group) =>
    published
      .filter(({ groupIds }) => {
        const group = groups.get(groupIds[0]!)!;
        return group.topic === topic && group.language === language;
      })
      .slice(-40);
  // One more draw from `r` in here would change all contents: a new value draws from `random(seedOf(id))`.
  for (let place = 0; place < count; place++) {
    const group = r.pick(places);
    const { topic, language } = group;
    const of = byPlace.get(group.id)!;
    const author = r.pick(of);
    const others = of.filter((member) => member !== author);
    const kind = r.int(100);
    const type = kind < 88 ? 'POST' : kind < 96 ? 'ARTICLE' : 'SERIES';
    const sisters = places.filter((other) => other !== group && other.communityId === group.communityId);
    // Newest first: a few an hour today, later ones spread over a year.
    const age = 4 * 60_000 + (place ** 1.7 / count ** 1.7) * 365 * day + r.int(9) * 60_000;
    const createdAt = now - Math.round(age);
    const look = r.int(100);
    const isPost = type === 'POST';
    const images =
      isPost && look < 42
        ? Array.from({ length: look < 24 ? 1 : 2 + r.int(4) }, () => pictureOf(r, topic))
        : [];
    const text = textOf(language, topic, others, isPost && r.chance(0.1));
    const [domain, title, description] = linkedPages[language][topic];
    const id = r.uuid();
    const content: Content = {
      id,
      type,
      status: 'PUBLISHED',
      scope: r.chance(0.05) ? 'GROUP_ADMIN' : 'MEMBER',
      actorId: author.id,
      groupIds: [group.id, ...r.some(sisters, r.chance(0.2) ? 1 + r.int(2) : 0).map(({ id }) => id)],
      createdAt,
      updatedAt: createdAt,
      text,
      ...(!isPost && {
        title: r.pick(titles[language][topic]),
        summary: write(language, topic)
          .replaceAll('{user}', () => r.pick(others).fullname)
          .replaceAll(/[*[\]]|\(https[^)]*\)|:\w+:/g, '')
          .split('\n')[0]!
          .replace(/[^.!?]+:$/, ''), // the head of a list
        cover: pictureOf(r, topic),
        wordCount: 300 + r.int(2200),
      }),
      images: saysNoPicture.test(text) ? [] : images,
      categories: type === 'ARTICLE' ? [categories.find(({ name }) => name === categoryNames[topic])!] : [],
      video: isPost && look >= 42 && look < 46 ? videoOf(r, topic) : undefined,
      files:
        isPost && look >= 46 && look < 49
          ? Array.from({ length: 1 + r.int(7) }, (_, file) => ({
              id: r.uuid(),
              name: `${r.pick(fileNames[language][topic])}-${file + 1}.pdf`,
              size: 20_000 + r.int(4_000_000),
              url: '/pictures/files/notes.pdf',
            }))
          : [],
      link:
        isPost && look >= 49 && look < 56
          ? {
              url: `https://${domain}/${topic}/${place}`,
              domain,
              title,
              description,
              image: r.chance(0.8) ? `/pictures/1200x675/${topic}-link-${place % 40}.jpg` : undefined,
            }
          : undefined,
      tags: r.chance(0.12)
        ? r.some(tagNames[topic], 1 + r.int(3)).map((name) => tagOf(group.communityId, name))
        : [],
      quiz:
        type !== 'SERIES' && r.chance(0.03)
          ? {
              id: r.uuid(),
              contentId: id,
              title: quizTexts[language][0],
              description: quizTexts[language][1],
              status: 'PUBLISHED',
              genStatus: 'PROCESSED',
              numberOfQuestionsDisplay: 5,
              timeLimit: 300,
              stats: { passParticipants: r.int(40), failParticipants: r.int(15) },
            }
          : undefined,
      itemIds: type === 'SERIES' ? r.some(related(group), 2 + r.int(6)).map(({ id }) => id) : [],
      importantUntil: r.chance(0.03) ? now + (2 + r.int(20)) * day : undefined,
      canReact: !r.chance(0.01),
      canComment: !r.chance(0.02),
      isDonationEnabled: type !== 'SERIES' && r.chance(0.3),
      donors: 0,
      hiddenIn: [],
      seen: r.int(900),
      comments: r.chance(0.4) ? 0 : r.chance(0.02) ? 40 + r.int(60) : 1 + r.int(9),
      counts: countsOf(r),
    };
    if (content.isDonationEnabled && r.chance(0.3)) content.donors = 1 + r.int(9);
    if (type !== 'SERIES') published.push(content);
    all.set(content.id, content);
  }
  const ann = [...members.values()].find(({ username }) => username === 'ann.whitfield');
  const ofAnn = [...all.values()].filter(({ actorId }) => actorId === ann?.id);
  keepBack(
    r,
    now,
    ofAnn.filter(({ type }) => type === 'POST'),
  );
  scheduleSome(now, [...all.values()], groups);
  quizSome(ofAnn);
  for (const draft of tooManyDrafts(now, groups, members)) all.set(draft.id, draft);
  for (const article of longReads(now, groups, members)) all.set(article.id, article);
  for (const series of ownSeries(now, groups, members, [...all.values()])) all.set(series.id, series);
  chooseConversations(now, all.values(), groups, members);
  return all;
}

/** One of each kind that only its author sees, among the oldest posts of one member. */
function keepBack(r: Random, now: number, posts: Content[]) {
  const [files, film, pictures, waiting, failed, hidden] = posts.slice(-6);
  if (!hidden) return;
  Object.assign(files!, {
    status: 'DRAFT',
    files: [{ id: r.uuid(), name: 'menu.pdf', size: 48_000, url: '/pictures/files/notes.pdf' }],
  });
  Object.assign(film!, {
    status: 'DRAFT',
    video: videoOf(r, 'food'),
    images: [],
    files: [],
    link: undefined,
  });
  Object.assign(pictures!, {
    status: 'DRAFT',
    text: '',
    images: [pictureOf(r, 'food'), pictureOf(r, 'food')],
    video: undefined,
  });
  Object.assign(waiting!, { status: 'WAITING_SCHEDULE', scheduledAt: new Date(now + 2 * day).toISOString() });
  Object.assign(failed!, {
    status: 'SCHEDULE_FAILED',
    scheduledAt: new Date(now - day).toISOString(),
    errorLog: {
      code: 'content.no_crud_permission_at_group',
      message: '',
      errors: { groupsName: 'Old Market Traders' },
    },
  });
  for (const draft of [files, film, pictures, waiting, failed]) {
    Object.assign(draft!, {
      createdAt: now - r.int(3 * day),
      updatedAt: now - r.int(day),
      importantUntil: undefined,
    });
  }
  Object.assign(hidden, { hiddenIn: hidden.groupIds, reasons: { SPAM: 3, OTHERS: 1 } });
}
