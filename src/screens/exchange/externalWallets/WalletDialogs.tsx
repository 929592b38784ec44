import type { ReactNode } from 'react';
import { View } from 'react-native';

import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { DividerV45 } from '../../../baseComponents/v4.5/Divider/DividerV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { DetailRow } from '../../../components/Wallet/DetailRow';
import { BSCSCAN_ADDRESS_URL } from '../../../config/externalLinks';
import { Sensitive } from '../../../platform/sessionRecording';
import { useModalStore } from '../../../store/modalStore';
import type { RedemptionInfo } from '../../../wallet-core/records';
import { AddressLink } from '../redemption/AddressLink';
import { TokenAmount } from '../redemption/TokenAmount';
import { useConnectMetamaskStore } from './connectMetamaskStore';

/** A card in the middle, which only its buttons close. */
const show = (ContentComponent: ReactNode) =>
  useModalStore.getState().actions.showModal({
    isOpen: true,
    closeOutSide: false,
    useAppBottomSheet: false,
    animationType: 'fade',
    ContentComponent: (
      <View style={tw('m-large p-large gap-base rounded-xl bg-colorBackgroundPrimary')}>
        {ContentComponent}
      </View>
    ),
  });

const Cancel = () => (
  <ButtonV45.Tertiary useI18n size="large" onPress={() => useModalStore.getState().actions.hideModal()}>
    chain:token_swap:btn_cancel_wallet_modal
  </ButtonV45.Tertiary>
);

function RemoveAlert({ onRemove }: { onRemove: () => void }) {
  const isRemoving = useConnectMetamaskStore((state) => state.walletAddedState.removeLoading);
  return (
    <>
      <TextComponentV45 variant="h4SemiBold" role="heading" useI18n className="text-center">
        chain:token_swap:title_modal_remove_wallet_alert
      </TextComponentV45>
      <TextComponentV45 variant="bodyMRegular" useI18n className="text-center">
        chain:token_swap:desc_modal_remove_wallet_alert
      </TextComponentV45>
      <ButtonV45.Destructive useI18n type="ghost" size="large" loading={isRemoving} onPress={onRemove}>
        chain:token_swap:btn_remove_wallet_modal
      </ButtonV45.Destructive>
      <Cancel />
    </>
  );
}

function ConfirmAlert({ data, onConfirm }: { data: RedemptionInfo; onConfirm: () => void }) {
  const isConfirming = useConnectMetamaskStore((state) => state.walletAddedState.confirmLoading);
  const { vouchers = [], totalAmount } = data;
  return (
    <>
      <TextComponentV45 variant="bodyMRegular" useI18n>
        chain:token_swap:desc_confirm_wallet
      </TextComponentV45>
      <Sensitive style={tw('gap-base')}>
        {vouchers.map(({ address, balance }) => (
          <View key={address} style={tw('flex-row items-center justify-between')}>
            <AddressLink address={address} explorer={BSCSCAN_ADDRESS_URL} />
            <TokenAmount amount={balance} isStrong />
          </View>
        ))}
        {vouchers.length > 1 && (
          <>
            <DividerV45 />
            <DetailRow label="chain:token_swap:text_total_balance_wallet">
              <TokenAmount amount={totalAmount} isStrong />
            </DetailRow>
          </>
        )}
      </Sensitive>
      <ButtonV45.Primary useI18n size="large" loading={isConfirming} onPress={onConfirm}>
        chain:token_swap:btn_confirm_wallet_bsc
      </ButtonV45.Primary>
      <Cancel />
    </>
  );
}

export const askToRemove = (onRemove: () => void) => show(<RemoveAlert onRemove={onRemove} />);
/** Shows the wallets as they are now. */
export const askToConfirm = (data: RedemptionInfo, onConfirm: () => void) =>
  show(<ConfirmAlert data={data} onConfirm={onConfirm} />);
