import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import pending from '../../../assets/images/transaction_pending.png';
import { Icon } from '../../baseComponents/Icon/Icon';
import type { ImageSource } from '../../baseComponents/Image/formatSource';
import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { HeaderV45 } from '../../baseComponents/v4.5/Header/HeaderV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { ARBISCAN_URL, REPORT_URL } from '../../config/externalLinks';
import { type TextKey, useLanguage } from '../../locales/i18n';
import { useSpoken } from '../../locales/spoken';
import { formatDate } from '../../utils/formatDate';
import { shortenAddress } from '../../utils/walletNumbers';
import { onBack, useLeaveQuestion } from '../alerts/useLeaveQuestion';
import { openLink } from '../browser/openLink';
import { DetailRow } from './DetailRow';

interface ResultPageProps {
  /** Neither true nor false: it was accepted, and nobody knows yet how it ended. */
  isSuccess: boolean | undefined;
  title?: TextKey;
  /** The amount that was paid: 100 QAV */
  amount?: string;
  /** In place of picture, amount and text of a success. */
  success?: ReactNode;
  /** In place of the picture of a success or failure. */
  picture?: ReactNode;
  /** The text of a success, a line each. */
  successTexts?: TextKey[];
  failureTexts?: TextKey[];
  /** In seconds since 1970; nothing while the history doesn't know it. */
  createdAt?: number | '';
  /** Of the transaction. */
  hash?: string;
  leaveLabel?: TextKey;
  /** Every way out leads here: past the form, which could send it once more. */
  onLeave: () => void;
  /** Further facts, such as a `DetailBlock`. */
  children?: ReactNode;
}

/** A moment of a payment, as the wallet writes it. */
export function paymentTime(seconds: number | '' | undefined, language: string) {
  const pattern = `${language === 'en' ? 'MMM DD' : 'DD MMM'}, YYYY, hh:mm A`;
  return seconds ? formatDate(new Date(seconds * 1000), pattern) : '';
}

const paid: TextKey[] = [
  'chain:text_transaction_success_detail_1',
  'chain:text_transaction_success_detail_2',
];
const failed: TextKey[] = ['chain:text_transaction_fail_detail_1', 'chain:text_transaction_fail_detail_2'];

function Outcome({
  isSuccess,
  picture,
  amount,
  successTexts = paid,
  failureTexts = failed,
}: ResultPageProps) {
  const [drawing, title, texts]: [ImageSource, TextKey, TextKey[]] =
    isSuccess === undefined
      ? [pending, 'chain:transactions:text_pending', ['chain:text_processing_2']]
      : isSuccess
        ? [imageRegistry.image_transaction_success, 'chain:text_transaction_success', successTexts]
        : [imageRegistry.image_transaction_fail, 'chain:text_transaction_fail', failureTexts];
  return (
    <View style={tw('items-center gap-base')}>
      {picture ?? <Image source={drawing} style={{ width: 100, height: 100 }} />}
      {Boolean(amount) && (
        <TextComponentV45.H2SemiBold className="text-center">{amount}</TextComponentV45.H2SemiBold>
      )}
      <View style={tw('items-center gap-tiny')}>
        <TextComponentV45.H5SemiBold useI18n role="heading" className="text-center">
          {title}
        </TextComponentV45.H5SemiBold>
        {texts.map((text) => (
          <TextComponentV45.BodyMRegular
            key={text}
            useI18n
            color={colorTokens.colorTextSubtitle}
            className="text-center"
          >
            {text}
          </TextComponentV45.BodyMRegular>
        ))}
      </View>
    </View>
  );
}

/** How a payment ended. */
export function ResultPage(props: ResultPageProps) {
  const { isSuccess, title = 'chain:title_transaction_result', success, createdAt, hash, children } = props;
  const { leaveLabel = 'chain:btn_go_to_my_wallet', onLeave } = props;
  const { bottom } = useSafeAreaInsets();
  const language = useLanguage();
  const spoken = useSpoken();
  const finish = useLeaveQuestion(
    true,
    onBack((close) => close(onLeave)),
  );
  const time = paymentTime(createdAt, language);
  const leave = () => finish(onLeave);
  return (
    <View testID="payment_result" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45 disableInsetTop={false} useI18n leftAction={[]} headerTitle={{ title: { text: title } }} />
      <ScrollView contentContainerStyle={tw('p-large gap-xLarge')}>
        {isSuccess && success ? success : <Outcome {...props} />}
        <View style={tw('gap-large')}>
          {children}
          {Boolean(time) && <DetailRow label="chain:text_transaction_time" value={time} />}
          {Boolean(hash) && (
            <DetailRow label="chain:text_transaction_hash">
              <View style={tw('flex-row items-center gap-small')}>
                <TextComponentV45.BodyMMedium>{shortenAddress(hash)}</TextComponentV45.BodyMMedium>
                <Icon
                  icon="iconExternalLink"
                  size={16}
                  tintColor={colorTokens.colorIconDefault}
                  buttonTestID="payment_result.explorer"
                  aria-label={spoken('openTransaction')}
                  onPress={() => openLink(ARBISCAN_URL + encodeURIComponent(hash!))}
                />
              </View>
            </DetailRow>
          )}
        </View>
      </ScrollView>
      <View style={[tw('flex-row gap-small p-large'), { paddingBottom: Math.max(16, bottom) }]}>
        {isSuccess === false ? (
          <>
            <ButtonV45.Tertiary
              testID="payment_result.leave"
              style={tw('flex-1')}
              size="large"
              useI18n
              onPress={leave}
            >
              {leaveLabel}
            </ButtonV45.Tertiary>
            <ButtonV45.Primary style={tw('flex-1')} size="large" useI18n onPress={() => openLink(REPORT_URL)}>
              chain:btn_contact_us
            </ButtonV45.Primary>
          </>
        ) : (
          <ButtonV45.Primary
            testID="payment_result.leave"
            style={tw('flex-1')}
            size="large"
            useI18n
            onPress={leave}
          >
            {leaveLabel}
          </ButtonV45.Primary>
        )}
      </View>
    </View>
  );
}
