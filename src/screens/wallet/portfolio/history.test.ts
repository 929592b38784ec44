import { expect, test } from 'vitest';

import type { WalletTransaction } from '../../../wallet-core/records';
import { convertData } from './historyRows';
import { describeEntry } from './historyTexts';

const entry = (changes: Partial<WalletTransaction>): WalletTransaction => ({
  hash: '0x1',
  type: 'send',
  status: 'successful',
  method: 'transfer',
  sender: { address: '0xAAAAAAAA01' },
  recipient: { address: '0xBBBBBBBB02', data: { fullname: 'Lan' } },
  amount: '1',
  token: { symbol: 'TVM' },
  createdAt: 0,
  ...changes,
});
const at = (day: number, hour: number) => new Date(2025, 0, day, hour).getTime() / 1000;

test('payments stand under their day, also those that come later, and moves of one operation apart', () => {
  const times: [string, number][] = [
    ['a', at(6, 23)],
    ['a', at(6, 23)],
    ['b', at(5, 1)],
    ['c', at(6, 0)],
  ];
  const { ids, rows } = convertData(
    times.map(([hash, createdAt]) => entry({ hash, createdAt })),
    'en',
  );
  const shown = ids.map((id) => ('day' in rows[id]! ? rows[id].day : id));
  expect(shown).toEqual(['Jan 06, 2025', 'a 0', 'a 1', 'c 0', 'Jan 05, 2025', 'b 0']);
});

const places = { own: '0xBBBBBBBB02', rewards: '0xaaaaaaaa01' };
test.each([
  [{}, 'text_send', 'Lan'],
  [{ type: 'receive' }, 'text_receive_revenue', '0xAAAA...AA01'],
  [{ type: 'receive', token: { symbol: 'ouNFT' } }, 'text_receive_nft', '0xAAAA...AA01'],
  [{ token: { symbol: 'ouNFT' } }, 'text_send_nft', 'Lan'],
  [{ method: 'mint', logs: [{ type: 'bcnft' }] }, 'text_create_nft', undefined],
] as [Partial<WalletTransaction>, string, string | undefined][])(
  '%o is told as %s',
  (changes, title, who) => {
    const told = describeEntry(entry(changes), places);
    expect([told.title, told.who]).toEqual([`chain:transactions:${title}`, who]);
    // Nobody is rewarded while it isn't known by whom.
    expect(describeEntry(entry(changes), {}).title).not.toContain('revenue');
  },
);
