import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { sameMember } from '../../api/memberSession';
import { streamApi } from '../../api/streamApi';
import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { HelperText } from '../../baseComponents/v4.5/HelperText/HelperText';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { ToggleSwitch } from '../../baseComponents/v4.5/ToggleSwitch/ToggleSwitch';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { carryOutOn } from '../../store/content/carryOutOn';
import { useMenuStore } from '../../store/content/menuStore';
import { postsSelector } from '../../store/content/postsSelector';
import { usePostsStore } from '../../store/content/postsStore';
import { currentModal } from '../../store/currentModal';
import { WALLET_STATUS } from '../../store/wallet/walletConstants';
import { useWalletStore } from '../../store/wallet/walletStore';
import { timeOut } from '../../utils/timeOut';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { LoadFailed } from '../List/LoadFailed';
import { SheetSpinner } from './SheetSpinner';

/** Milliseconds in which the new position of the switch is seen. */
const shownFor = 300;

function useEditDonation(postId: string) {
  const stored = Boolean(usePostsStore(postsSelector.getIsEnableDonation(postId)));
  const [wanted, setWanted] = useState<boolean>();
  const toggleDonation = async (onDone: () => void) => {
    const enable = !stored;
    const isSame = sameMember();
    setWanted(enable);
    await carryOutOn(postId, {
      isQuiet: true,
      ask: () => streamApi.toggleDonation(postId, enable),
      take: async () => {
        usePostsStore.getState().actions.updatePostById(postId, { isEnableDonation: enable });
        useMenuStore.getState().actions.updateMenu(postId, { isEnableDonation: enable });
        const contentType = usePostsStore.getState().posts[postId]?.type;
        trackEvent({
          event: TrackingEvent.DONATION_SETTING,
          properties: { content_type: contentType, donation: enable },
        });
        await timeOut(shownFor);
      },
    });
    if (!isSame()) return;
    setWanted(undefined);
    onDone();
  };
  return { isEnabled: wanted ?? stored, isSending: wanted !== undefined, toggleDonation };
}

function ToggleDonation({ postId }: { postId: string }) {
  const t = useT();
  const { isEnabled, isSending, toggleDonation } = useEditDonation(postId);
  return (
    <View style={tw('flex-row items-center gap-large p-large rounded-base bg-colorBackgroundSurface')}>
      <View style={tw('flex-1 gap-tiny')}>
        <TextComponentV45 variant="bodyMMedium" useI18n color={colorTokens.colorTextTitle}>
          donation:enable_donation
        </TextComponentV45>
        <TextComponentV45 variant="bodyXSRegular" useI18n color={colorTokens.colorTextSubtitle}>
          donation:guide_enable_donation
        </TextComponentV45>
      </View>
      <ToggleSwitch
        aria-label={t('donation:enable_donation')}
        isChecked={isEnabled}
        loading={isSending}
        onValueChanged={() => toggleDonation(currentModal())}
      />
    </View>
  );
}

/** Lets an author take donations for a content, once there is a wallet for them. */
export function EditDonation({ contentId }: { contentId: string }) {
  const [attempt, setAttempt] = useState(1);
  const [status, setStatus] = useState<string>();
  useEffect(() => {
    const isSame = sameMember();
    // The switch shows what is known, and follows what comes.
    void usePostsStore.getState().actions.getContentDetail(contentId, undefined, false);
    void useWalletStore
      .getState()
      .actions.getWalletDetail()
      .then((answer) => isSame() && setStatus(answer?.walletData.status ?? 'unknown'));
  }, [contentId, attempt]);
  const retry = () => {
    setStatus(undefined);
    setAttempt(attempt + 1);
  };
  if (status === 'unknown') return <LoadFailed onRetry={retry} />;
  if (!status) return <SheetSpinner />;
  return (
    <View style={tw('px-large py-small gap-large')}>
      <Image
        source={imageRegistry.img_earning_journey}
        contentFit="contain"
        style={{ width: '100%', height: 142 }}
      />
      <View style={tw('rounded-lg p-large gap-large bg-colorBackgroundPrimary')}>
        <View style={tw('gap-small')}>
          <TextComponentV45 variant="bodyMMedium" useI18n role="heading" color={colorTokens.colorTextTitle}>
            donation:start_your_earning_journey
          </TextComponentV45>
          <TextComponentV45 variant="bodySRegular" useI18n color={colorTokens.colorTextSubtitle}>
            donation:earning_journey_description
          </TextComponentV45>
        </View>
        {status === WALLET_STATUS.ACTIVE ? (
          <ToggleDonation postId={contentId} />
        ) : (
          <HelperText
            type="warning"
            variant="filler"
            showIcon
            useI18n
            text="donation:warning_need_to_active_wallet"
          />
        )}
      </View>
    </View>
  );
}
