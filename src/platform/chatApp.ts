import { chatSchemes } from '../config/linkPrefixes';
import { links } from './links';

/** Whether the companion chat app answers to its links. */
export const isAppChatInstalled = () => links.canOpen(chatSchemes.PREFIX_DEEPLINK).catch(() => false);
