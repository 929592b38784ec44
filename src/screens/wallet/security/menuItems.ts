import { segment } from '../../../api/path';
import { openInAppBrowser } from '../../../components/browser/openInAppBrowser';
import { openLink } from '../../../components/browser/openLink';
import {
  ARBISCAN_ADDRESS_URL,
  ARTICLE_QUICK_LEARN_URL,
  POLICY_URL_WALLET,
  REPORT_URL,
} from '../../../config/externalLinks';
import type { TextKey } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { useWalletStore } from '../../../store/wallet/walletStore';
import { TrackingEventChain } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';

export interface WalletMenuItemRecord {
  id: string;
  title: TextKey;
  icon?: string;
  /** Hides its icon where it is false. */
  showIcon?: boolean;
  /** Where it is false, it says that it is still to come. */
  isValid?: boolean;
  onPress: () => void;
}

/** Opens the wallet in the explorer. There is no address before the wallet's record is here. */
function openExplorer() {
  const { smartAccountAddress } = useWalletStore.getState().wallet.data;
  if (smartAccountAddress) openLink(ARBISCAN_ADDRESS_URL + segment(smartAccountAddress));
}
function openReveal() {
  trackEvent({ event: TrackingEventChain.REVEAL_RECOVERY_KEY_CLICKED, sendWithUserId: true });
  rootNavigation.navigate('reveal-recovery-key');
}

export const settingsItems: WalletMenuItemRecord[] = [
  {
    id: 'security_wallet',
    title: 'chain:settings:menu:security',
    icon: 'iconLockV2',
    onPress: () => rootNavigation.navigate('security'),
  },
  {
    id: 'view_on_explorer_wallet',
    title: 'chain:settings:menu:view_my_wallet_on_explorer',
    icon: 'iconWallet',
    onPress: openExplorer,
  },
  {
    id: 'terms_of_use_wallet',
    title: 'chain:settings:menu:terms_of_use',
    icon: 'iconFile',
    onPress: () => void openInAppBrowser(POLICY_URL_WALLET),
  },
  {
    id: 'how_to_use_wallet',
    title: 'chain:settings:menu:quick_guide',
    icon: 'iconTasks',
    onPress: () => openLink(ARTICLE_QUICK_LEARN_URL),
  },
  {
    id: 'report_bugs_feedback_wallet',
    title: 'chain:settings:menu:report_bugs_feedback',
    icon: 'iconFlag',
    onPress: () => openLink(REPORT_URL),
  },
];

export const securityItems: WalletMenuItemRecord[] = [
  {
    id: 'change_password_wallet',
    title: 'chain:settings:menu:security_section:change_wallet_password',
    onPress: () => rootNavigation.navigate('change-wallet-password'),
  },
  {
    id: 'reveal_recovery_key_wallet',
    title: 'chain:settings:menu:security_section:reveal_recovery_key',
    onPress: openReveal,
  },
];
