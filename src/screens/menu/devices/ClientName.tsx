/*
 * Prints the browser and system of a known client with a lighter word between them, and the plain
 * name of any other.
 */
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { useT } from '../../../locales/i18n';
import { type Client, clientOf } from './deviceTexts';

/** "Chrome on Windows", or what a phone says of itself. */
export function ClientName(client: Client) {
  const t = useT();
  // The empty strings come first, so what clientOf returns replaces them and a field it leaves out
  // prints as nothing. A missing isKnown counts as not known.
  const { name, browserName, osName, isKnown } = {
    name: '',
    browserName: '',
    osName: '',
    ...clientOf(client),
  };
  return (
    <TextComponentV45.BodyMSemiBold numberOfLines={2}>
      {isKnown ? browserName : name}
      {isKnown && <TextComponentV45.BodyMRegular>{` ${t('common:text_on')} `}</TextComponentV45.BodyMRegular>}
      {isKnown && osName}
    </TextComponentV45.BodyMSemiBold>
  );
}
