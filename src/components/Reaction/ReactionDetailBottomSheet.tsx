import { useEffect, useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';

import type { ContentActor, CursorPage } from '../../api/contentTypes';
import type { WireReactionCounts } from '../../api/contentTypes';
import { streamApi } from '../../api/streamApi';
import { BaseBottomSheet } from '../../baseComponents/BottomSheet/BaseBottomSheet';
import type { SheetHandle } from '../../baseComponents/BottomSheet/sheetTypes';
import { LoadingIndicator } from '../../baseComponents/Spinner/LoadingIndicator';
import { rootNavigation } from '../../navigation/navigation';
import { useModalStore } from '../../store/modalStore';
import { LoadFailed } from '../List/LoadFailed';
import { MemberItem } from '../User/MemberItem';
import { usePages } from '../User/usePages';
import { ReactedReactions } from './ReactedReactions';
import { ReactionTabBar } from './ReactionTabBar';

/** Points: the handle, and the tabs with their line. */
const aboveList = 24 + 45;

interface ReactionDetailRecord {
  id: string;
  actor?: ContentActor;
  reactions?: { reactionName: string }[];
}

/** The sheet of those who reacted to something, all together and for each reaction. */
export function ReactionDetailBottomSheet() {
  const detail = useModalStore((state) => state.reactionDetailBottomSheet);
  const close = useModalStore((state) => state.actions.clearReactionDetailBottomSheet);
  const { height } = useWindowDimensions();
  const sheet = useRef<SheetHandle>(null);
  const isOpen = detail?.isOpen ?? false;
  useEffect(() => {
    if (!isOpen) sheet.current?.close();
  }, [isOpen]);
  const [tab, setTab] = useState<{ name?: string }>();
  const reactionName = tab ? tab.name : detail?.initReaction;
  const target = detail?.getDataParam;

  const { list, isLoading, hasFailed, loadMore, reload } = usePages<ReactionDetailRecord, string>(
    target && `${target.targetId} ${reactionName}`,
    async (after) => {
      const { data } = await streamApi.getReactionDetail({ ...target, reactionName, after });
      const page = data as CursorPage<ReactionDetailRecord> | undefined;
      return {
        list: page?.list ?? [],
        next: (page?.meta?.hasNextPage && page.meta.endCursor) || undefined,
      };
    },
  );
  const counts = (detail?.reactionsCount ?? []) as WireReactionCounts;
  const openMember = ({ id }: ContentActor) => {
    sheet.current?.close();
    rootNavigation.navigate('user-profile', { userId: id });
  };
  return (
    <BaseBottomSheet
      modalizeRef={sheet}
      isOpen={isOpen}
      adjustToContentHeight={false}
      modalHeight={height / 2 + aboveList}
      onClose={() => {
        setTab(undefined);
        close();
      }}
      HeaderComponent={
        <ReactionTabBar
          counts={counts.flatMap((count) => Object.entries(count))}
          selected={reactionName}
          onSelect={(name) => setTab({ name })}
        />
      }
      flatListProps={{
        data: list,
        keyExtractor: ({ id }: ReactionDetailRecord) => id,
        renderItem: ({ item: { actor, reactions = [] } }: { item: ReactionDetailRecord }) => (
          <MemberItem member={actor} onPress={openMember}>
            <ReactedReactions data={reactions.map((one) => one.reactionName)} />
          </MemberItem>
        ),
        onEndReached: loadMore,
        ListFooterComponent: isLoading ? (
          <LoadingIndicator style={{ padding: 16 }} />
        ) : hasFailed ? (
          <LoadFailed isFooter={list.length > 0} onRetry={list.length ? loadMore : reload} />
        ) : undefined,
      }}
    />
  );
}
