export interface Action {
  name: string;
  /** What the handler was given. */
  given: string;
}

function describe(value: unknown) {
  if (typeof value !== 'object' || value === null) return String(value);
  if (value instanceof Date) return value.toISOString();
  if ('nativeEvent' in value) return '';
  try {
    return JSON.stringify(value);
  } catch {
    return 'object'; // one that holds itself
  }
}

/**
 * The args, with an ear on those handlers that the story passes. None is added: a control without one has to stay dead.
 */
export const listenToArgs = (args: object, pattern: string, hear: (action: Action) => void): object =>
  Object.fromEntries(
    Object.entries(args).map(([name, value]: [string, unknown]) => {
      if (typeof value !== 'function' || !new RegExp(pattern).test(name)) return [name, value];
      const listening = (...given: unknown[]): unknown => {
        hear({ name, given: given.map(describe).filter(Boolean).join(', ') });
        return value(...given);
      };
      return [name, listening];
    }),
  );
