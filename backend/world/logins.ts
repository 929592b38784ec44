/*
 * Invents a month of sessions for an account's first profile, which has to exist. Each login takes
 * the next device in turn, and the app changes after every full round of devices. While the list
 * is being made, a map on the side keeps the latest session for each pair of device and app; both
 * results share the same session objects.
 */
import type { Session } from '../state.ts';
import type { Account } from './people.ts';
import { random } from './random.ts';

const [minute, day] = [60_000, 86_400_000];

const chrome = 'AppleWebKit/537.36 (KHTML, like Gecko) Chrome/143.0.0.0 Safari/537.36';
/** And how many days ago each was used last. */
const devices = [
  { platform: 'IOS', name: 'iPhone 17', applications: ['QAV_GROUP', 'QAV_CHAT'], used: 0.1 },
  { platform: 'ANDROID', name: 'Pixel 10', applications: ['QAV_CHAT'], used: 2 },
  {
    platform: 'WEB',
    name: `Mozilla/5.0 (Windows NT 10.0; Win64; x64) ${chrome}`,
    applications: ['QAV_GROUP', 'QAV_OPS'],
    used: 5,
  },
  {
    platform: 'WEB',
    name: 'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/26.1 Safari/605.1.15',
    applications: ['QAV_GROUP'],
    used: 11,
  },
];
const places = ['Ho Chi Minh City, Vietnam', 'Hanoi, Vietnam', 'Da Nang, Vietnam', ''];
const count = 60;

/** The logins of the last month, the oldest first. The last one of each app on a device still holds. */
export function logins(account: Account, now: number): { all: Session[]; held: Session[] } {
  const r = random(20_261_226);
  const memberId = account.profiles[0]!;
  const held = new Map<string, Session>();
  const all = Array.from({ length: count }, (_, place): Session => {
    const { platform, name, applications, used } = devices[place % devices.length]!;
    const application = applications[Math.floor(place / devices.length) % applications.length]!;
    // Runs from 30 days ago towards the device's last use: place 56, on the iPhone, is 30 − 56/60
    // × 29.9, or about 2.1 days ago. Each device moves at its own pace, so place 57, on the Pixel,
    // is older at 3.4 days, and the list needs sorting afterwards.
    const createdAt = now - Math.round((30 - (place / count) * (30 - used)) * day) + r.int(90) * minute;
    const session = {
      id: r.uuid(),
      memberId,
      device: {
        deviceId: `${platform}-${name.length}`,
        deviceName: name,
        platform,
        application,
        userAgent: name,
        ip: `203.0.113.${10 + r.int(200)}`,
        location: places[r.int(places.length)]!,
      },
      createdAt,
      lastSeenAt: Math.max(createdAt, now - used * day),
    };
    // A later login replaces the earlier one under the same key, which leaves six: two apps each
    // on the iPhone and on Windows, one each on the other two.
    held.set(`${name} ${application}`, session);
    return session;
  }).toSorted((one, other) => one.createdAt - other.createdAt);
  return { all, held: [...held.values()] };
}
