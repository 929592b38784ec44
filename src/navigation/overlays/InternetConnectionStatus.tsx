import { useEffect, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { FadeIn } from '../../baseComponents/animation/FadeIn';
import { floatingColumn } from '../../baseComponents/dimension';
import { Layer, layerLevels } from '../../baseComponents/layer/Layer';
import { dimension } from '../../baseComponents/theme';
import { BaseToast } from '../../baseComponents/Toast/BaseToast';
import { ToastType } from '../../config/toastType';
import { useModalStore } from '../../store/modalStore';
import { networkSelector, useNetworkStore } from '../../store/networkStore';
import { useToastBottom } from './useToastBottom';

const onlineTime = 4000;
const gap = 24;

/**
 * Says that the connection is gone, for as long as it is, and shortly that it is back. It gives way to any toast, which
 * would lie in the same place.
 */
export function InternetConnectionStatus() {
  const insets = useSafeAreaInsets();
  const isOnline = useNetworkStore(networkSelector.getIsInternetReachable);
  const { checkIsInternetReachable } = useNetworkStore((state) => state.actions);
  const [notice, setNotice] = useState({ isOnline, isShown: !isOnline });
  if (notice.isOnline !== isOnline) setNotice({ isOnline, isShown: true });
  const close = () => setNotice({ isOnline, isShown: false });

  const isPassing = notice.isShown && isOnline;
  useEffect(() => {
    if (!isPassing) return;
    const timer = setTimeout(() => setNotice({ isOnline: true, isShown: false }), onlineTime);
    return () => clearTimeout(timer);
  }, [isPassing]);

  const hasToast = useModalStore((state) => Boolean(state.toast));
  const bottom = useToastBottom(notice.isShown, dimension.bottomBarHeight + insets.bottom + gap);
  if (!notice.isShown || hasToast) return null;
  const style = { position: 'absolute', bottom } as const;
  return (
    <Layer level={layerLevels.connection}>
      <FadeIn key={String(isOnline)} duration={200} style={floatingColumn}>
        {isOnline ? (
          <BaseToast type={ToastType.SUCCESS} content="internet_connection:online" style={style} />
        ) : (
          <BaseToast
            type={ToastType.NEUTRAL}
            content="internet_connection:offline"
            icon="WifiSlashSolid"
            buttonText="common:text_refresh"
            onButtonPress={() => void checkIsInternetReachable()}
            onClose={close}
            style={style}
          />
        )}
      </FadeIn>
    </Layer>
  );
}
