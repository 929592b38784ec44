import { useEffect } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { columnWidth } from '../../../baseComponents/dimension';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { Image } from '../../../baseComponents/Image/Image';
import { imageRegistry } from '../../../baseComponents/images';
import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { boxedTextScale } from '../../../baseComponents/typography';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { DividerV45 } from '../../../baseComponents/v4.5/Divider/DividerV45';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorPalette, colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { type TextKey, useLanguage, useT } from '../../../locales/i18n';
import { useWalletStore } from '../../../store/wallet/walletStore';
import { addDecimals } from '../../../utils/decimals';
import { TrackingEventChain } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { formatNumberTokenBalance } from '../../../utils/walletNumbers';
import { isClaimed, placeInCycle } from './claimRules';
import { useClaimStore } from './claimStore';

const { getClaimHistory, claim } = useClaimStore.getState().actions;

// The campaign's own names, the same in every language.
const days = [
  { id: 1, title: '+10k', day: 'Day 1' },
  { id: 2, title: '+10k', day: 'Day 2' },
  { id: 3, title: '+10k', day: 'Day 3' },
  { id: 4, title: '+10k', day: 'Day 4' },
  { id: 5, title: '+15k', day: 'Day 5' },
];
const pieces: TextKey[] = [
  'chain:get_tqav:description_1',
  'chain:get_tqav:description_2',
  'chain:get_tqav:description_3',
  'chain:get_tqav:description_4',
  'chain:get_tqav:description_5',
  'chain:get_tqav:description_6',
];
const boxWidth = (columnWidth - 64) / 5;

interface DayBoxProps {
  data: (typeof days)[number];
  isToday: boolean;
  isChecked: boolean;
}

function DayBox({ data: { id, title, day }, isToday, isChecked }: DayBoxProps) {
  const t = useT();
  const isGift = id === days.length;
  const icon = isChecked ? 'iconCheckSolid' : isGift ? 'iconGiftPng' : 'iconQavTokenPng';
  const { purple } = colorPalette;
  return (
    <View style={tw('flex-1 items-center gap-tiny')}>
      <View
        style={[
          tw('grow items-center justify-between self-stretch rounded-base border py-small'),
          tw(isToday ? 'border-colorBorderActive' : 'border-colorBorder'),
          {
            minHeight: boxWidth * 1.1,
            backgroundColor: isGift ? purple[2] : colorTokens.colorBackgroundSurface,
          },
        ]}
      >
        <TextComponentV45
          variant={isGift ? 'bodySSemiBold' : 'bodySRegular'}
          maxFontSizeMultiplier={boxedTextScale}
          color={isGift ? purple[50] : colorTokens.colorTextSubtitle}
        >
          {title}
        </TextComponentV45>
        <Icon
          icon={icon}
          size={isChecked ? 24 : isGift ? 34 : 22}
          tintColor={isChecked ? colorTokens.colorIconSuccess : undefined}
        />
      </View>
      <TextComponentV45
        variant={isToday ? 'bodySSemiBold' : 'bodySRegular'}
        maxFontSizeMultiplier={boxedTextScale}
        color={isToday ? purple[50] : colorTokens.colorTextSubtitle}
        numberOfLines={1}
      >
        {isToday ? t('common:time:today') : day}
      </TextComponentV45>
    </View>
  );
}

function Outcome({ name }: { name: string }) {
  const t = useT();
  const { isError, isSuccess } = useClaimStore((state) => state.claim);
  if (!isError && !isSuccess) return null;
  const color = isError ? colorTokens.colorTextBodyDestructive : colorTokens.colorTextBodySuccess;
  return (
    <View testID="claim.outcome" role="alert" style={tw('flex-row items-center gap-small')}>
      <Icon icon={isError ? 'CircleExclamation' : 'iconCheckSolid'} size={20} tintColor={color} />
      <TextComponentV45.BodyMRegular color={color} className="flex-1">
        {t(isError ? 'chain:get_tqav:text_error' : 'chain:get_tqav:text_success', { name })}
      </TextComponentV45.BodyMRegular>
    </View>
  );
}

/** Free tokens for whoever comes by each day. */
export function Claim() {
  const t = useT();
  const language = useLanguage();
  const { bottom } = useSafeAreaInsets();
  const name = useWalletStore((state) => state.platFormToken.symbol);
  const { claimHistory, claim: claiming } = useClaimStore();
  const latest = claimHistory.data[0] ?? {};
  const isClaimedNow = isClaimed(latest);
  const { today, checked } = placeInCycle(latest, isClaimedNow);
  useEffect(() => {
    void getClaimHistory();
    return () => useClaimStore.getState().reset();
  }, []);
  const total = addDecimals(...claimHistory.data.map(({ claimedBalance }) => claimedBalance));
  const get = () => {
    trackEvent({ event: TrackingEventChain.CLAIM_DAILY_TOKEN, sendWithUserId: true });
    void claim();
  };
  return (
    <View testID="claim" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        headerTitle={{ title: { text: t('chain:get_tqav:title_header', { name }) } }}
      />
      {claimHistory.isLoading && (
        <View style={tw('flex-1 items-center justify-center')}>
          <LoadingIndicator size="large" />
        </View>
      )}
      {!claimHistory.isLoading && claimHistory.isError && (
        <LoadFailed onRetry={() => void getClaimHistory()} style={tw('flex-1')} />
      )}
      {!claimHistory.isLoading && !claimHistory.isError && (
        <>
          <ScrollView>
            <Image
              source={language === 'en' ? imageRegistry.img_bg_get_tqav : imageRegistry.img_bg_get_tqav_vi}
              contentFit="contain"
              style={{ width: '100%', aspectRatio: 1 / 0.408 }}
            />
            <View style={tw('gap-large p-large')}>
              <TextComponentV45.BodyMRegular className="text-center">
                {pieces.map((piece, place) => (
                  <TextComponentV45 key={piece} variant={place % 2 ? 'bodyMSemiBold' : 'bodyMRegular'}>
                    {`${place ? ' ' : ''}${t(piece, { name })}`}
                  </TextComponentV45>
                ))}
              </TextComponentV45.BodyMRegular>
              <View style={tw('flex-row justify-between gap-base')}>
                <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle}>
                  chain:get_tqav:text_total_received
                </TextComponentV45.BodyMRegular>
                <TextComponentV45.BodyMSemiBold testID="claim.total">
                  {`${formatNumberTokenBalance(total, false)} ${name}`}
                </TextComponentV45.BodyMSemiBold>
              </View>
              <DividerV45 />
              <View style={tw('flex-row gap-small')}>
                {days.map((data) => (
                  <DayBox
                    key={data.id}
                    data={data}
                    isToday={data.id === today}
                    isChecked={data.id <= checked}
                  />
                ))}
              </View>
              <Outcome name={name} />
            </View>
          </ScrollView>
          <View style={[tw('gap-small p-large'), { paddingBottom: Math.max(16, bottom) }]}>
            <ButtonV45.Primary
              testID="claim.get"
              size="large"
              useI18n
              loading={claiming.isLoading}
              disabled={isClaimedNow}
              onPress={get}
            >
              {isClaimedNow
                ? 'chain:get_tqav:claimed'
                : claiming.isError
                  ? 'common:btn_try_again'
                  : 'chain:get_tqav:claim_now'}
            </ButtonV45.Primary>
            <TextComponentV45.BodyXSRegular color={colorTokens.colorTextSubtitle} className="text-center">
              {t('chain:get_tqav:note', { name })}
            </TextComponentV45.BodyXSRegular>
          </View>
        </>
      )}
    </View>
  );
}
