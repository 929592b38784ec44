import { routes } from '../http.ts';
import { communities } from './group/communities.ts';
import { invitations } from './group/invitations.ts';
import { membership } from './group/membership.ts';
import { mine } from './group/mine.ts';
import { settings } from './group/settings.ts';

// The invitations come first: some of them are read before anybody is signed in, the rest is not.
export const group = routes()
  .route('/', invitations)
  .route('/', mine)
  .route('/', communities)
  .route('/', settings)
  .route('/', membership);
