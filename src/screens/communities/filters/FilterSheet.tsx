import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';

import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useCreateCommunity } from '../../../store/groups/createCommunityStore';
import { useModalStore } from '../../../store/modalStore';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { ChipRow } from './ChipRow';

const all = { key: '', label: 'communities:discover.filter_communities.category.all' };

/** The categories of communities, and all of them. */
export function CategoryChips(props: { selected: string; onSelect: (key: string) => void }) {
  const categories = useCreateCommunity((state) => state.categories);
  useEffect(() => void useCreateCommunity.getState().actions.getCommunityConfig(), []);
  return (
    <ChipRow
      {...props}
      title="communities:discover.filter_communities.text_category"
      choices={[all, ...categories]}
    />
  );
}

export const trackFilter = (location: string, category: string) =>
  trackEvent({
    event: TrackingEvent.CATEGORY_FILTERED,
    properties: { location, category: category || 'ALL' },
  });

interface FilterSheetProps {
  title: string;
  onApply: () => void;
  children: ReactNode;
}

/** What a sheet of filters has around its choices. Nothing counts until it is applied. */
export function FilterSheet({ title, onApply, children }: FilterSheetProps) {
  const apply = () => {
    onApply();
    useModalStore.getState().actions.hideModal();
  };
  return (
    <View style={tw('px-large pb-large gap-large')}>
      <TextComponentV45 variant="h4SemiBold" useI18n role="heading">
        {title}
      </TextComponentV45>
      {children}
      <ButtonV45.Primary size="large" useI18n onPress={apply} testID="filter.apply">
        communities:discover.filter_communities.btn_apply
      </ButtonV45.Primary>
    </View>
  );
}
