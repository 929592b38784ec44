import type { ReactNode } from 'react';

import type { TextKey, Translate } from '../../locales/i18n';
import { cutText } from '../../utils/cutText';

export interface ContentProps {
  /** The content is a key of the texts. */
  useI18n?: boolean;
  /** The longest text before it is cut, in UTF-16 units. */
  maxLength?: number;
  children?: ReactNode;
}

export function contentOf({ useI18n, maxLength = 0, children }: ContentProps, t: Translate): ReactNode {
  const content = useI18n && typeof children === 'string' ? t(children as TextKey) : children;
  return maxLength > 0 && typeof content === 'string' && content.length > maxLength
    ? cutText(content, maxLength)
    : content;
}
