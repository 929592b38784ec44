import type { ComponentType } from 'react';

import type { TextKey } from '../../../locales/i18n';
import { TrackingEventWalletTabType } from '../../../utils/tracking/eventValues';

export interface PortfolioTab {
  id: string;
  text: TextKey;
  nameEvent: string;
  /** What stands below the header, for tabs that are no list of rows. */
  Content?: ComponentType;
}

const { TOKENS, NFTs, HISTORY } = TrackingEventWalletTabType;
export const tokenTab = 'tab-portfolio-1';
export const historyTab = 'tab-portfolio-4';
const nftTabs = ['tab-portfolio-2', 'tab-portfolio-3'];

export const TAB_PORTFOLIO: PortfolioTab[] = [
  { id: tokenTab, text: 'chain:tab_token', nameEvent: TOKENS },
  { id: 'tab-portfolio-2', text: 'chain:tab_oNFTs', nameEvent: NFTs },
  { id: 'tab-portfolio-3', text: 'chain:tab_eNFTs', nameEvent: NFTs },
  { id: historyTab, text: 'chain:tab_history', nameEvent: HISTORY },
];

/** The tabs that are shown. `activeTab` in the store is a place among these. */
export const getTabWithFeatureFlag = (tabs: PortfolioTab[], hasNFTs: boolean) =>
  tabs.filter(({ id, Content }) => !nftTabs.includes(id) || (hasNFTs && Content));
