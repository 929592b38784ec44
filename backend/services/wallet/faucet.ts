// Free tokens for who comes back every day. A day lasts two minutes, as the app's test builds have it.
import { iso, query, routes } from '../../http.ts';
import { held, refuseWith } from './records.ts';

const dayLasts = 120_000;

export const faucet = routes();
faucet.get('/history', async (c) => {
  const since = Date.parse(query(c, 'startTime') ?? '') || 0;
  const { wallet } = await held(c);
  return c.json(wallet.claims.filter(({ createdAt }) => Date.parse(createdAt) >= since));
});
faucet.post('/claim', async (c) => {
  const { wallet, mint } = await held(c);
  const [last] = wallet.claims;
  const now = c.env.state.now();
  if (last && now - Date.parse(last.createdAt) <= dayLasts) return refuseWith('Already claimed today');
  const dayStreak = last ? (last.dayStreak % 5) + 1 : 1;
  const claim = { claimedBalance: dayStreak === 5 ? 15_000 : 10_000, createdAt: iso(now), dayStreak };
  wallet.claims.unshift(claim);
  await mint(wallet.smartAccountAddress, claim.claimedBalance);
  return c.json(claim);
});
