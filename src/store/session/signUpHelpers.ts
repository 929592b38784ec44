import type { Provider } from '../../config/authConstants';
import { own } from '../../utils/own';

const sourceByReferral: Record<string, string> = {
  EMAIL: 'Invited Email',
  CONTENT: 'Content detail',
  PERSONAL: 'User Ref-link',
  COMMUNITY: 'Com Ref-link',
  GROUP: 'Com Ref-link',
};
const providers = new Set<string | undefined>(['Google', 'Facebook', 'Apple']);

interface Source {
  mainSourceType: string;
  signUpRefType?: string;
}
const referralSource = (type = '') => own(sourceByReferral, type);

export const getAuthenticationSource = ({ mainSourceType, signUpRefType }: Source) =>
  [referralSource(signUpRefType), mainSourceType].filter((source) => source !== undefined);

export const getSignUpWithSocialSource = ({
  provider,
  signUpRefType,
}: {
  provider?: Provider;
  signUpRefType?: string;
}) => [referralSource(signUpRefType) ?? 'Public', ...(provider && providers.has(provider) ? [provider] : [])];

/** The promise of a call that another one replaced never settles: nothing may wait for it. */
export function debounce<Values extends unknown[], Result>(
  run: (...values: Values) => Result | Promise<Result>,
  wait: number,
) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  return (...values: Values) =>
    new Promise<Result>((resolve, reject) => {
      clearTimeout(timer);
      timer = setTimeout(() => {
        Promise.resolve()
          .then(() => run(...values))
          .then(resolve, reject);
      }, wait);
    });
}

export function suggestUsernameFromEmail(email: string) {
  const name = email.split('@')[0];
  if (!name) return '';
  const digits = String(Math.floor(Math.random() * 100)).padStart(2, '0');
  return (
    name
      .replace(/[^A-Za-z0-9.]/g, '.')
      .replaceAll('..', '.')
      .toLowerCase() + digits
  );
}
