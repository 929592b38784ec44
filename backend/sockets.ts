// The notification socket (Socket.IO) and the chat websocket, both on the server's one port.
import type { IncomingMessage, Server } from 'node:http';
import type { Duplex } from 'node:stream';

import { Server as SocketServer } from 'socket.io';
import { type WebSocket, WebSocketServer } from 'ws';

import { toSnake } from './keyCase.ts';
import type { State } from './state.ts';
import { verifyToken } from './tokens.ts';

const notificationPath = '/v3/notification/ws';
export const chatPath = '/chat/ws';

export interface Live {
  /** An internal event to one member, or to everyone who is connected. */
  internalEvent: (event: string, extra: object, to?: string) => void;
  /** A notification with its `action`: attach, detach or update. */
  notification: (notification: object, to?: string) => void;
  /** Whether the member hears notifications now. */
  isConnected: (userId: string) => boolean;
  /** A chat event; each connection counts its own `seq`. */
  chat: (event: string, data: object, broadcast?: object, to?: string) => void;
  /** Ends all connections, as a restart of the platform would. */
  disconnect: () => void;
  connected: () => { notifications: string[]; chat: string[] };
}

export function openSockets(server: Server, state: State) {
  const notifications = new SocketServer(server, {
    path: notificationPath,
    transports: ['websocket'],
    destroyUpgrade: false,
    serveClient: false,
  });
  // Phones send the token as a header; browsers can't, so `auth` and the query count too.
  notifications.use((socket, next) => {
    const { auth, headers, query } = socket.handshake;
    const token = headers.authorization ?? auth.token ?? auth.authorization ?? query.token;
    verifyToken(state, 'id', String(token)).then(({ sub }) => {
      socket.data.userId = sub;
      void socket.join(sub);
      next();
    }, next);
  });

  const chat = new WebSocketServer({ noServer: true });
  const clients = new Map<WebSocket, { userId: string; seq: number }>();
  const joinChat = (client: WebSocket, userId: string) => {
    clients.set(client, { userId, seq: 0 });
    client.on('close', () => clients.delete(client));
    client.on('error', () => client.terminate());
    client.on('message', (frame) => {
      try {
        const { action, seq } = JSON.parse((frame as Buffer).toString()) as { action?: string; seq?: number };
        const data = action === 'ping' ? { text: 'pong' } : {};
        client.send(JSON.stringify({ status: 'OK', seq_reply: seq, data }));
      } catch {
        client.close(1003);
      }
    });
  };

  server.on('upgrade', (request: IncomingMessage, socket: Duplex, head: Buffer) => {
    const { pathname, searchParams } = new URL(request.url ?? '/', 'http://local');
    if (pathname === chatPath) {
      const token = request.headers.authorization ?? searchParams.get('token') ?? '';
      verifyToken(state, 'id', token).then(
        ({ sub }) => chat.handleUpgrade(request, socket, head, (client) => joinChat(client, sub)),
        () => socket.end('HTTP/1.1 401 Unauthorized\r\nConnection: close\r\n\r\n'),
      );
    } else if (!pathname.startsWith(notificationPath)) socket.destroy(); // Socket.IO answers under its own path
  });

  // Both events carry JSON text.
  const emit = (event: string, payload: object, to?: string) => {
    const text = toSnake(JSON.stringify({ payload }));
    (to ? notifications.to(to) : notifications).emit(event, text);
  };
  const live: Live = {
    internalEvent: (event, extra, to) => emit('internal_event', { event, extra }, to),
    notification: (notification, to) => emit('notifications', notification, to),
    isConnected: (userId) => notifications.of('/').adapter.rooms.has(userId),
    chat: (event, data, broadcast = {}, to) => {
      for (const [client, member] of clients) {
        if (!to || member.userId === to)
          client.send(JSON.stringify({ event, data, broadcast, seq: member.seq++ }));
      }
    },
    disconnect: () => {
      // Without a word: a client that is told to go stays away.
      for (const { conn } of notifications.sockets.sockets.values()) conn.close();
      for (const client of clients.keys()) client.terminate();
    },
    connected: () => ({
      notifications: [...notifications.sockets.sockets.values()].map(({ data }) => String(data.userId)),
      chat: [...clients.values()].map(({ userId }) => userId),
    }),
  };
  // The server ends once nobody is connected. It doesn't know of those who are about to become a client of a socket.
  const connections = new Set<Duplex>();
  let isClosing = false;
  server.on('connection', (connection: Duplex) => {
    if (isClosing) return connection.destroy();
    connections.add(connection);
    connection.on('close', () => connections.delete(connection));
  });
  const close = async () => {
    isClosing = true;
    for (const connection of connections) connection.destroy();
    await notifications.close(); // and with it the HTTP server
  };
  return { live, close };
}
