/** Reads JSON text; what is no text already comes back as it is, and what can't be read as nothing. */
// oxlint-disable-next-line typescript/no-explicit-any -- the caller knows what the text should hold
export function parseSafe<Value = any>(value: unknown): Value | undefined {
  if (typeof value === 'object') return (value ?? undefined) as Value | undefined;
  if (!value) return undefined;
  try {
    return JSON.parse(String(value as string)) as Value;
  } catch {
    return undefined;
  }
}
