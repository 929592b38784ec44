/*
 * Keeps the chat's websocket open and numbers what goes over it. `initialize` stores the token and
 * opens a socket; the socket's handlers pass frames to the callbacks and, once it closes, plan the
 * next attempt, which calls `initialize` again. The state lies in the closure of
 * `createWebSocketClient`: `conn` is the one socket in use, held from before it opens until it has
 * closed, and `stop` keeps planned attempts from connecting.
 */
import { Platform } from 'react-native';

import { openWebSocket } from '../../platform/sockets';
import type { ChatSocketFrame } from '../../store/chatEvents';
import { parseSafe } from '../../utils/parseSafe';

const pingDelay = 45_000;
const reconnectDelay = 3000;
const longestReconnectDelay = 300_000;
/** Up to here each attempt waits as long as the one before. */
const evenAttempts = 7;

interface ConnectOptions {
  connectionUrl?: string;
  /** Connects again after a `close(true)`. */
  forceConnection?: boolean;
  /** Any other goes to the websocket as it is. */
  [option: string]: unknown;
}

/**
 * Copied for each client, so that callbacks set on one don't reach another.
 */
const callbacks = {
  connecting: undefined as (() => void) | undefined,
  event: undefined as ((frame: ChatSocketFrame) => void) | undefined,
  firstConnect: undefined as (() => void) | undefined,
  reconnect: undefined as (() => void) | undefined,
  error: undefined as ((error: unknown) => void) | undefined,
  close: undefined as ((connectFailCount: number) => void) | undefined,
};

/**
 * Keeps scheme, host and port and drops the path. On Android a port 80 or 443 goes as well, while
 * 8080 stays. Other schemes give undefined, which `initialize` refuses.
 */
function originOf(url: string) {
  const origin = /^(?:https?|wss?):(?:\/\/)?[^/]*/.exec(url)?.[0];
  return Platform.OS === 'android' ? origin?.replace(/:(80|443)$/, '') : origin;
}

/** The client of the chat's websocket: one connection at a time, which comes back by itself. */
export function createWebSocketClient() {
  const on = { ...callbacks };
  let connectionUrl = '';
  let token: string | undefined;
  let options: ConnectOptions = {};
  let responseSequence = 1;
  // The number that the next event should have.
  let serverSequence = 0;
  let connectFailCount = 0;
  let stop = false;
  let conn: WebSocket | undefined;
  let connectionTimeout: ReturnType<typeof setTimeout> | undefined;
  let pingInterval: ReturnType<typeof setInterval> | undefined;

  const stopPing = () => clearInterval(pingInterval);
  const startPing = () => {
    // A second start must not leave the first interval running beside the new one.
    stopPing();
    pingInterval = setInterval(() => sendMessage('ping', {}), pingDelay);
  };

  function receive(frame: ChatSocketFrame) {
    // Answers to the client's own frames aren't events and stay out of the count. A 401 is told
    // through the close callback although the socket hasn't closed, and the owner can then deal
    // with the token.
    if (frame.seq_reply) {
      if (frame.error?.status_code === 401) on.close?.(connectFailCount);
      return;
    }
    if (!on.event) return;
    if (frame.seq !== serverSequence) on.reconnect?.(); // events were missed
    // If 2 was expected and 5 comes, the gap is reported once and 6 is expected next.
    serverSequence = (frame.seq ?? 0) + 1;
    on.event(frame);
  }

  function reconnectLater() {
    // Failures 1 to 7 wait 3 seconds each, the eighth 24; from the hundredth on the limit of 300
    // seconds holds.
    const delay = connectFailCount > evenAttempts ? reconnectDelay * connectFailCount : reconnectDelay;
    clearTimeout(connectionTimeout);
    connectionTimeout = setTimeout(
      () => {
        // With the token of now: the one that this connection was opened with may have been replaced.
        if (!stop && token) initialize(token, options).catch(() => undefined);
      },
      Math.min(delay, longestReconnectDelay),
    );
  }

  async function initialize(newToken: string, given: ConnectOptions = {}): Promise<void> {
    token = newToken;
    options = given;
    clearTimeout(connectionTimeout);
    const { connectionUrl: url = connectionUrl, forceConnection = true, ...socketOptions } = given;
    if (forceConnection) stop = false;
    // One connection at a time: token and options are stored by now, and the next planned attempt
    // will use them.
    if (conn) return;
    if (!url) throw new Error('websocket must have connection url');
    on.connecting?.();
    const origin = originOf(url);
    if (!origin) throw new Error(`websocket failed to parse origin from ${url}`);
    const socket = openWebSocket(url, newToken, origin, socketOptions);
    // Set before the socket is open, so that a second call meanwhile doesn't open another.
    conn = socket;
    connectionUrl = url;

    await new Promise<void>((resolve) => {
      socket.onopen = () => {
        // Closed, or given another token, while it was still opening.
        if (stop || token !== newToken) return socket.close();
        serverSequence = 0;
        // Has to come before the count is set to 0, as the count tells a return from a first
        // connection.
        (connectFailCount > 0 ? on.reconnect : on.firstConnect)?.();
        connectFailCount = 0;
        startPing();
        resolve();
      };
      socket.onclose = () => {
        if (conn !== socket) return;
        stopPing();
        conn = undefined;
        responseSequence = 1;
        connectFailCount++;
        // The callback may call `close(true)`: the attempt planned on the next line then finds
        // `stop` set and does nothing.
        on.close?.(connectFailCount);
        reconnectLater();
      };
      socket.onerror = (error) => {
        stopPing();
        on.error?.(error);
      };
      socket.onmessage = ({ data }) => {
        const frame = parseSafe<ChatSocketFrame>(data);
        if (frame && typeof frame === 'object') receive(frame);
      };
    });
  }

  /** Without `stopped` the connection comes back after a moment. */
  function close(stopped = false) {
    stop = stopped;
    connectFailCount = 0;
    responseSequence = 1;
    // A socket that is still opening isn't closed here; with `stop` set its `onopen` does that.
    if (conn?.readyState === WebSocket.OPEN) conn.close();
  }

  function sendMessage(action: string, data: object | null) {
    const frame = { action, seq: responseSequence++, data };
    // A frame that finds no open socket is dropped, not kept for later. With no socket, or a
    // closed one, it sets off a new connection; while one is opening or closing, it doesn't.
    if (conn?.readyState === WebSocket.OPEN) conn.send(JSON.stringify(frame));
    else if (!conn || conn.readyState === WebSocket.CLOSED) {
      conn = undefined;
      if (token) initialize(token).catch(() => undefined);
    }
  }

  return {
    initialize,
    close,
    sendMessage,
    startPing,
    stopPing,
    userTyping: (channel_id: string, parent_id: string) =>
      sendMessage('user_typing', { channel_id, parent_id }),
    getStatuses: () => sendMessage('get_statuses', null),
    getStatusesByIds: (user_ids: string[]) => sendMessage('get_statuses_by_ids', { user_ids }),
    setConnectingCallback: (callback?: typeof on.connecting) => void (on.connecting = callback),
    setEventCallback: (callback?: typeof on.event) => void (on.event = callback),
    setFirstConnectCallback: (callback?: typeof on.firstConnect) => void (on.firstConnect = callback),
    setReconnectCallback: (callback?: typeof on.reconnect) => void (on.reconnect = callback),
    setErrorCallback: (callback?: typeof on.error) => void (on.error = callback),
    setCloseCallback: (callback?: typeof on.close) => void (on.close = callback),
  };
}

export const WebSocketClient = createWebSocketClient();
