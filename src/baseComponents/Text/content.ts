import type { ReactNode } from 'react';

import type { TextKey, Translate } from '../../locales/i18n';

export interface ContentProps {
  /** The content is a key of the texts. */
  useI18n?: boolean;
  /** The longest text before it is cut, in UTF-16 units. */
  maxLength?: number;
  children?: ReactNode;
}

const isFirstHalf = (unit: number) => unit >= 0xd800 && unit <= 0xdbff;

/** A cut never leaves half a character behind. */
function cut(text: string, maxLength: number) {
  const end = isFirstHalf(text.charCodeAt(maxLength - 1)) ? maxLength - 1 : maxLength;
  return `${text.slice(0, end)}...`;
}

export function contentOf({ useI18n, maxLength = 0, children }: ContentProps, t: Translate): ReactNode {
  const content = useI18n && typeof children === 'string' ? t(children as TextKey) : children;
  return maxLength > 0 && typeof content === 'string' && content.length > maxLength
    ? cut(content, maxLength)
    : content;
}
