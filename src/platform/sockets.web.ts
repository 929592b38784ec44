import type { ManagerOptions, SocketOptions } from 'socket.io-client';

/** A page can't send headers with a websocket, so the token goes where the local backend looks for it. */
export const socketCredentials = (token: string): Partial<ManagerOptions & SocketOptions> => ({
  auth: { token },
});

export function openWebSocket(url: string, token: string, _origin: string, _options?: object) {
  const address = new URL(url);
  address.searchParams.set('token', token);
  return new WebSocket(address);
}
