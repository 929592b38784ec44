import { systemAlert } from '../platform/systemAlert';

/** A handler that only says that it was called. */
export const alertOf = (text: string) => () => systemAlert(text);

/** One that says what it was given as well. */
export const alertWith = (text: string) => (value?: unknown) => systemAlert(`${text}${String(value)}`);
