/** A code, token or address by its name; an address by its sign; a link with a query of its own, as it is encoded. */
const secret = /^[^=]*(code|token|otp|secret|password|mail)|@|%(25)*(40|3d|3f)/i;

/** A link as others may know it: without what signs in, resets, invites or names an address. */
export function withoutSecrets(link: string) {
  const [path = '', query = ''] = link.replace(/#.*/s, '').split(/\?(.*)/s);
  const places = path.replace(/(\/(personal-)?ref(errals)?)\/.*/s, '$1').split('/');
  const kept = query.split('&').filter((piece) => piece && !secret.test(piece));
  return [places.filter((place) => !/@|%(25)*40/.test(place)).join('/'), kept.join('&')]
    .filter(Boolean)
    .join('?');
}
