import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';

import type { ReportReasonRecord } from '../../../api/userTypes';
import { FormScroll } from '../../../baseComponents/keyboard/FormScroll';
import { KeyboardSpacer } from '../../../baseComponents/keyboard/KeyboardSpacer';
import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { useToastFoot } from '../../../baseComponents/Toast/toastFoot';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { DividerV45 } from '../../../baseComponents/v4.5/Divider/DividerV45';
import { DocumentItem } from '../../../baseComponents/v4.5/DocumentItem/DocumentItem';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { TextInputV45 } from '../../../baseComponents/v4.5/InputForm/TextInputV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { onBack, useLeaveQuestion } from '../../../components/alerts/useLeaveQuestion';
import { useOwnForm } from '../../../components/frame/useOwnForm';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { checkAndRequestPermission } from '../../../components/Media/checkAndRequestPermission';
import { imagePicker } from '../../../components/Media/imagePicker';
import { EvidenceRow } from '../../../components/Report/EvidenceRow';
import { StandardsNotice } from '../../../components/Report/StandardsNotice';
import { PermissionTypes } from '../../../config/permissionTypes';
import { useT } from '../../../locales/i18n';
import type { ScreenProps } from '../../../navigation/routeParams';
import { useReportCommunityStore } from './reportCommunityStore';

const longestDescription = 700;
const texts = 'communities:report_community';

const Step = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={tw('gap-large')}>
    <View style={tw('gap-tiny')}>
      <TextComponentV45.H5SemiBold role="heading">{title}</TextComponentV45.H5SemiBold>
      <StandardsNotice texts={texts} />
    </View>
    {children}
  </View>
);

function Reasons({ reasons }: { reasons: ReportReasonRecord[] }) {
  const { choose } = useReportCommunityStore((state) => state.actions);
  return (
    <View>
      {reasons.map((reason, place) => (
        <View key={reason.id}>
          {place > 0 && <DividerV45 />}
          <DocumentItem
            type="childrenItem"
            label={reason.value}
            rightIcon="iconChevronRight"
            rightIconTintColor={colorTokens.colorIconDefault}
            onPress={() => choose(reason)}
          />
        </View>
      ))}
    </View>
  );
}

function Reason() {
  const t = useT();
  const { data, loading, haveReasonsFailed, actions } = useReportCommunityStore();
  return (
    <Step title={t(`${texts}:step_1:title`)}>
      {haveReasonsFailed ? (
        <LoadFailed onRetry={() => void actions.getReasonsReportCommunity()} />
      ) : loading ? (
        <LoadingIndicator />
      ) : (
        <Reasons reasons={data} />
      )}
    </Step>
  );
}

function NarrowerReason() {
  const t = useT();
  const { value = '', children } = useReportCommunityStore((state) => state.selectedStep1) ?? {};
  return (
    <Step title={t(`${texts}:step_2:title`, { reason: value.toLocaleLowerCase() })}>
      <Reasons reasons={children ?? []} />
    </Step>
  );
}

const addImage = () =>
  void checkAndRequestPermission(PermissionTypes.Photo, (isGranted) => {
    if (!isGranted) return;
    const { uploadImageReportCommunity } = useReportCommunityStore.getState().actions;
    imagePicker.openPickerSingleWithOriginalFile().then(
      (file) => uploadImageReportCommunity(file),
      () => {}, // the member has left the picker
    );
  });

function Evidence() {
  const { uploadImage: image, actions } = useReportCommunityStore();
  return (
    <View style={tw('gap-small')}>
      {image ? (
        <EvidenceRow
          testID="report_community.evidence"
          image={image}
          texts={`${texts}:step_3:upload_image`}
          onRetry={() => void actions.uploadImageReportCommunity(image.file)}
          onRemove={actions.resetUploadImage}
        />
      ) : (
        <ButtonV45.Tertiary
          size="large"
          icon="UploadSolid"
          useI18n
          testID="report_community.add_image"
          onPress={addImage}
        >
          {`${texts}:step_3:btn_upload_image`}
        </ButtonV45.Tertiary>
      )}
      <TextComponentV45.BodySRegular useI18n color={colorTokens.colorTextDisable}>
        {`${texts}:step_3:text_maximum_size`}
      </TextComponentV45.BodySRegular>
    </View>
  );
}

function Review() {
  const t = useT();
  const { selectedStep1, selectedStep2, description, actions } = useReportCommunityStore();
  return (
    <Step title={t(`${texts}:step_3:title`)}>
      <View testID="report_community.choice" style={tw('rounded-base bg-colorBackgroundSurface p-base')}>
        <TextComponentV45.BodyMRegular>
          {[selectedStep1?.value, selectedStep2?.value].filter(Boolean).join(': ')}
        </TextComponentV45.BodyMRegular>
      </View>
      <TextInputV45
        testID="report_community.description"
        multiline
        maxLength={longestDescription}
        autoHighlightBorder
        placeholder={t(`${texts}:step_3:placeholder`)}
        value={description}
        onChangeText={actions.setDescription}
      />
      <Evidence />
    </Step>
  );
}

/** Tells the platform's moderators what is wrong with a community. */
export function ReportCommunityScreen({ route }: ScreenProps<'report-community'>) {
  const foot = useToastFoot();
  const { step, loading, uploadImage, actions } = useReportCommunityStore();
  const { getReasonsReportCommunity, close, layAside } = actions;
  useOwnForm({ begin: close, layAside });
  useEffect(() => {
    void getReasonsReportCommunity();
    return close;
  }, [route.params.communityId, getReasonsReportCommunity, close]);

  const finish = useLeaveQuestion(step > 1, onBack(actions.goBack));
  const send = async () => {
    if (await actions.reportCommunity(route.params.communityId)) finish();
  };
  return (
    <View testID="report_community" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        hasShadow={false}
        useI18n
        headerTitle={{ title: { text: `${texts}:title` } }}
      />
      <FormScroll key={step} contentContainerStyle={tw('px-large pb-large')}>
        {step === 1 ? <Reason /> : step === 2 ? <NarrowerReason /> : <Review />}
      </FormScroll>
      {step === 3 && (
        <View ref={foot} style={tw('px-large py-small')}>
          <ButtonV45.Primary
            size="large"
            useI18n
            testID="report_community.submit"
            loading={loading}
            disabled={uploadImage?.loading}
            onPress={() => void send()}
          >
            {`${texts}:btn_submit`}
          </ButtonV45.Primary>
        </View>
      )}
      <KeyboardSpacer />
    </View>
  );
}
