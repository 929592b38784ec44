import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { View } from 'react-native';

import { Header } from '../../../baseComponents/Header/Header';
import { ScreenWrapper } from '../../../baseComponents/Screen/ScreenWrapper';
import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { EmptyState } from '../../../baseComponents/v4.5/List/EmptyState';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { onBack, useLeaveQuestion } from '../../../components/alerts/useLeaveQuestion';
import { FeedList } from '../../../components/FeedList/FeedList';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { useT } from '../../../locales/i18n';
import { getPreviousRoute, rootNavigation } from '../../../navigation/navigation';
import type { ScreenProps } from '../../../navigation/routeParams';
import { useBlockingState } from '../../../store/profile/blockingState';
import { BlockedUserItem } from './BlockedUserItem';

function Row({ id }: { id: string }) {
  const item = useBlockingState((state) => state.list.find((one) => one.id === id));
  return item ? <BlockedUserItem key={id} item={item} /> : null;
}
const drawRow = (id: string) => <Row id={id} />;

const ListHeader = ({ count }: { count: number }) => (
  <View style={tw('px-large pt-large pb-small gap-small')}>
    <TextComponentV45.H5SemiBold role="heading">
      {`${useT()('settings:text_blocked_users_list')} · ${count}`}
    </TextComponentV45.H5SemiBold>
    <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle}>
      settings:text_content_blocked_users_list
    </TextComponentV45.BodyMRegular>
  </View>
);

/** Whom the member has blocked. */
export function BlockingScreen({ navigation, route }: ScreenProps<'blocking'>) {
  const t = useT();
  const popScreen = route.params?.popScreen ?? 0;
  const { list, refreshing, hasNextPage, hasFailed, actions } = useBlockingState();
  const { getListBlockingUsers, resetList } = actions;
  const isInFront = useIsFocused();
  const load = () => void getListBlockingUsers(true);
  // Somebody may have been blocked above the open list, which is come back to then.
  useEffect(() => {
    if (isInFront) void getListBlockingUsers(true);
  }, [isInFront, getListBlockingUsers]);
  useEffect(() => resetList, [resetList]);

  // Whoever was blocked from their profile doesn't show there again.
  const leave = () => {
    const isAboveProfile = getPreviousRoute(navigation)?.name === 'user-profile';
    rootNavigation.pop(isAboveProfile ? popScreen : 1);
  };
  useLeaveQuestion(
    popScreen > 1,
    onBack((finish) => finish(leave)),
  );
  return (
    <ScreenWrapper isFullView testID="blocking">
      <Header title={t('settings:title_blocking')} />
      <FeedList
        data={list.map(({ id }) => id)}
        renderItem={drawRow}
        gap={0}
        rowHeight={72}
        role="list"
        refreshing={refreshing && !hasNextPage}
        onRefresh={load}
        header={list.length ? <ListHeader count={list.length} /> : undefined}
        empty={
          hasFailed ? (
            <LoadFailed onRetry={load} />
          ) : hasNextPage ? (
            <LoadingIndicator size="small" />
          ) : (
            <EmptyState
              source="blockedUsersNotFound"
              size={100}
              description="settings:title_blocked_users_list_empty"
              style={tw('pt-big')}
            />
          )
        }
      />
    </ScreenWrapper>
  );
}
