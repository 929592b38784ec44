import { Share } from 'react-native';

/** Opens the system's sheet for passing a link on. What comes of it is the member's own business. */
export const shareLink = (url: string, title?: string) =>
  void Share.share({ message: url, url, title }).catch(() => undefined);
