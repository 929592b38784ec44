/*
 * Lets anyone ask whether a username is taken or an email address is still free, then puts the
 * sign-in check in front of the profile and account routes, which works only because that check is
 * registered after the two public ones.
 */
import { answer, messageFor, refuse, routes, signedIn } from '../http.ts';
import { accountOf, memberByName } from './auth/people.ts';
import { emailForm } from './auth/signUp.ts';
import { account } from './user/account.ts';
import { people } from './user/people.ts';

export const user = routes();

// Asked while somebody signs up.
user.get('/public/users/:name/check-username-exists', (c) =>
  answer(c, Boolean(memberByName(c.env.state, c.req.param('name')))),
);
user.get('/public/validate-email/:email', (c) => {
  const email = c.req.param('email');
  if (!emailForm.test(email)) refuse(400, 'api.validation_error');
  const isKnown = Boolean(accountOf(c.env.state, email));
  return answer(c, !isKnown, isKnown ? messageFor(c, 'user.email.existed') : undefined);
});

user.use(signedIn);
user.route('/', people).route('/', account);
