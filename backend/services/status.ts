// What stands beside the platform's services: the maintenance page and the chat's list of reports.
import { answer, routes, signedIn } from '../http.ts';

export const status = routes();

status.get('/maintenance/:rest?', (c) => answer(c, c.env.state.settings.maintenance ?? {}));

status.get('/v4/users/me/reports', signedIn, (c) =>
  c.json({ reports: [], has_next_page: false, before: null }),
);
