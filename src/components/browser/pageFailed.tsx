import { tw } from '../../baseComponents/v4.5/tw';
import { LoadFailed } from '../List/LoadFailed';

/** Covers a page that could not be loaded. */
export const pageFailed = (retry: () => void) => (
  <LoadFailed onRetry={retry} style={tw('absolute inset-0 bg-colorBackgroundPrimary')} />
);
