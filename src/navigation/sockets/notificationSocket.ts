import { io } from 'socket.io-client';

import { getEnv } from '../../config/env';
import { deviceEvents } from '../../platform/deviceEvents';
import { socketCredentials } from '../../platform/sockets';
import { useNotificationStore } from '../../store/notificationStore';
import { EVENT_SOCKET_OPENED } from '../navigation';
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
  socket.on('connect', () => deviceEvents.emit(EVENT_SOCKET_OPENED));
  // Nothing was heard meanwhile.
  socket.io.on('reconnect', () => void useNotificationStore.getState().actions.getTabData());
  socket.on('notifications', handleSocketNoti);
  socket.on('internal_event', handleInternalEvent);
  return () => void socket.disconnect();
}
