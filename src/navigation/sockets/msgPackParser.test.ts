/*
 * Tests the MessagePack packing against fixed hex, then its use as a parser of socket.io. Forms
 * that other writers use are read, long values go there and back, and at last a real server and
 * client talk through the parser on this machine.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';

import { Server } from 'socket.io';
import { io } from 'socket.io-client';
import { expect, test } from 'vitest';

import { pack, unpack } from '../../utils/msgPack';
import { getMsgPackParser } from './msgPackParser';

// Several values lie at the borders between encodings: -32 takes one byte, while -33 already takes
// nine.
test.each<[unknown, string]>([
  [null, 'c0'],
  [[true, false], '92c3c2'],
  [127, '7f'],
  [200, 'ccc8'],
  [65_536, 'ce00010000'],
  [-32, 'e0'],
  [-33, 'cbc040800000000000'],
  [1.5, 'cb3ff8000000000000'],
  ['Phở', 'a55068e1bb9f'],
  [{ a: 1, list: [] }, '82a16101a46c69737490'],
  [new Uint8Array([1, 2]), 'c4020102'],
])('%j is packed as %s, and unpacked again', (value, hex) => {
  expect(Buffer.from(pack(value)).toString('hex')).toBe(hex);
  expect(unpack(pack(value))).toEqual(value);
});

// These are tested for reading alone. In the last one the first element comes out as undefined,
// and the `a` behind it is still found.
test.each<[string, unknown]>([
  ['d1ff7f', -129],
  ['cf0000000100000000', 2 ** 32],
  ['ca3fc00000', 1.5],
  ['92d40000a161', [undefined, 'a']],
])('%s, which others write, is read', (hex, value) => expect(unpack(Buffer.from(hex, 'hex'))).toEqual(value));

test('long texts, lists and records keep their length, and a message that was cut is refused', () => {
  // The text takes 80,000 bytes, as `ă` has two in UTF-8, and the list has 70,000 places: both
  // lengths are more than 16 bits can hold.
  const value = {
    text: 'ă'.repeat(40_000),
    list: Array.from({ length: 70_000 }, (_, place) => place),
    record: Object.fromEntries(Array.from({ length: 300 }, (_, place) => [`k${place}`, 'x'.repeat(place)])),
  };
  const packed = pack(value);
  expect(unpack(packed)).toEqual(value);
  expect(() => unpack(packed.slice(0, -1))).toThrow(RangeError);
});

test('a socket speaks MessagePack with a server that does', async () => {
  const options = getMsgPackParser(true);
  const http = createServer();
  const server = new Server(http, options);
  server.on('connection', (socket) =>
    socket.on('ask', (question: object, answer: (value: object) => void) =>
      answer({ ...question, heard: true }),
    ),
  );
  // Port 0 lets the system choose a free one, which is then read from `address()` for the client.
  await new Promise<void>((resolve) => http.listen(0, '127.0.0.1', resolve));
  const client = io(`http://127.0.0.1:${(http.address() as AddressInfo).port}`, {
    transports: ['websocket'],
    ...options,
  });
  expect(await client.timeout(5000).emitWithAck('ask', { text: 'Phở' })).toEqual({
    text: 'Phở',
    heard: true,
  });
  client.disconnect();
  await server.close();
});
