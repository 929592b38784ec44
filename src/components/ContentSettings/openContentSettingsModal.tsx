import type { ComponentProps } from 'react';

import { showSheet } from '../Content/showSheet';
import { ContentSettingsModal } from './ContentSettingsModal';

type Props = ComponentProps<typeof ContentSettingsModal>;

export const openContentSettingsModal = (
  contentId: string,
  contentType: Props['contentType'],
  options?: Pick<Props, 'onSaved' | 'unsaved'>,
) => showSheet(<ContentSettingsModal contentId={contentId} contentType={contentType} {...options} />);
