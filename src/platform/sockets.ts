import type { ManagerOptions, SocketOptions } from 'socket.io-client';

import { USER_AGENT } from './deviceInfo';

/** Shows the member's token to a Socket.IO service. */
export const socketCredentials = (token: string): Partial<ManagerOptions & SocketOptions> => ({
  extraHeaders: { Authorization: token, 'User-Agent': USER_AGENT },
});

/** React Native's websocket sends headers of its own with the opening request. */
const Socket = WebSocket as unknown as new (url: string, protocols: string[], options: object) => WebSocket;

/** Opens a websocket for the member whose token it is. */
export const openWebSocket = (url: string, token: string, origin: string, options?: object) =>
  new Socket(url, [], {
    headers: { origin, authorization: token, 'User-Agent': USER_AGENT },
    ...options,
  });
