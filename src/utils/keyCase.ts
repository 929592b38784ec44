const toCamel = (key: string) =>
  key.replace(/(?<=[a-zA-Z0-9])_([a-z0-9])/g, (_, next: string) => next.toUpperCase());
const toSnake = (key: string) =>
  /^[a-z]/.test(key) ? key.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`) : key;

/** The services use the same few hundred keys over and over, but a body may hold any number of others. */
function remembered(convert: (key: string) => string) {
  let known = new Map<string, string>();
  return (key: string) => {
    const found = known.get(key);
    if (found !== undefined) return found;
    const converted = convert(key);
    if (known.size >= 2000) known = new Map();
    known.set(key, converted);
    return converted;
  };
}
const camelKey = remembered(toCamel);
const snakeKey = remembered(toSnake);

const isRecord = (value: object) => {
  const prototype: unknown = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
};

function convert(value: unknown, convertKey: (key: string) => string, leaveBelow?: string): unknown {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) return value.map((item) => convert(item, convertKey, leaveBelow));
  if (!isRecord(value)) return value; // a form, a file, a date
  const converted: Record<string, unknown> = {};
  for (const key of Object.keys(value)) {
    if (key === '__proto__') continue; // would give the copy other members than its own
    const name = convertKey(key);
    const member = (value as Record<string, unknown>)[key];
    converted[name] = name === leaveBelow ? member : convert(member, convertKey, leaveBelow);
  }
  return converted;
}

/**
 * Keys of an answer as the app writes them, at every depth. Keys that are values stay as they are:
 * ids and upper-case names by their form, the names of reactions because they lie below `reactionsCount`.
 */
export const toCamelCase = (value: unknown) => convert(value, camelKey, 'reactionsCount');

/** Turns the keys of socket messages into camelCase. Every key counts there. */
export const toCamelCaseThroughout = (value: unknown) => convert(value, camelKey);

/** Keys as most services write them. */
export const toSnakeCase = (value: unknown) => convert(value, snakeKey);
