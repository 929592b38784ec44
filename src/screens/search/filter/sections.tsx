import { View } from 'react-native';

import type { PostType } from '../../../api/contentTypes';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { through } from '../../../baseComponents/through';
import { AvatarV45 } from '../../../baseComponents/v4.5/Avatar/AvatarV45';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { CheckBoxListItemWrapper } from '../../../baseComponents/v4.5/CheckBoxListItem/CheckBoxListItemWrapper';
import { Chip } from '../../../baseComponents/v4.5/Chip/Chip';
import { RowPress } from '../../../baseComponents/v4.5/Selection/RowPress';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { GroupName } from '../../../components/Content/GroupName';
import { type TextKey, useT } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { type SearchFilter, useSearchStore } from '../../../store/content/searchStore';
import { SectionContainer, SelectionBox } from './SectionContainer';

interface SectionProps {
  searchScreenKey: string;
}

/** One field of what the page changes, and how to change it. */
function useField<Name extends keyof SearchFilter>(searchScreenKey: string, name: Name) {
  const value = useSearchStore((state) => state.search[searchScreenKey]?.tempFilter?.[name]);
  const change = (changes: SearchFilter) =>
    useSearchStore.getState().actions.updateTempFilterByScreenKey(searchScreenKey, changes);
  return [value, change] as const;
}

const contentTypes: { value: PostType; text: TextKey }[] = [
  { value: 'POST', text: 'search:filter_post' },
  { value: 'ARTICLE', text: 'search:filter_article' },
  { value: 'SERIES', text: 'search:filter_series' },
];

export function SearchFilterContentTypeSection({ searchScreenKey }: SectionProps) {
  const t = useT();
  const [chosen = [], change] = useField(searchScreenKey, 'contentType');
  return (
    <SectionContainer title="search:filter_content_type">
      <View>
        {contentTypes.map(({ value, text }) => {
          const isChecked = chosen.includes(value);
          const onToggle = () =>
            change({
              contentType: isChecked ? chosen.filter((one) => one !== value) : [...chosen, value],
            });
          return (
            <RowPress key={value} onPress={onToggle}>
              <CheckBoxListItemWrapper.CheckBox
                title={t(text)}
                style={{ minHeight: 44 }}
                checkBoxProps={{ isChecked, onToggle }}
              />
            </RowPress>
          );
        })}
      </View>
    </SectionContainer>
  );
}

export function SearchFilterGroupSection({ searchScreenKey }: SectionProps) {
  const t = useT();
  const [group, change] = useField(searchScreenKey, 'group');
  const [isAll = false] = useField(searchScreenKey, 'isSelectAllInnerGroups');
  return (
    <SectionContainer title="search:group">
      <SelectionBox
        testID="search.filter.group"
        placeholder="search:select_group_placeholder"
        isShowCaret
        onPress={() => rootNavigation.navigate('search-filter-group', { searchScreenKey })}
      >
        {group && (
          <View style={[through, tw('flex-row items-center gap-small pl-base')]}>
            <View style={[{ pointerEvents: 'none' }, tw('flex-1 flex-row items-center gap-small')]}>
              <AvatarV45 source={group.icon} customSize={24} isCircle={false} />
              <GroupName group={group} variant="bodyMRegular" className="shrink" />
            </View>
            <ButtonV45
              ignoreInternet
              aria-label={`${t('common:text_remove')} ${group.name ?? ''}`}
              className="size-11 items-center justify-center"
              onPress={() => change({ group: undefined, isSelectAllInnerGroups: false })}
            >
              <Icon icon="Xmark" size={16} tintColor={colorTokens.colorIconDefault} />
            </ButtonV45>
          </View>
        )}
      </SelectionBox>
      <CheckBoxListItemWrapper.Switch
        title={t('search:selected_all_inner_group')}
        style={{ minHeight: 44 }}
        switchProps={{
          isChecked: isAll,
          disabled: !group,
          onValueChanged: (isSelectAllInnerGroups) => change({ isSelectAllInnerGroups }),
        }}
      />
    </SectionContainer>
  );
}

interface ChipsProps {
  items: { id: string; label?: string; avatar?: string | null }[];
  onRemove: (id: string) => void;
}

const Chips = ({ items, onRemove }: ChipsProps) => (
  <View style={[through, tw('flex-row flex-wrap gap-small p-small')]}>
    {items.map(({ id, label, avatar }) => (
      <Chip
        key={id}
        size="medium"
        text={label}
        avatarUri={avatar ?? undefined}
        onClose={() => onRemove(id)}
        style={{ maxWidth: '100%' }}
      />
    ))}
  </View>
);

export function SearchFilterTagsSection({ searchScreenKey }: SectionProps) {
  const [tags = [], change] = useField(searchScreenKey, 'tags');
  return (
    <SectionContainer title="search:tags">
      <SelectionBox
        testID="search.filter.tags"
        placeholder="search:select_tag_placeholder"
        onPress={() => rootNavigation.navigate('search-filter-tags', { searchScreenKey })}
      >
        {tags.length > 0 && (
          <Chips
            items={tags.map((name) => ({ id: name, label: name }))}
            onRemove={(name) => change({ tags: tags.filter((tag) => tag !== name) })}
          />
        )}
      </SelectionBox>
    </SectionContainer>
  );
}

export function SearchFilterTopicsSection({ searchScreenKey }: SectionProps) {
  const [topics = [], change] = useField(searchScreenKey, 'topics');
  return (
    <SectionContainer title="search:topics">
      <SelectionBox
        testID="search.filter.topics"
        placeholder="search:select_topic_placeholder"
        onPress={() => rootNavigation.navigate('search-filter-topics', { searchScreenKey })}
      >
        {topics.length > 0 && (
          <Chips
            items={topics.map(({ id, name }) => ({ id, label: name }))}
            onRemove={(id) => change({ topics: topics.filter((topic) => topic.id !== id) })}
          />
        )}
      </SelectionBox>
    </SectionContainer>
  );
}

export function SearchFilterCreatedBySection({ searchScreenKey }: SectionProps) {
  const [createdBy = [], change] = useField(searchScreenKey, 'createdBy');
  return (
    <SectionContainer title="search:filter_created_by">
      <SelectionBox
        testID="search.filter.users"
        placeholder="search:select_created_by_placeholder"
        onPress={() => rootNavigation.navigate('search-filter-users', { searchScreenKey })}
      >
        {createdBy.length > 0 && (
          <Chips
            items={createdBy.map(({ id, fullname, avatar }) => ({ id, label: fullname, avatar }))}
            onRemove={(id) => change({ createdBy: createdBy.filter((user) => user.id !== id) })}
          />
        )}
      </SelectionBox>
    </SectionContainer>
  );
}
