import type { Backend } from '../backend/server.ts';
import { walletPassword } from '../backend/world/people.ts';
import { phoneJourney } from './journey.ts';

/** Puts a post on top of Grace's feed whose author takes gifts. */
function arrange({ state }: Backend) {
  const members = [...state.members.values()];
  const grace = members.find(({ username }) => username === 'grace.okafor')!;
  const vera = members.find(({ username }) => username === 'vera.lund')!;
  const post = [...state.contents.values()].find(
    ({ type, status, groupIds }) =>
      type === 'POST' && status === 'PUBLISHED' && state.groups.get(groupIds[0]!)!.members.has(grace.id),
  )!;
  const now = state.now();
  Object.assign(post, { actorId: vera.id, isDonationEnabled: true, createdAt: now, updatedAt: now });
}

phoneJourney(
  'A gift for an author',
  async ({ press, type, see }) => {
    const post = await see('newsfeed_list.post.item');
    await press('content_footer.donate', post);
    await see('Vera Lund');
    await press('donate.amount_50');
    await type('donate.message', 'Bravo!');
    await press('donate.check');
    await type('form_confirm_transaction.password', walletPassword);
    await press('confirm_payment.confirm');
    await see('payment_result');
    await press('Go back');
    await see('post_detail');
  },
  { as: 'grace@example.com', hasWalletOf: 'grace.okafor', arrange },
);
