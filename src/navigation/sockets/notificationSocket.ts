import { io } from 'socket.io-client';

import { getEnv } from '../../config/env';
import { socketCredentials } from '../../platform/sockets';
import { handleInternalEvent } from './handleInternalEvent';
import { handleSocketNoti } from './handleSocketNoti';

const path = '/v3/notification/ws';

/** Connects the member whose token it is. The library comes back by itself. Returns what ends it. */
export function openNotificationSocket(token: string) {
  const socket = io(getEnv('ORVE_API'), {
    transports: ['websocket'],
    path,
    forceNew: true, // each token has a connection of its own
    ...socketCredentials(token),
  });
  socket.on('notifications', handleSocketNoti);
  socket.on('internal_event', handleInternalEvent);
  return () => void socket.disconnect();
}
