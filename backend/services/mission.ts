import { answer, type Call, done, refuse, routes, signedIn } from '../http.ts';

// Points are earned once a day, by the day of the backend's clock.
const points = 10;
const today = (c: Call) => new Date(c.env.state.now()).toISOString().slice(0, 10);

export const mission = routes();
mission.use(signedIn);

mission.get('/me/missions/summary', (c) => {
  const days = c.env.state.checkIns.get(c.get('userId')) ?? new Set();
  const hasCheckedIn = days.has(today(c));
  return answer(c, {
    dailyMissionCompleted: hasCheckedIn ? 1 : 0,
    dailyMissionTotal: 2,
    weeklyMissionCompleted: 0,
    weeklyMissionTotal: 5,
    isAccomplished: hasCheckedIn,
    totalPoint: days.size * points,
  });
});
mission.post('/me/missions/daily-check-in', (c) => {
  const { checkIns } = c.env.state;
  const days = checkIns.get(c.get('userId')) ?? new Set<string>();
  if (days.has(today(c))) {
    refuse(400, 'mission.already_completed', { errors: [{ message: 'You have checked in today.' }] });
  }
  checkIns.set(c.get('userId'), days.add(today(c)));
  return done(c);
});
