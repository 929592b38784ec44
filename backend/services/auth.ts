import { routes } from '../http.ts';
import { security } from './auth/security.ts';
import { signIn } from './auth/signIn.ts';
import { signUp } from './auth/signUp.ts';

export const auth = routes().route('/', signIn).route('/', signUp).route('/', security);
