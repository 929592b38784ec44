import { View } from 'react-native';

import { Chip } from '../../baseComponents/v4.5/Chip/Chip';
import { tw } from '../../baseComponents/v4.5/tw';
import { useCreateCommunity } from '../../store/groups/createCommunityStore';

const most = 3;

export function Categories() {
  const { categories, selectedCategories: chosen, actions } = useCreateCommunity();
  return (
    <View style={tw('flex-row flex-wrap justify-center gap-small')}>
      {categories.map((category) => {
        const isChosen = chosen.some(({ key }) => key === category.key);
        return (
          <Chip
            key={category.key}
            size="medium"
            closable={false}
            text={category.label}
            active={isChosen}
            disabled={!isChosen && chosen.length >= most}
            onPress={() =>
              isChosen
                ? actions.removeSelectedCategory(category)
                : actions.setSelectedCategory([...chosen, category])
            }
          />
        );
      })}
    </View>
  );
}
