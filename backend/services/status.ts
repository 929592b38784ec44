// What stands beside the platform's services: the maintenance page.
import { answer, routes } from '../http.ts';

export const status = routes();

status.get('/maintenance/:rest?', (c) => answer(c, c.env.state.settings.maintenance ?? {}));
