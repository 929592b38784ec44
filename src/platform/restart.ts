import { reloadAppAsync } from 'expo';

/** Starts the app's scripts anew. */
export const restart = () => void reloadAppAsync().catch(() => undefined);
