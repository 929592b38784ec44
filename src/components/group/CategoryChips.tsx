import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';

import { LoadingIndicator } from '../../baseComponents/Spinner/LoadingIndicator';
import { Chip } from '../../baseComponents/v4.5/Chip/Chip';
import { tw } from '../../baseComponents/v4.5/tw';
import { useCreateCommunity } from '../../store/groups/createCommunityStore';
import { LoadFailed } from '../List/LoadFailed';

const most = 3;

interface CategoryChipsProps {
  /** The keys, in the order in which they were chosen. */
  chosen: string[];
  onChange: (chosen: string[]) => void;
  isCentered?: boolean;
  /** Nothing can be changed any more. */
  isFixed?: boolean;
}

/** An earlier load has brought none. */
function MissingCategories() {
  const [isLoading, setLoading] = useState(true);
  const { getCommunityConfig } = useCreateCommunity.getState().actions;
  const load = () => getCommunityConfig(false, () => {}).then(() => setLoading(false));
  const begin = useEffectEvent(() => void load());
  useEffect(() => begin(), []);
  const retry = () => {
    setLoading(true);
    void load();
  };
  return isLoading ? <LoadingIndicator /> : <LoadFailed onRetry={retry} />;
}

/** The categories that a community can have, as chips. */
export function CategoryChips({ chosen, onChange, isCentered, isFixed }: CategoryChipsProps) {
  const categories = useCreateCommunity((state) => state.categories);
  if (!categories.length) return <MissingCategories />;
  return (
    <View style={[tw('flex-row flex-wrap gap-small'), isCentered && tw('justify-center')]}>
      {categories.map(({ key, label }) => {
        const isChosen = chosen.includes(key);
        return (
          <Chip
            key={key}
            size="medium"
            closable={false}
            text={label}
            active={isChosen}
            disabled={!isChosen && (isFixed || chosen.length >= most)}
            onPress={() => {
              if (!isFixed) onChange(isChosen ? chosen.filter((other) => other !== key) : [...chosen, key]);
            }}
          />
        );
      })}
    </View>
  );
}
