import type { Backend } from '../backend/server.ts';
import { password } from './signIn.ts';

export const supperClub = ({ state }: Backend) =>
  [...state.groups.values()].find(({ name }) => name === 'Supper Club')!;

/** Ann, who looks after the community, invites by e-mail. */
export async function inviteToSupperClub(backend: Backend, emails: string[]) {
  const ask = async (path: string, data: object, authorization = '') => {
    const headers = { 'content-type': 'application/json', authorization };
    const answer = await fetch(backend.url + path, { method: 'POST', headers, body: JSON.stringify(data) });
    return (await answer.json()) as { data: { id_token: string } };
  };
  const ann = await ask('/v1/auth/public/login', { email: 'ann@example.com', password });
  const invitation = { target_id: supperClub(backend).id, target_type: 'GROUP', emails };
  await ask('/v1/group/invitations/emails', invitation, ann.data.id_token);
}
