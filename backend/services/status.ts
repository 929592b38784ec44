// What stands beside the platform's services: the maintenance page and the switches of features.
import { answer, routes } from '../http.ts';

export const status = routes();

status.get('/maintenance/:rest?', (c) => answer(c, c.env.state.settings.maintenance ?? {}));

/** As the flag service tells it to phones. Browsers have switches of their own. */
status.get('/api/features/:key', (c) =>
  c.json({
    status: 200,
    features: Object.fromEntries(c.env.state.settings.features.map((name) => [name, { defaultValue: true }])),
  }),
);
