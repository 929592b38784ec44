import { ActivityIndicator, Image as Picture, View } from 'react-native';

import { columnWidth } from '../../../baseComponents/dimension';
import { Image } from '../../../baseComponents/Image/Image';
import { imageRegistry } from '../../../baseComponents/images';
import { ButtonComponentV45 } from '../../../baseComponents/v4.5/Button/ButtonComponentV45';
import { HelperText } from '../../../baseComponents/v4.5/HelperText/HelperText';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { showSheet } from '../../../components/Content/showSheet';
import { EKYC_ID_TYPE } from '../../../config/sharedConstants/user';
import type { TextKey } from '../../../locales/i18n';
import { useCommonController } from '../../../store/session/commonController';
import { EkycPage, Note } from './EkycPage';
import { EKYC_STEP, type EkycStep, type IdType } from './profileVerificationStore';
import { SelectIdTypeModal } from './SelectIdTypeModal';

interface ChooseTypeOfIDProps {
  idType: IdType;
  imageStep: EkycStep;
  /** The picture that was taken last. */
  imageUri: string;
  loading: boolean;
  errorText?: string;
  onOpenCamera: () => void;
  onContinue: () => void;
  onRetake: () => void;
  onBackToHome: () => void;
}

const LoadingView = () => (
  <View role="status" style={tw('flex-row items-center justify-center gap-small')}>
    <ActivityIndicator size={20} color={colorTokens.colorProgressLine} />
    <TextComponentV45.BodyMRegular useI18n>ekyc:checking_photo_text</TextComponentV45.BodyMRegular>
  </View>
);

const width = columnWidth - 32;

function Sample({ isCard }: { isCard: boolean }) {
  const side = width - 24;
  return (
    <View style={tw('rounded-base bg-colorBackgroundStateActivePurple p-base gap-base')}>
      <View style={tw('flex-row items-center justify-between')}>
        <TextComponentV45.BodyMSemiBold useI18n>
          {isCard ? 'ekyc:national_id' : 'ekyc:passport'}
        </TextComponentV45.BodyMSemiBold>
        <TextComponentV45.BodyMMedium
          role="link"
          testID="ekyc.change_type"
          useI18n
          color={colorTokens.colorTextLink}
          style={{ paddingVertical: 8 }}
          onPress={() => showSheet(<SelectIdTypeModal />)}
        >
          ekyc:btn_change
        </TextComponentV45.BodyMMedium>
      </View>
      <Image
        source={isCard ? imageRegistry.img_id_card : imageRegistry.img_passport}
        contentFit="contain"
        style={{ width: side, height: side / 1.7 }}
      />
    </View>
  );
}

/** Photos of a document, side by side with whether they were accepted. */
export function ChooseTypeOfID(props: ChooseTypeOfIDProps) {
  const { idType, imageStep, imageUri, loading, errorText = '' } = props;
  const canTry = useCommonController((state) => state.canAttemptVerification);
  const isCard = idType === EKYC_ID_TYPE.CCCD;
  const isFront = imageStep === EKYC_STEP.ID_FRONT_CHECK;
  const [label, act]: [TextKey, () => void] = !canTry
    ? ['common:btn_close', props.onBackToHome]
    : errorText
      ? ['ekyc:btn_retake_the_photo', props.onRetake]
      : imageUri
        ? ['common:btn_continue', props.onContinue]
        : ['ekyc:btn_open_camera', props.onOpenCamera];
  const border = loading
    ? colorTokens.colorBorder
    : errorText
      ? colorTokens.colorIconDestructive
      : colorTokens.colorIconSuccess;
  return (
    <EkycPage
      title="ekyc:take_a_photo_of_your_ID_text"
      description="ekyc:verify_profile_description"
      footer={
        <>
          <Note lead="ekyc:caution_text" text="ekyc:caution_description" />
          <ButtonComponentV45 size="large" useI18n testID="ekyc.next" loading={loading} onPress={act}>
            {label}
          </ButtonComponentV45>
        </>
      }
    >
      {imageUri ? (
        <>
          {(isCard || !isFront) && (
            <TextComponentV45.BodyMSemiBold useI18n className="text-center">
              {isFront ? 'ekyc:font_side_text' : 'ekyc:back_side_text'}
            </TextComponentV45.BodyMSemiBold>
          )}
          <Picture
            source={{ uri: imageUri }}
            resizeMode="cover"
            style={[tw('rounded-lg'), { width, height: width / 1.63, borderWidth: 2, borderColor: border }]}
          />
          {loading ? (
            <LoadingView />
          ) : errorText ? (
            <HelperText type="error" variant="filler" text={errorText} />
          ) : (
            <HelperText type="success" variant="filler" useI18n text="ekyc:photo_is_accepted" />
          )}
        </>
      ) : (
        <Sample isCard={isCard} />
      )}
    </EkycPage>
  );
}
