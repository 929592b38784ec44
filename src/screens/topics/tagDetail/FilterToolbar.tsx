import { type ComponentRef, useEffect, useRef } from 'react';
import { Platform, ScrollView } from 'react-native';

import { tw } from '../../../baseComponents/v4.5/tw';
import { showSheet } from '../../../components/Content/showSheet';
import { PillTabButton } from '../../../components/TabBar/PillTabButton';
import { useLanguage, useT } from '../../../locales/i18n';
import { getTextNameUserDisplay } from '../../../store/session/profileHelpers';
import { FilterCreateBySpecific } from './FilterCreateBySpecific';
import { FilterDate, getTextFilterDateDisplay } from './FilterDate';
import { closeSheet, FilterRow, FilterSheet } from './FilterSheet';
import { postTypeFilter, type TagFilter } from './tagFilter';

interface FilterToolbarProps {
  filter: TagFilter;
  onChange: (changes: Partial<TagFilter>) => void;
  /** The root group of the community whose contents are shown. */
  groupId?: string;
}

/** Narrows a list of contents by their kind, author and day. */
export function FilterToolbar({ filter, onChange, groupId }: FilterToolbarProps) {
  const t = useT();
  const language = useLanguage();
  const { postType, createdBy, datePosted } = filter;
  const row = useRef<ComponentRef<typeof ScrollView>>(null);
  // Android keeps the place of a row whose pills have become shorter.
  useEffect(() => {
    if (Platform.OS === 'android') row.current?.scrollTo({ x: 0, animated: true });
  }, [createdBy?.id]);
  const type = postTypeFilter.find(({ key }) => key === postType);
  const chooseType = () =>
    showSheet(
      <FilterSheet title="home:newsfeed_search.filter_post_type">
        {postTypeFilter.map(({ key, text }) => (
          <FilterRow
            key={key}
            label={t(text)}
            isChosen={key === postType}
            onPress={() => {
              closeSheet();
              onChange({ postType: key });
            }}
          />
        ))}
      </FilterSheet>,
    );
  const pills = [
    {
      name: 'postType',
      label: t(type?.text ?? 'home:newsfeed_search.filter_post_type'),
      choose: chooseType,
    },
    {
      name: 'createdBy',
      label: createdBy ? getTextNameUserDisplay(createdBy) : t('home:newsfeed_search.filter_post_by'),
      choose: () =>
        showSheet(
          <FilterCreateBySpecific
            selected={createdBy}
            groupId={groupId}
            onSelect={(creator) => onChange({ createdBy: creator })}
          />,
        ),
    },
    {
      name: 'datePosted',
      label: getTextFilterDateDisplay(datePosted, t, language),
      choose: () =>
        showSheet(<FilterDate range={datePosted} onSelect={(range) => onChange({ datePosted: range })} />),
    },
  ] as const;
  return (
    <ScrollView
      ref={row}
      horizontal
      bounces={false}
      showsHorizontalScrollIndicator={false}
      style={[tw('bg-colorBackgroundPrimary'), { flexGrow: 0 }]}
      contentContainerStyle={tw('px-large py-base gap-small')}
    >
      {pills.map(({ name, label, choose }) => (
        <PillTabButton
          key={name}
          testID={`tag_filter.${name}`}
          type={filter[name] ? 'primary' : 'neutral'}
          icon={filter[name] && 'Xmark'}
          onPressIcon={filter[name] && (() => onChange({ [name]: undefined }))}
          onPress={choose}
        >
          {label}
        </PillTabButton>
      ))}
    </ScrollView>
  );
}
