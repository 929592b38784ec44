import { answer, type Call, done, iso, languageOf, me, refuse, routes, signedIn } from '../http.ts';
import type { Language } from '../world/texts.ts';

interface Mission {
  key: string;
  type: 'DAILY' | 'WEEKLY' | 'ACHIEVEMENT';
  point: number;
  goal: number;
  texts: Record<Language, [name: string, description: string]>;
  progress: (c: Call) => number;
  dependsOn?: string;
  isLocked?: (c: Call) => boolean;
  steps?: () => Mission[];
}

const hour = 3_600_000;
const day = 24 * hour;
/** Days begin at midnight in Vietnam, weeks on Monday. */
const dayNumber = (c: Call) => Math.floor((c.env.state.now() + 7 * hour) / day);
const startOfDay = (number: number) => number * day - 7 * hour;
const weekNumber = (c: Call) => Math.floor((dayNumber(c) + 3) / 7);
const sinceToday = (c: Call) => startOfDay(dayNumber(c));
const sinceMonday = (c: Call) => startOfDay(weekNumber(c) * 7 - 3);
const today = (c: Call) => String(dayNumber(c));
const daysOf = (c: Call) => c.env.state.checkIns.get(c.get('userId')) ?? new Set<string>();
const reactionsToday = (c: Call) => {
  const since = sinceToday(c);
  return [...c.env.state.reactions.values()]
    .flat()
    .filter(({ actorId, createdAt }) => actorId === c.get('userId') && createdAt > since).length;
};
const postsToday = (c: Call) => {
  const since = sinceToday(c);
  return [...c.env.state.contents.values()].filter(
    ({ actorId, status, createdAt }) =>
      actorId === c.get('userId') && status === 'PUBLISHED' && createdAt > since,
  ).length;
};
const commentsToday = (c: Call) => {
  const since = sinceToday(c);
  return [...c.env.state.comments.values()]
    .flat()
    .filter(({ actorId, createdAt }) => actorId === c.get('userId') && createdAt > since).length;
};
/** Accounts that a member's own link has brought since then. */
const invitedSince = (c: Call, since: number) =>
  [...c.env.state.accounts.values()].filter(
    ({ referrerId, profiles }) =>
      referrerId === c.get('userId') && c.env.state.members.get(profiles[0]!)!.createdAt >= since,
  ).length;
const invited = (c: Call) => invitedSince(c, 0);
const owned = (c: Call) =>
  [...c.env.state.groups.values()].filter(({ ownerId }) => ownerId === c.get('userId')).length;

/** Others who belong to a member's communities. */
const joined = (c: Call) =>
  [...c.env.state.groups.values()]
    .filter(({ ownerId }) => ownerId === c.get('userId'))
    .reduce((sum, { members }) => sum + members.size - 1, 0);

const friends = (goal: number): Mission['texts'] => ({
  en:
    goal === 1
      ? ['1 friend', 'Somebody joined through your link']
      : [`${goal} friends`, `${goal} people joined through your link`],
  vi: [`${goal} người bạn`, `${goal} người tham gia qua liên kết của bạn`],
});
const weekly = [1, 3, 5, 10, 20].map((goal, place): Mission => ({
  key: `weekly.personal_ref.${place + 1}`,
  type: 'WEEKLY',
  point: goal * 10,
  goal,
  texts: friends(goal),
  progress: (c) => invitedSince(c, sinceMonday(c)),
}));
/** What a profile needs. They give no points of their own. */
const setUp: Mission[] = [
  {
    key: 'achievement.all_set_up.upload_avatar',
    type: 'ACHIEVEMENT',
    point: 20,
    goal: 1,
    texts: { en: ['A face', 'Upload an avatar'], vi: ['Gương mặt', 'Tải ảnh đại diện'] },
    progress: (c) => Number(Boolean(me(c).avatar)),
  },
  {
    key: 'achievement.all_set_up.upload_cover',
    type: 'ACHIEVEMENT',
    point: 20,
    goal: 1,
    texts: { en: ['A view', 'Upload a cover'], vi: ['Khung cảnh', 'Tải ảnh bìa'] },
    progress: (c) => Number(Boolean(me(c).backgroundImgUrl)),
  },
];
const missions: Mission[] = [
  {
    key: 'daily.check_in',
    type: 'DAILY',
    point: 10,
    goal: 1,
    texts: { en: ['Check in', 'Open the app today'], vi: ['Điểm danh', 'Mở ứng dụng hôm nay'] },
    progress: (c) => Number(daysOf(c).has(today(c))),
  },
  {
    key: 'daily.invite_friend',
    type: 'DAILY',
    point: 20,
    goal: 1,
    texts: {
      en: ['Invite a friend', 'Share your link with somebody'],
      vi: ['Mời một người bạn', 'Chia sẻ liên kết của bạn'],
    },
    progress: (c) => invitedSince(c, sinceToday(c)),
  },
  {
    key: 'daily.engage_thoughtfully',
    type: 'DAILY',
    point: 15,
    goal: 3,
    texts: {
      en: ['Engage thoughtfully', 'Write three comments'],
      vi: ['Trò chuyện chân thành', 'Viết ba bình luận'],
    },
    progress: commentsToday,
  },
  {
    key: 'daily.react_and_connect',
    type: 'DAILY',
    point: 10,
    goal: 5,
    texts: {
      en: ['React and connect', 'React to five contents'],
      vi: ['Thả cảm xúc', 'Bày tỏ cảm xúc với năm nội dung'],
    },
    progress: reactionsToday,
  },
  {
    key: 'daily.share_insights',
    type: 'DAILY',
    point: 20,
    goal: 1,
    texts: { en: ['Share your insights', 'Publish a post'], vi: ['Chia sẻ hiểu biết', 'Đăng một bài viết'] },
    progress: postsToday,
  },
  {
    key: 'achievement.set_up',
    type: 'ACHIEVEMENT',
    point: 40,
    goal: 2,
    texts: {
      en: ['All set up', 'Complete your profile'],
      vi: ['Sẵn sàng', 'Hoàn thiện hồ sơ của bạn'],
    },
    progress: (c) => setUp.filter((step) => step.progress(c) >= step.goal).length,
    steps: () => setUp,
  },
  ...[10, 50, 100].map((goal, place): Mission => ({
    key: `achievement.personal_ref.${goal}`,
    type: 'ACHIEVEMENT',
    point: goal * 5,
    goal,
    texts: friends(goal),
    progress: invited,
    dependsOn: place ? `achievement.personal_ref.${[10, 50][place - 1]}` : undefined,
  })),
  {
    key: 'achievement.community_founding_leader',
    type: 'ACHIEVEMENT',
    point: 100,
    goal: 1,
    texts: {
      en: ['Founding leader', 'Found a community and set it up'],
      vi: ['Người sáng lập', 'Tạo và thiết lập một cộng đồng'],
    },
    progress: owned,
  },
  {
    key: 'achievement.community_trailblazer',
    type: 'ACHIEVEMENT',
    point: 200,
    goal: 50,
    texts: {
      en: ['Trailblazer', '50 members joined your communities'],
      vi: ['Người mở đường', '50 thành viên tham gia cộng đồng của bạn'],
    },
    progress: joined,
    isLocked: (c) => owned(c) === 0,
  },
  ...weekly,
];

/** Daily and weekly missions come back. */
const periods = { DAILY: today, WEEKLY: (c: Call) => String(weekNumber(c)), ACHIEVEMENT: () => '' };
const claimKey = (c: Call, { key, type }: Mission) => `${c.get('userId')} ${key} ${periods[type](c)}`;

function record(c: Call, mission: Mission): object {
  const { key, type, point, goal, isLocked, dependsOn } = mission;
  const [name, description] = mission.texts[languageOf(c)];
  const progress = Math.min(mission.progress(c), goal);
  const claimedAt = c.env.state.claims.get(claimKey(c, mission));
  const before = missions.find((other) => other.key === dependsOn);
  const isWaiting = before !== undefined && before.progress(c) < before.goal;
  return {
    id: key,
    key,
    type,
    point,
    name,
    description,
    progress,
    progressGoal: goal,
    isCompleted: progress >= goal,
    isClaimed: claimedAt !== undefined,
    claimedAt: claimedAt && iso(claimedAt),
    isLocked: isLocked?.(c) ?? false,
    locked: isWaiting,
    dependsOn: isWaiting ? [record(c, before)] : [],
    subMissions: mission.steps?.().map((step) => record(c, step)),
  };
}

export const mission = routes();
mission.use(signedIn);

const ofType = (type: Mission['type']) => missions.filter((one) => one.type === type);
mission.get('/me/missions', (c) => {
  const show = (list: Mission[]) => list.map((one) => record(c, one));
  const isVi = languageOf(c) === 'vi';
  return answer(c, {
    dailyMissions: show(ofType('DAILY')),
    weeklyMissions: [
      {
        id: 'weekly.personal_ref',
        key: 'weekly.personal_ref',
        type: 'WEEKLY',
        name: isVi ? 'Mời bạn bè' : 'Bring your friends',
        description: isVi ? 'Bắt đầu lại mỗi thứ hai' : 'Starts anew every Monday',
        subMissions: show(weekly),
      },
    ],
    achievementMissions: show(ofType('ACHIEVEMENT')),
  });
});

const isDone = (c: Call) => (one: Mission) => one.progress(c) >= one.goal;
mission.get('/me/missions/summary', (c) => {
  const isClaimed = (one: Mission) => c.env.state.claims.has(claimKey(c, one));
  const points = [...c.env.state.claims.keys()]
    .filter((key) => key.startsWith(`${c.get('userId')} `))
    .reduce((sum, key) => sum + (missions.find((one) => one.key === key.split(' ')[1])?.point ?? 0), 0);
  return answer(c, {
    dailyMissionCompleted: ofType('DAILY').filter(isDone(c)).length,
    dailyMissionTotal: ofType('DAILY').length,
    weeklyMissionCompleted: weekly.filter(isDone(c)).length,
    weeklyMissionTotal: weekly.length,
    isAccomplished: missions.filter(isDone(c)).every(isClaimed),
    totalPoint: points,
  });
});

const refused = (message: string) => refuse(400, 'mission.refused', { message, errors: [{ message }] });
mission.post('/me/missions/daily-check-in', (c) => {
  const days = daysOf(c);
  if (days.has(today(c))) return refused('You have checked in today.');
  c.env.state.checkIns.set(c.get('userId'), days.add(today(c)));
  return done(c);
});
mission.post('/me/missions/activated-wallet', (c) => done(c));
mission.post('/me/missions/:key/claim', (c) => {
  const found = missions.find(({ key }) => key === c.req.param('key'));
  if (!found || found.isLocked?.(c)) return refused('This mission is not open.');
  if (!isDone(c)(found)) return refused('This mission is not completed yet.');
  if (c.env.state.claims.has(claimKey(c, found))) return refused('You have claimed these points already.');
  c.env.state.claims.set(claimKey(c, found), c.env.state.now());
  return done(c);
});
