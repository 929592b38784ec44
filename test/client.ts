import type { Backend } from '../backend/server.ts';
import { password } from '../backend/world/people.ts';

interface Answer {
  status: number;
  code: string;
  data?: any; // oxlint-disable-line typescript/no-explicit-any -- each test knows what it asked for
  meta?: { message?: string; errors?: unknown; [key: string]: unknown };
}

/** Asks a backend as one member, or as nobody. */
export function client(url: string, authorization?: string) {
  const send = async (method: string, path: string, data?: object, headers?: Record<string, string>) => {
    const response = await fetch(url + path, {
      method,
      headers: { ...(authorization && { authorization }), ...headers },
      body: data && JSON.stringify(data),
    });
    return { status: response.status, ...((await response.json()) as object) } as Answer;
  };
  return {
    get: (path: string) => send('GET', path),
    post: (path: string, data?: object, headers?: Record<string, string>) =>
      send('POST', path, data, headers),
    put: (path: string, data?: object) => send('PUT', path, data),
    patch: (path: string, data?: object) => send('PATCH', path, data),
    remove: (path: string, data?: object) => send('DELETE', path, data),
  };
}

export async function signedInAs({ url }: Pick<Backend, 'url'>, email: string) {
  const { data } = await client(url).post('/v1/auth/public/login', { email, password });
  return client(url, data?.id_token);
}
