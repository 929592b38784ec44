import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import Animated, { FadeInDown, FadeOutDown } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { columnStyle, columnWidth } from '../../../baseComponents/dimension';
import { ButtonComponentV45 } from '../../../baseComponents/v4.5/Button/ButtonComponentV45';
import { HelperText } from '../../../baseComponents/v4.5/HelperText/HelperText';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useSpoken } from '../../../locales/spoken';
import { useCommonController } from '../../../store/session/commonController';
import { DarkButton } from './DarkButton';

interface FaceLivenessMatchingReviewProps {
  imageUri: string;
  loading: boolean;
  errorText: string;
  onCancel: () => void;
  onPressRetake: () => void;
  onBackToHome: () => void;
}

const width = (columnWidth * 310) / 390;
const oval = { width, height: width / 0.775, borderRadius: width, borderWidth: 4 };
const light = colorTokens.colorTextOnColorStatis;

/** The picture of the face while it is compared with the document, above the page. */
export function FaceLivenessMatchingReview(props: FaceLivenessMatchingReviewProps) {
  const { imageUri, loading, errorText, onCancel, onPressRetake, onBackToHome } = props;
  const spoken = useSpoken();
  const navigation = useNavigation();
  useLayoutEffect(() => {
    navigation.setOptions({ statusBarStyle: 'light' });
    return () => navigation.setOptions({ statusBarStyle: 'dark' });
  }, [navigation]);
  const { top, bottom } = useSafeAreaInsets();
  const canTry = useCommonController((state) => state.canAttemptVerification);
  return (
    <Animated.View
      testID="ekyc.face"
      entering={FadeInDown.duration(200)}
      exiting={FadeOutDown.duration(200)}
      style={[
        StyleSheet.absoluteFill,
        tw('bg-neutral-80'),
        { paddingTop: top, paddingBottom: bottom + 16, zIndex: 3 }, // headers have 2
      ]}
    >
      <View style={[columnStyle, tw('justify-between')]}>
        <View style={tw('flex-row items-center p-small')}>
          <DarkButton
            icon="iconCloseV45"
            aria-label={spoken('close')}
            disabled={loading}
            onPress={onCancel}
          />
          <TextComponentV45.BodyMSemiBold useI18n color={light} className="flex-1 text-center mr-big2">
            ekyc:face_liveness_matching_text
          </TextComponentV45.BodyMSemiBold>
        </View>
        <View style={tw('items-center gap-base px-large')}>
          <View style={[tw('items-center justify-center overflow-hidden border-white'), oval]}>
            {imageUri ? (
              <Image
                source={{ uri: imageUri }}
                resizeMode="cover"
                style={{ width: '100%', height: '100%' }}
              />
            ) : (
              <ActivityIndicator color={light} />
            )}
          </View>
          <View style={{ minHeight: 32 }}>
            {Boolean(errorText) && <HelperText type="error" variant="filler" text={errorText} />}
          </View>
        </View>
        <View style={tw('px-large gap-base')}>
          <ButtonComponentV45
            size="large"
            useI18n
            loading={loading}
            onPress={canTry ? onPressRetake : onBackToHome}
          >
            {canTry ? 'ekyc:btn_retake' : 'common:btn_close'}
          </ButtonComponentV45>
          <TextComponentV45.BodySRegular useI18n color={light} className="text-center">
            ekyc:powered_by_viettel_ai
          </TextComponentV45.BodySRegular>
        </View>
      </View>
    </Animated.View>
  );
}
