import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, Image, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { columnStyle, columnWidth } from '../../../baseComponents/dimension';
import { Layer, layerLevels } from '../../../baseComponents/layer/Layer';
import { Portal } from '../../../baseComponents/layer/Portal';
import { ButtonComponentV45 } from '../../../baseComponents/v4.5/Button/ButtonComponentV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { askForCamera } from '../../../components/Media/askForCamera';
import { checkAndRequestPermission } from '../../../components/Media/checkAndRequestPermission';
import { PermissionTypes } from '../../../config/permissionTypes';
import { type TextKey, useT } from '../../../locales/i18n';
import { useSpoken } from '../../../locales/spoken';
import { Camera, type CameraHandle } from '../../../platform/camera';
import { Sensitive } from '../../../platform/sessionRecording';
import { showFailure } from '../../../store/showFailure';
import { type EkycCaptureConfig, EkycTracker, useCaptureKit } from './captureKit';
import { DarkButton } from './DarkButton';

const hintOf = ({ uiFlowType, idCardTypes }: EkycCaptureConfig): TextKey => {
  if (uiFlowType === 'FACE_ADVANCED') return 'ekyc:capture:face';
  if (uiFlowType === 'ID_CARD_BACK') return 'ekyc:capture:back';
  return idCardTypes?.includes('PASSPORT') ? 'ekyc:capture:passport' : 'ekyc:capture:front';
};

const full = { width: '100%', height: '100%' } as const;
const light = { color: colorTokens.colorTextOnColorStatis };

interface CaptureProps {
  config: EkycCaptureConfig;
  onEnd: (picture?: string) => void;
}

function Capture({ config, onEnd }: CaptureProps) {
  const t = useT();
  const spoken = useSpoken();
  const { top, bottom } = useSafeAreaInsets();
  const camera = useRef<CameraHandle>(null);
  const [isAllowed, setAllowed] = useState(false);
  const [isReady, setReady] = useState(false);
  const [hasTips, setTips] = useState(false);
  const [isTaking, setTaking] = useState(false);
  const [picture, setPicture] = useState('');
  const isFace = config.uiFlowType === 'FACE_ADVANCED';
  const ask = useEffectEvent(() => {
    const settle = (isGranted: boolean) => {
      if (!isGranted) {
        onEnd();
        return askForCamera('ekyc:capture.enable_camera');
      }
      setAllowed(true);
      EkycTracker.tell(isFace ? 'EKYC_LIVENESS_STARTED' : 'EKYC_STARTED');
    };
    void checkAndRequestPermission(PermissionTypes.Camera, settle, false);
  });
  useEffect(() => ask(), []);

  const take = async () => {
    setTaking(true);
    const taken = await camera.current?.takePicture().catch(() => '');
    setTaking(false);
    // A camera that fails stays open: the next try may succeed.
    if (!taken) return showFailure(undefined);
    setPicture(taken);
    setReady(false); // it closes, and opens anew for another one
  };
  const retake = () => {
    setPicture('');
    EkycTracker.tell(isFace ? 'EKYC_LIVENESS_PHOTO_RETOOK' : 'EKYC_ID_PHOTO_RETOOK');
  };
  const use = () => {
    if (isFace) EkycTracker.tell('EKYC_LIVENESS_BUTTON_USE');
    onEnd(picture);
  };
  const openTips = () => {
    setTips(!hasTips);
    if (!hasTips)
      EkycTracker.tell(isFace ? 'EKYC_LIVENESS_INSTRUCTION_OPENED' : 'EKYC_ID_INSTRUCTION_OPENED');
  };

  const width = columnWidth - 32;
  const frame = isFace
    ? { width: width * 0.8, height: (width * 0.8) / 0.775, borderRadius: width }
    : { width, height: width / 1.58, borderRadius: 16 };
  return (
    <View
      testID="ekyc.capture"
      style={[tw('flex-1 bg-neutral-90'), { paddingTop: top, paddingBottom: bottom + 16 }]}
    >
      <View style={[columnStyle, tw('justify-between')]}>
        <View style={tw('flex-row items-center justify-between p-small')}>
          <DarkButton
            icon="iconCloseV45"
            aria-label={spoken('close')}
            testID="ekyc.capture.close"
            onPress={() => onEnd()}
          />
          <DarkButton icon="CircleQuestion" aria-label={t('ekyc:capture.tips')} onPress={openTips} />
        </View>
        <View style={tw('items-center gap-large px-large')}>
          <TextComponentV45.H5Medium useI18n {...light} className="text-center">
            {hintOf(config)}
          </TextComponentV45.H5Medium>
          <View
            style={[
              tw('overflow-hidden items-center justify-center border-white'),
              frame,
              { borderWidth: 3 },
            ]}
          >
            {!isAllowed && <ActivityIndicator color={colorTokens.colorIconOnColorStatis} />}
            {isAllowed && (
              <Sensitive style={full}>
                {picture ? (
                  <Image
                    source={{ uri: `data:image/png;base64,${picture}` }}
                    resizeMode="cover"
                    style={full}
                  />
                ) : (
                  <Camera
                    ref={camera}
                    onReady={() => setReady(true)}
                    facing={isFace ? 'front' : 'back'}
                    subject={isFace ? 'face' : config.uiFlowType === 'ID_CARD_BACK' ? 'back' : 'card'}
                    style={full}
                  />
                )}
              </Sensitive>
            )}
          </View>
          {hasTips && (
            <TextComponentV45.BodyMRegular useI18n {...light} className="text-center">
              ekyc:capture:tips
            </TextComponentV45.BodyMRegular>
          )}
        </View>
        {picture ? (
          <View style={tw('flex-row gap-small px-large')}>
            <ButtonComponentV45 variant="tertiary" size="large" useI18n className="flex-1" onPress={retake}>
              ekyc:btn_retake
            </ButtonComponentV45>
            <ButtonComponentV45
              size="large"
              useI18n
              className="flex-1"
              testID="ekyc.capture.use"
              onPress={use}
            >
              ekyc:capture:use
            </ButtonComponentV45>
          </View>
        ) : (
          <View style={tw('px-large')}>
            <ButtonComponentV45
              size="large"
              useI18n
              testID="ekyc.capture.take"
              loading={isTaking}
              disabled={!isReady}
              onPress={() => void take()}
            >
              ekyc:capture:take
            </ButtonComponentV45>
          </View>
        )}
      </View>
    </View>
  );
}

/** The camera for one picture, above everything else while it runs. */
export function CaptureScreen() {
  const running = useCaptureKit((state) => state.running);
  if (!running) return null;
  const end = (picture?: string) => running.end(picture ? { localFullImage: picture } : undefined);
  return (
    <Portal>
      <Layer level={layerLevels.gallery} modal isDark onClose={() => end()}>
        <Capture config={running.config} onEnd={end} />
      </Layer>
    </Portal>
  );
}
