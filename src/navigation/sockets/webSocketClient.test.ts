/*
 * Drives the chat client with fake timers and a fake `WebSocket`, so that waits of minutes pass at
 * once and sockets open, close and receive when the test wants it. Covered are the waits between
 * attempts, a token or sign-out that comes in the middle of a connection, and the numbering of
 * frames.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { createWebSocketClient } from './webSocketClient';

/** The network: sockets open, send and close when a test says so. */
class FakeSocket {
  /**
   * The client compares `readyState` with these two constants of the global `WebSocket`.
   */
  static OPEN = 1;
  static CLOSED = 3;
  static all: FakeSocket[] = [];
  readyState = 0;
  sent: { action: string; seq: number }[] = [];
  onopen?: () => void;
  onclose?: () => void;
  onmessage?: (event: { data: string }) => void;
  constructor(readonly url: URL) {
    FakeSocket.all.push(this);
  }
  send = (text: string) => this.sent.push(JSON.parse(text) as never);
  /**
   * As with a real socket, closing takes time: 2 is the closing state, and `onclose` follows with
   * `end()`.
   */
  close = () => {
    this.readyState = 2;
  };
  open() {
    this.readyState = 1;
    this.onopen?.();
  }
  end() {
    this.readyState = 3;
    this.onclose?.();
  }
  receive = (frame: unknown) => this.onmessage?.({ data: JSON.stringify(frame) });
}
const sockets = () => FakeSocket.all;
const last = () => FakeSocket.all.at(-1)!;
const tokens = () => FakeSocket.all.map(({ url }) => url.searchParams.get('token'));

let client: ReturnType<typeof createWebSocketClient>;
const connect = (token: string) => void client.initialize(token, { connectionUrl: 'ws://chat.test/ws' });

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('WebSocket', FakeSocket);
  FakeSocket.all = [];
  client = createWebSocketClient();
});
afterEach(() => void vi.unstubAllGlobals());

// Beyond seven failures the wait is 3000 ms times their number: 8 gives 24,000. 150 would give
// 450,000 but is held at 300,000.
test.each([
  [1, 3000],
  [7, 3000],
  [8, 24_000],
  [10, 30_000],
  [100, 300_000],
  [150, 300_000],
])('after failure %i it waits %i ms', (failures, delay) => {
  connect('a');
  for (let failure = 1; failure < failures; failure++) {
    last().end();
    // The longest wait there is, so the next socket exists before it fails in turn.
    vi.advanceTimersByTime(300_000);
  }
  last().end();
  vi.advanceTimersByTime(delay - 1);
  expect(sockets()).toHaveLength(failures);
  vi.advanceTimersByTime(1);
  expect(sockets()).toHaveLength(failures + 1);
});

test('a token that comes while the old connection is still closing opens the next one', () => {
  connect('old');
  const old = last();
  old.open();
  client.close(true);
  // The old socket is still held, so this just stores the token; the timer started after `end()`
  // then uses it.
  connect('new');
  expect(tokens()).toEqual(['old']);
  old.end();
  vi.advanceTimersByTime(3000);
  expect(tokens()).toEqual(['old', 'new']);
});

test('a connection that opens after the sign-out is closed, and none follows', () => {
  connect('a');
  client.close(true);
  last().open();
  expect(last().readyState).toBe(2);
  last().end();
  vi.advanceTimersByTime(300_000);
  expect(sockets()).toHaveLength(1);
});

test('counts its frames for each connection, and tells when events were missed', () => {
  const [missed, heard] = [vi.fn<() => void>(), vi.fn<() => void>()];
  client.setReconnectCallback(missed);
  client.setEventCallback(heard);
  connect('a');
  last().open();
  // Time for two pings, 45,000 ms apart, which take the numbers 1 and 2.
  vi.advanceTimersByTime(90_000);
  client.getStatuses();
  expect(last().sent.map(({ action, seq }) => [action, seq])).toEqual([
    ['ping', 1],
    ['ping', 2],
    ['get_statuses', 3],
  ]);
  for (const seq of [0, 1]) last().receive({ event: 'posted', seq });
  expect(missed).not.toHaveBeenCalled();
  // 2 was expected, so 5 reports a gap once and 6 fits again. `null` and the reply aren't events,
  // which leaves four heard.
  for (const frame of [{ event: 'posted', seq: 5 }, { event: 'posted', seq: 6 }, null, { seq_reply: 1 }]) {
    last().receive(frame);
  }
  expect([missed, heard].map(({ mock }) => mock.calls.length)).toEqual([1, 4]);
  last().end();
  vi.advanceTimersByTime(3000);
  last().open();
  client.getStatuses();
  expect(missed).toHaveBeenCalledTimes(2); // while it was away
  expect(last().sent[0]?.seq).toBe(1);
});
