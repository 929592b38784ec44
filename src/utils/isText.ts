/** Whether a node of an article is a run of text. */
export const isText = (value: unknown): value is { text: string } =>
  typeof value === 'object' &&
  value !== null &&
  [Object.prototype, null].includes(Object.getPrototypeOf(value) as object | null) &&
  typeof (value as { text?: unknown }).text === 'string';
