import type { ComponentProps } from 'react';

import { showSheet } from '../Content/showSheet';
import { ContentSettingsModal } from './ContentSettingsModal';

export const openContentSettingsModal = (
  contentId: string,
  contentType: ComponentProps<typeof ContentSettingsModal>['contentType'],
  onSaved?: ComponentProps<typeof ContentSettingsModal>['onSaved'],
) => showSheet(<ContentSettingsModal contentId={contentId} contentType={contentType} onSaved={onSaved} />);
