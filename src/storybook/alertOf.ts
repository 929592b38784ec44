import { systemAlert } from '../platform/systemAlert';

/** A handler that only says that it was called. */
export const alertOf = (text: string) => () => systemAlert(text);

/** An alert that also says what it was given. */
export const alertWith = (text: string) => (value?: unknown) => systemAlert(`${text}${String(value)}`);
