import { Alert, Platform, Share } from 'react-native';

export const canShare = () => true;

/** Opens the system's sheet for passing a link on. What comes of it is the member's own business. */
export function shareLink(url: string, title?: string) {
  // iPhones pass on an address and a text both.
  const content = Platform.OS === 'ios' ? { url } : { message: url, title };
  void Share.share(content).catch(({ message }: Error) => Alert.alert(message));
}
