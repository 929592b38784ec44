/*
 * Draws one row of a community's tags: a name that opens a search for the tag, and a menu for
 * those who may change it. The row is given only ids and reads the tag, the right and the
 * community from their stores, so a renamed tag shows up here without a new list.
 */
import { View } from 'react-native';

import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { IconButtonComponent } from '../../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useSpoken } from '../../../locales/spoken';
import { rootNavigation } from '../../../navigation/navigation';
import { useCommunitiesStore } from '../../../store/groups/communitiesStore';
import { showTagMenu } from './showTagMenu';
import { useTagsStore } from './tagsStore';

interface TagItemProps {
  id: string;
  communityId: string;
}

/** A tag of a community. Members find its contents behind it. */
export function TagItem({ id, communityId }: TagItemProps) {
  const spoken = useSpoken();
  const tag = useTagsStore((state) => state.tags[id]);
  // Undefined until the right has been loaded, which hides the menu just as a refusal does.
  const canChange = useTagsStore((state) => state.communityCUDTagPermissions[communityId]);
  const community = useCommunitiesStore((state) => state.data[communityId]);
  // An id without a record draws an empty view. The hooks have to stay above this return, since
  // their number must not differ between renders.
  if (!tag) return <View />;
  const search = () => {
    if (!community) return;
    const { name, icon, isLinkedNft, groupId } = community;
    // The search is given the community's root group, by groupId, but under the community's own
    // name and icon.
    rootNavigation.push('search-main', { tag, group: { id: groupId, name, icon, isLinkedNft } });
  };
  // A community that isn't loaded counts as not joined; the name is then plain text that can't be
  // pressed.
  const isMember = community?.joinStatus === 'JOINED';
  const label = tag.name.toUpperCase();
  // The menu needs both the right and a totalUsed of exactly 0, so a tag with one use has none.
  // The minimum height of 52 matches the rowHeight that the list of tags is given.
  return (
    <View
      style={[
        tw('flex-row items-center mx-large pl-large pr-small rounded-lg bg-colorBackgroundPrimary'),
        { minHeight: 52 },
      ]}
    >
      <TouchableFade
        role={isMember ? 'link' : 'none'}
        disabled={!isMember}
        onPress={search}
        style={[tw('flex-1 justify-center'), { minHeight: 52 }]}
      >
        <TextComponentV45 testID="tag_item.name" variant="bodyMMedium" numberOfLines={1}>
          {label}
        </TextComponentV45>
      </TouchableFade>
      {canChange && tag.totalUsed === 0 && (
        <IconButtonComponent.Quaternary
          icon="iconEllipsisVertical"
          aria-label={`${spoken('menu')} ${label}`}
          onPress={() => showTagMenu(communityId, tag)}
        />
      )}
    </View>
  );
}
