import { useEffect } from 'react';
import { View } from 'react-native';

import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { FeedList } from '../../../components/FeedList/FeedList';
import { ListFooter } from '../../../components/List/ListFooter';
import { NFTItem } from '../../../components/NFT/NFTItem';
import { getTitleDetailNFTScreen, isKind } from '../../../components/NFT/nftKinds';
import { NFTPlaceholder } from '../../../components/NFT/NFTPlaceholder';
import { tileGap, tileSize } from '../../../components/NFT/nftSizes';
import type { ScreenProps } from '../../../navigation/routeParams';
import { type NFTKind, useNftsStore } from '../../../store/wallet/nftsStore';
import { LIMIT_NFT_PER_PAGE } from '../../../store/wallet/walletConstants';
import { TrackingEventViewNFTType } from '../../../utils/tracking/eventValues';
import { EmptyNFT } from './EmptyNFT';

/** Two hashes are one row, and name it. */
const rowsOf = (hashes: string[]) =>
  hashes.flatMap((hash, place) => (place % 2 ? [] : hashes.slice(place, place + 2).join(' ')));

function NFTsOfKind({ type, entity }: NFTKind) {
  const { hashs, isLoading, isRefreshing, hasFailed, page, canLoadMore } = useNftsStore(
    (state) => state.allNFTs,
  );
  const refresh = () => void useNftsStore.getState().actions.getAllNFTs({ type, entity, isRefresh: true });
  useEffect(() => {
    const { getAllNFTs, clearAllNFTsState } = useNftsStore.getState().actions;
    void getAllNFTs({ type, entity, isRefresh: true });
    return clearAllNFTsState;
  }, [type, entity]);

  const hasMore = hashs.length >= LIMIT_NFT_PER_PAGE && canLoadMore;
  const loadMore = () => void useNftsStore.getState().actions.getAllNFTs({ type, entity });
  /** Until the first page is there, or has failed. */
  const isAwaited = isRefreshing || (page === 1 && !hasFailed);
  const drawRow = (row: string) => (
    <View style={[tw('flex-row px-large'), { gap: tileGap }]}>
      {row.split(' ').map((hash) => (
        <NFTItem key={hash} {...{ hash, type, entity }} typeEvent={TrackingEventViewNFTType.NFT_VIEW_LIST} />
      ))}
    </View>
  );
  return (
    <FeedList
      testID="nft.all_nft_list"
      role="list"
      gap={tileGap}
      rowHeight={tileSize.height}
      data={rowsOf(hashs)}
      renderItem={drawRow}
      refreshing={isRefreshing && hashs.length > 0}
      onRefresh={refresh}
      onEndReached={() => {
        if (hasMore && !hasFailed) loadMore();
      }}
      header={<View style={tw('pt-small')} />}
      empty={isAwaited ? <NFTPlaceholder /> : <EmptyNFT onPressAction={refresh} />}
      footer={
        hashs.length ? (
          <ListFooter
            hasNextPage={isLoading}
            hasFailed={hasFailed}
            onRetry={hasMore ? loadMore : refresh}
            style={tw('p-large')}
          />
        ) : undefined
      }
    />
  );
}

/** Every NFT of one kind in the member's wallet. */
export function AllNFTs({ route }: ScreenProps<'all-nfts'>) {
  const kind = route.params ?? {};
  return (
    <View testID="all_nft" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        useI18n
        headerTitle={{ title: { text: getTitleDetailNFTScreen(kind) } }}
      />
      {isKind(kind) && <NFTsOfKind {...kind} />}
    </View>
  );
}
