import { useFocusEffect } from '@react-navigation/native';
import { type ReactElement, useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, View } from 'react-native';

import { Icon } from '../../baseComponents/Icon/Icon';
import { HeaderV45 } from '../../baseComponents/v4.5/Header/HeaderV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { showSheet } from '../../components/Content/showSheet';
import {
  CONTENT_TYPE_FILTERS_INCLUDE_ALL,
  ContentFilter,
} from '../../components/ContentFilter/ContentFilter';
import { useRefill } from '../../components/List/useRefill';
import { AppConfig } from '../../config/appConfig';
import { ContentFeed, getParamsContentFeed } from '../../config/feedFilters';
import { type TextKey, useT } from '../../locales/i18n';
import type { ScreenProps } from '../../navigation/routeParams';
import { useContentManagementStore } from '../../store/content/compose/contentManagementStore';
import { useReportContentStore } from '../../store/content/reportContentStore';
import {
  useYourContentManagementStore,
  type YourContentManagementType,
} from '../../store/content/yourContentManagementStore';
import { useModalStore } from '../../store/modalStore';
import { emptyList } from '../../store/pagedList';
import { YourContentDraftItem } from './items/YourContentDraftItem';
import { YourContentHiddenItem } from './items/YourContentHiddenItem';
import { YourContentPublishedItem } from './items/YourContentPublishedItem';
import { YourContentScheduledItem } from './items/YourContentScheduledItem';
import { OwnList } from './OwnList';

interface Look {
  title: TextKey;
  /** Says how many there are. */
  subtitle?:
    | 'menu:content_management.draft_contents_subtitle'
    | 'menu:content_management.scheduled_contents_subtitle';
  count?: 'CONTENT_DRAFT' | 'CONTENT_SCHEDULED';
  nothing: { title?: TextKey; subtitle: TextKey };
  draw: (id: string) => ReactElement;
}

const looks: Record<YourContentManagementType, Look> = {
  DRAFT: {
    title: 'post:button_draft',
    subtitle: 'menu:content_management.draft_contents_subtitle',
    count: 'CONTENT_DRAFT',
    nothing: {
      title: 'menu:content_management.all_published_away',
      subtitle: 'menu:content_management.you_dont_have_any_drafted_contents',
    },
    draw: (id) => <YourContentDraftItem key={id} contentId={id} />,
  },
  SCHEDULED: {
    title: 'your_content:title_scheduled',
    subtitle: 'menu:content_management.scheduled_contents_subtitle',
    count: 'CONTENT_SCHEDULED',
    nothing: {
      title: 'menu:content_management.all_published_away',
      subtitle: 'menu:content_management.you_dont_have_any_scheduled_contents',
    },
    draw: (id) => <YourContentScheduledItem key={id} contentId={id} />,
  },
  PUBLISHED: {
    title: 'your_content:title_published',
    nothing: { subtitle: 'menu:content_management.you_dont_have_any_published_contents' },
    draw: (id) => <YourContentPublishedItem key={id} contentId={id} />,
  },
  HIDDEN: {
    title: 'menu:content_management.hidden_contents',
    nothing: {
      title: 'menu:content_management.no_reported_content',
      subtitle: 'menu:content_management.this_looks_great_keep_up_the_good_works',
    },
    draw: (id) => <YourContentHiddenItem key={id} contentId={id} />,
  },
};

const count = () => void useContentManagementStore.getState().actions.getTotalContents();

const DraftsAreFull = () => (
  <View
    role="status"
    style={tw(
      'flex-row items-center gap-small rounded-lg bg-colorNotificationWarningShade mx-large mb-base p-base',
    )}
  >
    <Icon icon="iconWarningV45" size={20} tintColor={colorTokens.colorIconWarning} />
    <TextComponentV45
      variant="bodySRegular"
      useI18n
      color={colorTokens.colorTextBodyWarning}
      className="flex-1"
    >
      your_content:notice_delete_content_draft_full
    </TextComponentV45>
  </View>
);

/** The member's own contents of one type: drafts, scheduled, published, or hidden after reports. */
export function YourContentManagementScreen({ route }: ScreenProps<'your-content-management'>) {
  const t = useT();
  const { type = 'DRAFT' } = route.params ?? {};
  const { title, subtitle, count: counted, nothing, draw } = looks[type] ?? looks.DRAFT;
  const [filter, setFilter] = useState<ContentFeed>(ContentFeed.ALL);
  const amount = useContentManagementStore((state) => (counted ? state.contentCountsByType[counted] : 0));
  // The lists are those of the type that was asked for last, maybe by another page above this one.
  const own = useYourContentManagementStore(({ contents, currentType = type }) =>
    currentType === type ? contents[filter] : emptyList,
  );
  const hidden = useReportContentStore((state) => state.reportedFeed.CONTENT);

  const load = (isRefresh: boolean, isNew = false) => {
    count();
    if (type === 'HIDDEN') {
      const { getReportedContents } = useReportContentStore.getState().actions;
      const mode = isNew ? 'reloading' : isRefresh ? 'refreshing' : 'fetchingMore';
      void getReportedContents(mode, getParamsContentFeed(filter));
    } else {
      void useYourContentManagementStore.getState().actions.getYourContents(type, filter, isRefresh);
    }
  };
  const begin = useEffectEvent(() => load(true, true));
  useEffect(() => begin(), [type, filter]);
  useFocusEffect(count);
  const slot = type === 'HIDDEN' ? hidden : own;
  useRefill(slot, () => load(true));
  const isNothing = !slot.ids.length && !slot.hasNextPage;
  useEffect(() => () => useYourContentManagementStore.getState().reset(), []);

  const openFilter = () => {
    Keyboard.dismiss();
    showSheet(
      <ContentFilter
        type="radio"
        contentTypeFiltersDataSource={CONTENT_TYPE_FILTERS_INCLUDE_ALL.filter(
          ({ id }) => type === 'PUBLISHED' || id !== 'SERIES',
        )}
        selectedContentTypeFilters={[filter]}
        onSubmit={([chosen = ContentFeed.ALL]) => {
          useModalStore.getState().actions.hideModal();
          setFilter(chosen);
        }}
      />,
    );
  };
  return (
    <View style={tw('flex-1 bg-colorBackgroundSurface')}>
      <HeaderV45
        disableInsetTop={false}
        headerTitle={{
          title: { text: t(title) },
          // Before they are counted the line only keeps its place.
          subtitle: subtitle && { text: amount || isNothing ? t(subtitle, { amount }) : ' ' },
        }}
        rightAction={[
          {
            type: 'icon',
            iconType: 'iconFilter',
            label: t('home:newsfeed_search.filter'),
            testID: 'your_content.filter',
            onPress: openFilter,
          },
        ]}
        additionalView={type === 'DRAFT' && amount >= AppConfig.maxDrafts && <DraftsAreFull />}
      />
      <OwnList
        key={`${type} ${filter}`}
        testID="your_content.list"
        slot={slot}
        load={load}
        renderItem={draw}
        nothing={nothing}
      />
    </View>
  );
}
