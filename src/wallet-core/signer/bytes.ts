/**
 * Turns bytes into base64, hex and UTF-8 text and back, and joins byte arrays into one, so that
 * keys, envelopes and shards can be kept and sent as strings.
 */
const letters = (bytes: Uint8Array) => Array.from(bytes, (byte) => String.fromCharCode(byte)).join('');

export const toBase64 = (bytes: Uint8Array | ArrayBuffer) => btoa(letters(new Uint8Array(bytes)));

/** Also reads the alphabet of addresses. */
export const fromBase64 = (text: string) =>
  Uint8Array.from(atob(text.replaceAll('-', '+').replaceAll('_', '/')), (letter) => letter.charCodeAt(0));

/**
 * Without the padding the borders between bytes would be lost: 1 and 16 give '0110', not '110'.
 */
export const toHex = (bytes: Uint8Array) =>
  Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');

export const toBytes = (text: string) => new TextEncoder().encode(text);
export const toText = (bytes: Uint8Array | ArrayBuffer) => new TextDecoder().decode(bytes);

export function join(...parts: Uint8Array[]) {
  const whole = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  let offset = 0;
  for (const part of parts) {
    whole.set(part, offset);
    offset += part.length;
  }
  return whole;
}
