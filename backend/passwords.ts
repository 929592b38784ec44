import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';

const hash = (password: string, salt: string) => scryptSync(password, salt, 32, { N: 1024 });

export function hashPassword(password: string, salt = randomBytes(16).toString('hex')) {
  return `${salt}:${hash(password, salt).toString('hex')}`;
}

export function checkPassword(password: unknown, stored: string) {
  if (typeof password !== 'string') return false;
  const [salt = '', wanted = ''] = stored.split(':');
  return timingSafeEqual(hash(password, salt), Buffer.from(wanted, 'hex'));
}

/** 8 to 20 characters with both cases, a digit and a mark, and no blank at either end. */
export const isPassword = (text: unknown): text is string =>
  typeof text === 'string' && /^(?=.*[A-Z])(?=.*[a-z])(?=.*\d)(?=.*[^A-Za-z\d_])\S.{6,18}\S$/.test(text);
