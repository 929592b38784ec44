import type { ReactNode } from 'react';

import { definePorts } from '../utils/ports';

/** What shared controls show of features that stand further out. Filled once, when the app starts. */
export const basePorts = definePorts('baseComponents', {
  /** The way to the companion chat app, with what is unread there. */
  renderChatButton: (_props: { testID?: string; onPress?: () => void; classNameBadge?: string }): ReactNode =>
    null,
});
