import { useCallback, useEffect, useState } from 'react';
import { View } from 'react-native';

import { Icon } from '../../baseComponents/Icon/Icon';
import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { ArticleItem } from '../../components/Article/ArticleItem';
import { FeedList } from '../../components/FeedList/FeedList';
import { ListFooter } from '../../components/List/ListFooter';
import { LoadFailed } from '../../components/List/LoadFailed';
import { PostView } from '../../components/Post/PostView';
import { PostViewPlaceholder } from '../../components/Post/PostViewPlaceholder';
import { SeriesItem } from '../../components/Series/SeriesItem';
import { useSearchStore } from '../../store/content/searchStore';
import { emptyList } from '../../store/pagedList';

/** One content that was found, with what was searched for marked in it. */
function SearchResultItem({ id, screenKey }: { id: string; screenKey: string }) {
  const found = useSearchStore((state) => state.content[id]);
  const marked = useSearchStore((state) => state.search[screenKey]?.marked[id]);
  if (!found) return null;
  const data = { ...found, ...marked };
  if (data.type === 'ARTICLE') return <ArticleItem data={data} isLite />;
  if (data.type === 'SERIES') return <SeriesItem data={data} isLite />;
  return <PostView data={data} isLite pressNavigateToDetail testID="search.post" />;
}

/** `isKnown`: the search was answered. Before that it only keeps its place. */
function Banner({ screenKey, isKnown }: { screenKey: string; isKnown: boolean }) {
  const total = useSearchStore((state) => state.search[screenKey]?.totalResults ?? 0);
  return (
    <View
      aria-hidden={!isKnown}
      style={[tw('bg-colorBackgroundPrimary px-large py-base gap-tiny mb-large'), !isKnown && { opacity: 0 }]}
    >
      <View role="status" style={tw('flex-row gap-tiny')}>
        <TextComponentV45 variant="bodyMSemiBold" testID="search.total">{`${total}`}</TextComponentV45>
        <TextComponentV45 variant="bodyMRegular" useI18n>
          search:results
        </TextComponentV45>
      </View>
      <View style={tw('flex-row gap-tiny')}>
        <Icon icon="CircleExclamation" size={16} tintColor={colorTokens.colorIconDefault} />
        <TextComponentV45
          variant="bodySRegular"
          useI18n
          color={colorTokens.colorTextSubtitle}
          className="flex-1"
        >
          search:text_banner_search
        </TextComponentV45>
      </View>
    </View>
  );
}

const NothingFound = () => (
  <View role="status" testID="search.nothing" style={tw('items-center gap-large p-big')}>
    <Image
      source={imageRegistry.img_empty_search_post}
      contentFit="contain"
      style={{ width: 240, height: 160, maxWidth: '100%' }}
    />
    <TextComponentV45
      variant="bodyMRegular"
      useI18n
      color={colorTokens.colorTextSubtitle}
      className="text-center"
    >
      post:newsfeed.text_empty_search_post
    </TextComponentV45>
  </View>
);

/** Milliseconds: most answers are there sooner, and what is drawn before them only holds them up. */
const patience = 150;

function Coming() {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), patience);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View aria-busy testID="search.loading">
      {isLate && (
        <>
          <PostViewPlaceholder />
          <PostViewPlaceholder />
        </>
      )}
    </View>
  );
}

/** The contents that fit the text and the filter, page by page. */
export function SearchResult({ screenKey }: { screenKey: string }) {
  const slot = useSearchStore((state) => state.search[screenKey]?.searchResults) ?? emptyList;
  const { ids, hasNextPage, hasFailed, refreshing } = slot;
  const load = (isRefresh: boolean) =>
    void useSearchStore.getState().actions.searchContent(screenKey, isRefresh);
  const drawItem = useCallback(
    (id: string) => <SearchResultItem key={id} id={id} screenKey={screenKey} />,
    [screenKey],
  );
  const hasNothing = !ids.length && !refreshing;
  const isNothing = hasNothing && !hasFailed && !hasNextPage;
  return (
    <View style={tw('flex-1 bg-colorBackgroundSurface')}>
      <FeedList
        testID="search.results"
        data={ids}
        renderItem={drawItem}
        onEndReached={() => {
          if (ids.length && !hasFailed) load(false);
        }}
        header={<Banner screenKey={screenKey} isKnown={ids.length > 0 || isNothing} />}
        empty={
          hasNothing && hasFailed ? (
            <LoadFailed onRetry={() => load(true)} />
          ) : isNothing ? (
            <NothingFound />
          ) : (
            <Coming />
          )
        }
        footer={
          ids.length ? (
            <ListFooter
              hasNextPage={hasNextPage}
              hasFailed={hasFailed}
              onRetry={() => load(false)}
              style={{ paddingTop: 8, paddingBottom: 24 }}
            />
          ) : null
        }
      />
    </View>
  );
}
