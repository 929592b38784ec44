import { readFileSync } from 'node:fs';

const known = 'hermes-v260318099.0.5';
const brought = readFileSync('node_modules/react-native/sdks/.hermesv1version', 'utf8').trim();
if (brought !== known) {
  throw new Error(
    `React Native brings the engine ${brought}, and phones/engine.ts says what ${known} lacks. See what has changed, there and for "lib" in tsconfig.json.`,
  );
}

/**
 * What Node has and the phones' engine lacks: without it, scripts fail here as they do on a phone.
 * Nobody can take away `Symbol.species`, `unscopables` and `dispose`.
 */
const lacking = `
  Array[Symbol.species]
  Array.prototype[Symbol.unscopables]
  Promise.prototype[Symbol.toStringTag]
  RegExp[Symbol.species]
  ArrayBuffer[Symbol.species]
  Map[Symbol.species]
  Set[Symbol.species]
  Iterator.prototype[Symbol.dispose]
  TypedArray[Symbol.species]
  Atomics
  SuppressedError
  DisposableStack
  AsyncDisposableStack
  Float16Array
  SharedArrayBuffer
  WebAssembly
  Array.fromAsync
  Array.prototype.toSorted
  String.prototype.anchor
  String.prototype.big
  String.prototype.blink
  String.prototype.bold
  String.prototype.fontcolor
  String.prototype.fontsize
  String.prototype.fixed
  String.prototype.italics
  String.prototype.link
  String.prototype.small
  String.prototype.strike
  String.prototype.sub
  String.prototype.sup
  RegExp.escape
  RegExp.prototype.unicodeSets
  RegExp.prototype.compile
  Error.stackTraceLimit
  JSON.rawJSON
  JSON.isRawJSON
  Math.f16round
  Intl.supportedValuesOf
  Intl.PluralRules
  Intl.RelativeTimeFormat
  Intl.ListFormat
  Intl.Locale
  Intl.DisplayNames
  Intl.Segmenter
  Intl.DurationFormat
  Intl.DateTimeFormat.prototype.formatRange
  Intl.DateTimeFormat.prototype.formatRangeToParts
  Intl.NumberFormat.prototype.formatRange
  Intl.NumberFormat.prototype.formatRangeToParts
  ArrayBuffer.prototype.maxByteLength
  ArrayBuffer.prototype.resizable
  ArrayBuffer.prototype.resize
  ArrayBuffer.prototype.transfer
  ArrayBuffer.prototype.transferToFixedLength
  DataView.prototype.getFloat16
  DataView.prototype.setFloat16
  TypedArray.prototype.toReversed
  TypedArray.prototype.toSorted
  TypedArray.prototype.with
`;

/** Runs in a phone's realm before its scripts. */
export const withoutLacking = `{
  const TypedArray = Object.getPrototypeOf(Uint8Array);
  ${lacking.trim().replaceAll(/.+/g, 'delete $&;')}
  // What it finds has no named groups.
  const { matchAll } = String.prototype;
  String.prototype.matchAll = function (pattern) {
    return matchAll.call(this, pattern).map((found) => Object.assign(found, { groups: undefined }));
  };
}`;
