import { useEffect } from 'react';
import { useForm, useFormState, useWatch } from 'react-hook-form';
import { Keyboard, View } from 'react-native';

import type { ContentActor } from '../../../api/contentTypes';
import { Image } from '../../../baseComponents/Image/Image';
import { imageRegistry } from '../../../baseComponents/images';
import { FormScroll } from '../../../baseComponents/keyboard/FormScroll';
import { KeyboardSpacer } from '../../../baseComponents/keyboard/KeyboardSpacer';
import { useToastFoot } from '../../../baseComponents/Toast/toastFoot';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { UnsupportFeature } from '../../../components/frame/UnsupportFeature';
import { removeThousandSeparator } from '../../../components/Wallet/amounts';
import { FeatureFlag } from '../../../config/featureFlags';
import { useLanguage } from '../../../locales/i18n';
import { currentScreen, rootNavigation } from '../../../navigation/navigation';
import type { ScreenProps } from '../../../navigation/routeParams';
import { useFeatureIsOn } from '../../../store/featureFlags';
import { currentSession } from '../../../store/session/authController';
import { useWalletStore } from '../../../store/wallet/walletStore';
import { TrackingEventChain } from '../../../utils/tracking/events';
import { getStateBottomButtom, useDonateCreatorStore } from './donateCreatorStore';
import type { DonationFields } from './donationForm';
import { defaultMessage, FormMessageDonate } from './FormMessageDonate';
import { FormTokenDonate } from './FormTokenDonate';
import { trackDonation } from './trackDonation';

interface DonationProps {
  actor: ContentActor;
  contentId: string;
}

const store = () => useDonateCreatorStore.getState();
/** Nothing changes while the store holds this gift already. */
function hold({ actor, contentId }: DonationProps) {
  store().actions.setRecipientInfo(actor);
  store().actions.setContentIdToDonate(contentId);
}

function DonationForm({ actor, contentId }: DonationProps) {
  const language = useLanguage();
  const useFormData = useForm<DonationFields>({
    defaultValues: { amountToken: '', message: defaultMessage(language) },
  });
  const { control } = useFormData;
  const amountToken = useWatch({ control, name: 'amountToken' });
  const hasError = Boolean(useFormState({ control }).errors.amountToken);
  const isChecking = useDonateCreatorStore(
    ({ loadingCheckInfo, contentData }) => loadingCheckInfo && contentData.contentIdToDonate === contentId,
  );
  const footRef = useToastFoot();

  useEffect(() => {
    hold({ actor, contentId });
    void useWalletStore.getState().actions.getWalletDetail();
    return () => {
      // Unless it has gone on to another form's gift.
      if (store().contentData.contentIdToDonate === contentId) store().actions.resetDataDonate();
    };
  }, [actor.id, contentId]);

  const confirm = (amount: string) => {
    trackDonation(TrackingEventChain.SEND_SUPPORT_INFO_CHECKED, amount, actor.username);
    // Another one may lie below, with its gift on its way.
    rootNavigation.push('confirm-transaction-donate');
  };
  const check = () => {
    Keyboard.dismiss();
    const { message } = useFormData.getValues();
    const amount = removeThousandSeparator(amountToken);
    hold({ actor, contentId });
    if (!getStateBottomButtom(store(), amount, message)) {
      confirm(amount);
      return;
    }
    const isInFront = currentScreen();
    void store().actions.estimateTransactionDonate({
      creatorUserId: actor.id,
      senderId: currentSession()?.userId,
      amount,
      message,
      contentId,
      onSuccess: () => isInFront() && confirm(amount),
    });
  };

  return (
    <View testID="donate" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        useI18n
        headerTitle={{ title: { text: 'chain:donate_with_message.title_donate' } }}
      />
      <FormScroll contentContainerStyle={tw('p-large gap-large')}>
        <Image
          source={imageRegistry.img_earning_journey}
          contentFit="contain"
          style={{ width: '100%', height: 160 }}
        />
        <View style={tw('items-center')}>
          <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle}>
            chain:donate_with_message.text_donate_to
          </TextComponentV45.BodyMRegular>
          <TextComponentV45.H5SemiBold role="heading" className="text-center">
            {actor.fullname}
          </TextComponentV45.H5SemiBold>
        </View>
        <FormTokenDonate useFormData={useFormData} disabled={isChecking} />
        <FormMessageDonate useFormData={useFormData} disabled={isChecking} />
      </FormScroll>
      <View ref={footRef} style={tw('p-large')}>
        <ButtonV45.Primary
          testID="donate.check"
          size="large"
          useI18n
          loading={isChecking}
          disabled={!amountToken || hasError || !actor.id || !contentId}
          onPress={check}
        >
          chain:donate_with_message.btn_check_info
        </ButtonV45.Primary>
      </View>
      <KeyboardSpacer />
    </View>
  );
}

/** Gives the author of a content some tokens and a few words. */
export function DonateWithMessage({ route: { params } }: ScreenProps<'donate-with-message'>) {
  const hasWallet = useFeatureIsOn(FeatureFlag.QAV_WALLET);
  const { actor = {}, contentId } = params;
  return hasWallet ? <DonationForm actor={actor} contentId={contentId} /> : <UnsupportFeature />;
}
