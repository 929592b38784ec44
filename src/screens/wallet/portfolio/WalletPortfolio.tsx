import { useFocusEffect } from '@react-navigation/native';
import { type ReactElement, useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';

import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { FeedList } from '../../../components/FeedList/FeedList';
import { useIsPainted } from '../../../components/frame/AfterFirstFrame';
import { UnsupportFeature } from '../../../components/frame/UnsupportFeature';
import { ListFooter } from '../../../components/List/ListFooter';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { Tab } from '../../../components/TabBar/Tab';
import { FeatureFlag } from '../../../config/featureFlags';
import { useLanguage, useT } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { useFeatureIsOn } from '../../../store/featureFlags';
import { useNftsStore } from '../../../store/wallet/nftsStore';
import { useRedeemTokenStore } from '../../../store/wallet/redeemTokenStore';
import { useSwapTokenStore } from '../../../store/wallet/swapTokenStore';
import { WALLET_STATUS } from '../../../store/wallet/walletConstants';
import { useWalletPortfolioStore } from '../../../store/wallet/walletPortfolioStore';
import { useWalletStore, type WalletState } from '../../../store/wallet/walletStore';
import { TrackingEventChain } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { TestnetBadge } from '../TestnetBadge';
import { Empty } from './EmptyWallet';
import { ErrorWalletPage } from './ErrorWalletPage';
import { HeaderPortfolio } from './HeaderPortfolio';
import { HistoryItem } from './HistoryItem';
import { historyRowsOf } from './historyRows';
import { RowsPlaceholder } from './RowsPlaceholder';
import { getTabWithFeatureFlag, historyTab, type PortfolioTab, TAB_PORTFOLIO, tokenTab } from './tabs';
import { TokenItem } from './TokenItem';

const { getTransactions, setActiveTab, resetActiveTab, clearTransactions, setLoadedToken } =
  useWalletPortfolioStore.getState().actions;

const drawToken = (address: string) => <TokenItem address={address} />;
const drawEntry = (id: string) => <HistoryItem id={id} />;
const rowHeight = 60;

interface TabList {
  data: string[];
  renderItem: (id: string) => ReactElement;
  empty?: ReactElement;
  footer?: ReactElement;
  onEndReached?: () => void;
  refresh: () => Promise<unknown>;
}

function useTokens(): TabList {
  const balances = useWalletStore((state) => state.wallet.data.balances);
  // What was held before the visit may be spent by now.
  const isLoaded = useWalletPortfolioStore((state) => state.isLoadedToken);
  return {
    data: isLoaded ? (balances ?? []).map(({ address }) => address) : [],
    renderItem: drawToken,
    empty: isLoaded ? undefined : <RowsPlaceholder count={2} />,
    refresh: () =>
      Promise.all([
        useWalletStore.getState().actions.getWalletDetail(),
        useRedeemTokenStore.getState().actions.getRedemptionInfo(),
      ]),
  };
}

function useHistory(): TabList {
  const language = useLanguage();
  const { data, isLoading, canLoadMore, hasFailed } = useWalletPortfolioStore((state) => state.transactions);
  const empty = isLoading ? (
    <RowsPlaceholder hasTitle />
  ) : hasFailed ? (
    <LoadFailed onRetry={() => void getTransactions()} />
  ) : (
    <Empty />
  );
  return {
    data: historyRowsOf(data, language).ids,
    renderItem: drawEntry,
    empty,
    footer: data.length ? (
      <ListFooter
        hasNextPage={canLoadMore}
        hasFailed={hasFailed}
        onRetry={() => void getTransactions()}
        style={tw('p-large')}
      />
    ) : undefined,
    onEndReached: () => {
      const { transactions } = useWalletPortfolioStore.getState();
      if (transactions.canLoadMore && !transactions.isLoading && !transactions.isRefreshing) {
        void getTransactions();
      }
    },
    refresh: () => getTransactions(true),
  };
}

function openTab({ nameEvent }: PortfolioTab, place: number) {
  trackEvent({ event: TrackingEventChain.WALLET_TAB_VIEWED, properties: { tab: nameEvent } });
  setActiveTab(place);
}

function Portfolio() {
  const hasNFTs = useFeatureIsOn(FeatureFlag.QAV_WALLET_NFT);
  const activeTab = useWalletPortfolioStore((state) => state.activeTab);
  const tabs = getTabWithFeatureFlag(TAB_PORTFOLIO, hasNFTs);
  const { id, Content, refresh: refreshNFTs } = tabs[activeTab] ?? tabs[0]!;
  const lists: Record<string, TabList | undefined> = { [tokenTab]: useTokens(), [historyTab]: useHistory() };
  const list = lists[id];
  const refresh = list?.refresh ?? refreshNFTs;
  const [isPulled, setPulled] = useState(false);
  const load = useEffectEvent(() => {
    if (id === tokenTab) void useWalletStore.getState().actions.getWalletDetail();
    // What is there stays, and what has come since then joins it.
    if (id === historyTab) {
      void getTransactions(useWalletPortfolioStore.getState().transactions.data.length > 0);
    }
  });
  useEffect(() => load(), [id]);
  return (
    <FeedList
      testID="portfolio.list"
      role="list"
      gap={0}
      rowHeight={rowHeight}
      data={list?.data ?? []}
      renderItem={list?.renderItem ?? drawToken}
      onEndReached={list?.onEndReached}
      refreshing={isPulled}
      onRefresh={
        refresh &&
        (() => {
          setPulled(true);
          void refresh().finally(() => setPulled(false));
        })
      }
      header={
        <View>
          <HeaderPortfolio />
          <View style={tw('border-b border-colorBorder')}>
            <Tab data={tabs} activeIndex={tabs.findIndex((tab) => tab.id === id)} onPressTab={openTab} />
          </View>
        </View>
      }
      empty={Content ? <Content /> : list?.empty}
      footer={list?.footer}
    />
  );
}

/** Gets what swaps need before somebody wants one, once it is known which tokens there are. */
function usePoolPrefetch() {
  const isPainted = useIsPainted();
  const canSwap = useFeatureIsOn(FeatureFlag.QAV_WALLET_SWAP_TOKEN);
  const isKnown = useWalletStore(
    ({ wallet, platFormToken, envWalletConfigs }) =>
      Boolean(wallet.data.balances) && Boolean(platFormToken.address && envWalletConfigs.ethNativeAddress),
  );
  const isWanted = isPainted && canSwap && isKnown;
  useEffect(() => {
    if (isWanted) void useSwapTokenStore.getState().actions.preparePool();
  }, [isWanted]);
}

function Frame() {
  const t = useT();
  const hasFailed = useWalletStore((state) => state.wallet.error);
  usePoolPrefetch();
  useEffect(() => {
    const { getEnvWalletConfigs, getPlatformToken } = useWalletStore.getState().actions;
    void getEnvWalletConfigs();
    void getPlatformToken();
    const stop = useWalletStore.subscribe(({ wallet: { data } }, before) => {
      if (data.balances && data !== before.wallet.data) setLoadedToken(true);
    });
    return () => {
      stop();
      resetActiveTab();
      clearTransactions();
      setLoadedToken(false);
      useNftsStore.getState().actions.clearSectionNFTsState();
    };
  }, []);
  return (
    <View testID="portfolio" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        headerTitle={{ title: { text: t('chain:title_wallet_portfolio') } }}
        rightAction={[
          { type: 'component', component: <TestnetBadge /> },
          {
            type: 'icon',
            iconType: 'Gear',
            testID: 'portfolio.settings',
            label: t('chain:settings:title'),
            onPress: () => rootNavigation.navigate('wallet-settings'),
          },
        ]}
      />
      {hasFailed ? <ErrorWalletPage /> : <Portfolio />}
    </View>
  );
}

/** An address that somebody has typed leads here, too. One that was made just now may not have been read again yet. */
const isMissing = ({ wallet, activateWallet }: WalletState) =>
  wallet.data.status === WALLET_STATUS.INACTIVE && !activateWallet.hasMade;

function FrameOrActivation() {
  const needsActivation = useWalletStore(isMissing);
  useFocusEffect(() => {
    if (needsActivation) rootNavigation.replace('activate-wallet');
  });
  return needsActivation ? null : <Frame />;
}

/** The member's wallet: what it holds, and what was paid. */
export const WalletPortfolio = () =>
  useFeatureIsOn(FeatureFlag.QAV_WALLET) ? <FrameOrActivation /> : <UnsupportFeature />;
