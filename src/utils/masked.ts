/**
 * Replaces sensitive values with asterisks before data is shown or copied. Objects are walked
 * recursively and judged by member name, query parameters by parameter name, both through the same
 * test.
 */
const secretName =
  /passw|secret|token|authorization|credential|otp|mnemonic|signature|private_?key|(recovery|security|encrypt\w*)_?(key|code)|(verif\w*|confirm\w*|auth\w*|two_?fa\w*)_?code|pin_?code|shard/i;
/**
 * Applies only to members named exactly "code": 123456 is hidden, while a status such as 200 is
 * too short and stays readable.
 */
const oneTimeCode = /^\s*\w{4,10}\s*$/;

const isSecret = (name: string, value: unknown) =>
  secretName.test(name) || (name === 'code' && oneTimeCode.test(String(value as string)));

/** A copy for eyes and clipboards: passwords, tokens, codes and keys are hidden at every depth. */
export function masked(value: unknown): unknown {
  // Such a text is hidden whatever the name of its member.
  if (typeof value === 'string' && value.startsWith('otpauth:')) return '***';
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) return value.map(masked);
  // Object.entries finds no fields in a form, which would otherwise look like an empty object. The
  // typeof test avoids a ReferenceError where FormData does not exist.
  if (typeof FormData !== 'undefined' && value instanceof FormData) return '[form]';
  return Object.fromEntries(
    Object.entries(value).map(([name, member]) => [
      name,
      isSecret(name, member) && member !== null && typeof member !== 'boolean' ? '***' : masked(member),
    ]),
  );
}

/** An address whose query shows no secrets. */
export const maskedUrl = (url: string) =>
  url.replace(/([?&])([^=&#]+)=([^&#]*)/g, (whole, mark: string, name: string, value: string) =>
    isSecret(name, value) ? `${mark}${name}=***` : whole,
  );
