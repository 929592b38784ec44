import { phoneJourney, signIn } from './journey.ts';

phoneJourney('Move to another phone with a backup', async ({ backend, until, startElsewhere }) => {
  const { deviceTokens } = backend.state;
  await until(() => deviceTokens.size === 1, 'Nobody knows where the first phone gets its pushes.');
  await signIn(startElsewhere(), 'ann@example.com');
  await until(() => deviceTokens.size === 2, 'The new phone takes the pushes from the first one.');
});
