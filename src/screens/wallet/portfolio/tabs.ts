import type { ComponentType } from 'react';

import { loadNFTs } from '../../../components/NFT/loadNFTs';
import type { TextKey } from '../../../locales/i18n';
import { TrackingEventWalletTabType } from '../../../utils/tracking/eventValues';
import { ENFTs, ONFTs } from './NFTTab';

export interface PortfolioTab {
  id: string;
  text: TextKey;
  nameEvent: string;
  /** Of NFTs: what stands below the header in place of rows. */
  Content?: ComponentType;
  refresh?: () => Promise<unknown>;
}

const { TOKENS, NFTs, HISTORY } = TrackingEventWalletTabType;
export const tokenTab = 'tab-portfolio-1';
export const historyTab = 'tab-portfolio-4';

export const TAB_PORTFOLIO: PortfolioTab[] = [
  { id: tokenTab, text: 'chain:tab_token', nameEvent: TOKENS },
  {
    id: 'tab-portfolio-2',
    text: 'chain:tab_oNFTs',
    nameEvent: NFTs,
    Content: ONFTs,
    refresh: () => loadNFTs('ONFT'),
  },
  {
    id: 'tab-portfolio-3',
    text: 'chain:tab_eNFTs',
    nameEvent: NFTs,
    Content: ENFTs,
    refresh: () => loadNFTs('ENFT'),
  },
  { id: historyTab, text: 'chain:tab_history', nameEvent: HISTORY },
];

/** The tabs that are shown. `activeTab` in the store is a place among these. */
export const getTabWithFeatureFlag = (tabs: PortfolioTab[], hasNFTs: boolean) =>
  tabs.filter(({ Content }) => hasNFTs || !Content);
