// MessagePack: what JSON says, in fewer bytes, and bytes themselves.

/** A head says what comes and, in so many bytes, how much of it. */
const sized = (code: number, size: number, count: number) => {
  const head = new DataView(new ArrayBuffer(1 + size));
  head.setUint8(0, code);
  // A size of 0 writes no count, since the code byte already holds it. DataView writes the high
  // byte first by default, the order MessagePack requires.
  if (size === 1) head.setUint8(1, count);
  else if (size === 2) head.setUint16(1, count);
  else if (size === 4) head.setUint32(1, count);
  return new Uint8Array(head.buffer);
};

/** The shortest head that holds the count: in its own byte up to `most`, else in one of the codes' sizes. */
function headOf(count: number, [short, most]: [number, number], codes: [code: number, size: number][]) {
  if (count <= most) return sized(short + count, 0, 0);
  // The codes must be listed from small to large, as the first that fits is taken: 300 is too much
  // for 1 byte and gets 2. A count of 2 ** 32 or more finds none.
  const [code, size] = codes.find(([, bytes]) => count < 256 ** bytes)!;
  return sized(code, size, count);
}

/**
 * No count is as low as -1, so bytes always get a head with a separate length.
 */
const none: [number, number] = [0, -1];

function numberParts(value: number) {
  if (Number.isInteger(value) && value >= 0 && value < 2 ** 32) {
    return headOf(
      value,
      [0, 0x7f],
      [
        [0xcc, 1],
        [0xcd, 2],
        [0xce, 4],
      ],
    );
  }
  // Small negatives fit in the code byte: -1 becomes 0xff and -32 becomes 0xe0. Reading subtracts
  // the same 0x100.
  if (Number.isInteger(value) && value < 0 && value >= -32) return sized(0x100 + value, 0, 0);
  // All other numbers, such as fractions, integers below -32 or from 2 ** 32 up, take nine bytes
  // as a double.
  const part = new DataView(new ArrayBuffer(9));
  part.setUint8(0, 0xcb);
  part.setFloat64(1, value);
  return new Uint8Array(part.buffer);
}

function partsOf(value: unknown): Uint8Array[] {
  if (value === null || value === undefined) return [sized(0xc0, 0, 0)];
  if (typeof value === 'boolean') return [sized(value ? 0xc3 : 0xc2, 0, 0)];
  if (typeof value === 'number') return [numberParts(value)];
  if (typeof value === 'string') {
    // The head needs the length in UTF-8 bytes, not in characters: "é" is one character but two
    // bytes.
    const text = new TextEncoder().encode(value);
    const head = headOf(
      text.length,
      [0xa0, 31],
      [
        [0xd9, 1],
        [0xda, 2],
        [0xdb, 4],
      ],
    );
    return [head, text];
  }
  // Has to come before the general object case, which would write each byte as a field named by
  // its index.
  if (value instanceof Uint8Array) {
    const head = headOf(value.length, none, [
      [0xc4, 1],
      [0xc5, 2],
      [0xc6, 4],
    ]);
    return [head, value];
  }
  if (Array.isArray(value)) {
    const head = headOf(
      value.length,
      [0x90, 15],
      [
        [0xdc, 2],
        [0xdd, 4],
      ],
    );
    return [head, ...value.flatMap(partsOf)];
  }
  // A date has no fields of its own to list and would end up as an empty map. It is written as ISO
  // text, and reading gives back that text, not a Date.
  if (value instanceof Date) return partsOf(value.toJSON());
  // Undefined fields are dropped before counting, because the head must announce exactly as many
  // pairs as follow.
  const fields = Object.entries(value).filter(([, held]) => held !== undefined);
  const head = headOf(
    fields.length,
    [0x80, 15],
    [
      [0xde, 2],
      [0xdf, 4],
    ],
  );
  // Each field is a pair of name and value, so the inner flatMap writes the name first, then the
  // value.
  return [head, ...fields.flatMap((field) => field.flatMap(partsOf))];
}

export function pack(value: unknown) {
  const parts = partsOf(value);
  // Adding up the lengths first allows a single allocation into which the parts are copied in
  // order.
  const whole = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  let place = 0;
  for (const part of parts) {
    whole.set(part, place);
    place += part.length;
  }
  return whole;
}

/** Reads a value. Throws at what ends too soon or is no MessagePack. */
export function unpack(bytes: Uint8Array): unknown {
  // The bytes may be a window into a larger buffer, so the view needs their offset and length.
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  let place = 0;
  // Moves on and returns where it stood: from place 3, step(4) returns 3 and leaves place at 7.
  const step = (size: number) => {
    place += size;
    return place - size;
  };
  const count = (size: number) =>
    size === 1 ? view.getUint8(step(1)) : size === 2 ? view.getUint16(step(2)) : view.getUint32(step(4));
  const raw = (length: number) => {
    const from = step(length);
    // slice would silently return fewer bytes than announced, so the end is checked here. The
    // DataView getters throw a RangeError by themselves.
    if (place > bytes.length) throw new RangeError('The message ends too soon');
    return bytes.slice(from, place);
  };
  const text = (length: number) => new TextDecoder().decode(raw(length));
  const list = (length: number) => {
    const items: unknown[] = [];
    // Each read takes at least one byte or throws, so a length larger than the message cannot keep
    // the loop running.
    while (items.length < length) items.push(read());
    return items;
  };
  const map = (length: number) => {
    const fields: [string, unknown][] = [];
    // Arguments are evaluated from left to right, which reads the name before its value. Names
    // that are numbers become text.
    while (fields.length < length) fields.push([String(read()), read()]);
    return Object.fromEntries(fields);
  };
  /** Other programs have kinds of their own, such as one for what is undefined. */
  const extension = (length: number) => void raw(length + 1);

  function read(): unknown {
    const code = view.getUint8(step(1));
    // The tests up to 0xc0 rely on their rising order. Each range holds its count in the code
    // itself: 0x83 is a map of three fields.
    if (code < 0x80) return code;
    if (code < 0x90) return map(code - 0x80);
    if (code < 0xa0) return list(code - 0x90);
    if (code < 0xc0) return text(code - 0xa0);
    if (code >= 0xe0) return code - 0x100;
    switch (code) {
      case 0xc0:
        return null;
      case 0xc2:
      case 0xc3:
        return code === 0xc3;
      case 0xc4:
      case 0xc5:
      case 0xc6:
        // The distance from the first code gives the width of the length: 0xc5 is 1 away, so 2 **
        // 1 = 2 bytes.
        return raw(count(2 ** (code - 0xc4)));
      case 0xc7:
      case 0xc8:
      case 0xc9:
        return extension(count(2 ** (code - 0xc7)));
      case 0xca:
        return view.getFloat32(step(4));
      case 0xcb:
        return view.getFloat64(step(8));
      case 0xcc:
      case 0xcd:
      case 0xce:
        return count(2 ** (code - 0xcc));
      case 0xcf:
        // Integers beyond 2 ** 53 are rounded to the nearest double here.
        return Number(view.getBigUint64(step(8)));
      case 0xd0:
        return view.getInt8(step(1));
      case 0xd1:
        return view.getInt16(step(2));
      case 0xd2:
        return view.getInt32(step(4));
      case 0xd3:
        return Number(view.getBigInt64(step(8)));
      case 0xd9:
      case 0xda:
      case 0xdb:
        return text(count(2 ** (code - 0xd9)));
      case 0xdc:
      case 0xdd:
        // Lists have no code with a one-byte length, so the base is one lower: 0xdc gives 2 bytes,
        // 0xdd gives 4. Maps below do the same.
        return list(count(2 ** (code - 0xdb)));
      case 0xde:
      case 0xdf:
        return map(count(2 ** (code - 0xdd)));
      case 0xc1:
        throw new TypeError('The message has a code that means nothing');
      default:
        // What remains is 0xd4 to 0xd8, extensions of 1, 2, 4, 8 or 16 bytes. They are skipped
        // along with their type byte and read as undefined.
        return extension(2 ** (code - 0xd4));
    }
  }
  return read();
}
