import { CategoryChips } from '../../components/group/CategoryChips';
import { useCreateCommunity } from '../../store/groups/createCommunityStore';

export function Categories({ isFixed }: { isFixed: boolean }) {
  const { categories, selectedCategories, actions } = useCreateCommunity();
  return (
    <CategoryChips
      isCentered
      isFixed={isFixed}
      chosen={selectedCategories.map(({ key }) => key)}
      onChange={(chosen) =>
        actions.setSelectedCategory(chosen.flatMap((key) => categories.find((one) => one.key === key) ?? []))
      }
    />
  );
}
