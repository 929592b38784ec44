import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';

import type { ContentRecord } from '../../../api/contentTypes';
import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { RowPress } from '../../../baseComponents/v4.5/Selection/RowPress';
import { tw } from '../../../baseComponents/v4.5/tw';
import { postsSelector } from '../../../store/content/postsSelector';
import { usePostsStore } from '../../../store/content/postsStore';
import { useYourContentManagementStore } from '../../../store/content/yourContentManagementStore';
import { YourContentItemSummaryView } from './YourContentItemSummaryView';

const empty: ContentRecord = { id: '' };

/** The content of a card, which leaves the lists once it is known to be gone. */
export function useItem(contentId: string) {
  const data = usePostsStore(postsSelector.getPost(contentId, empty)) ?? empty;
  const isGone = Boolean(data.deleted);
  useEffect(() => {
    if (isGone) useYourContentManagementStore.getState().actions.removeContent(contentId);
  }, [isGone, contentId]);
  return data;
}

interface ItemCardProps {
  data: ContentRecord;
  header: ReactNode;
  /** Who or where, between header and content. */
  children?: ReactNode;
  onPress?: () => void;
}

/** One content of the member's own. */
export function ItemCard({ data, header, children, onPress }: ItemCardProps) {
  const card = (
    <View
      testID="your_content.item"
      style={tw(
        'mx-large rounded-lg border border-colorBorderDivider bg-colorBackgroundPrimary overflow-hidden',
      )}
    >
      {header}
      <View style={tw('px-large pb-large gap-base')}>
        {children}
        <TouchableFade role={onPress ? 'link' : 'none'} disabled={!onPress} onPress={onPress}>
          <YourContentItemSummaryView content={data} />
        </TouchableFade>
      </View>
    </View>
  );
  // All of it takes the press; keyboards and readers stop at the link in it.
  return onPress ? <RowPress onPress={onPress}>{card}</RowPress> : card;
}
