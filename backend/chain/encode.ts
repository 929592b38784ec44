// Writes call data in hex, for the many payments of the past: the chain's library takes milliseconds for each.

/** Text stands for a value of one word, a record for one of any length, which is written behind the words. */
export type Part = string | { long: string };

export const word = (value: bigint | number | string) => BigInt(value).toString(16).padStart(64, '0');

export function encode(parts: Part[]) {
  let [head, tail] = ['', ''];
  for (const part of parts) {
    if (typeof part === 'string') head += part;
    else {
      head += word(parts.length * 32 + tail.length / 2);
      tail += part.long;
    }
  }
  return head + tail;
}

/** Of hex text with or without "0x". */
export function bytes(hex: string): Part {
  const digits = hex.replace(/^0x/, '');
  return { long: word(digits.length / 2) + digits.padEnd(Math.ceil(digits.length / 64) * 64, '0') };
}
export const text = (value: string) => bytes(Buffer.from(value).toString('hex'));
export const list = (parts: Part[]): Part => ({ long: word(parts.length) + encode(parts) });
export const record = (parts: Part[]): Part => ({ long: encode(parts) });
