import { useEffect, useEffectEvent, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { ButtonComponentV45 } from '../../baseComponents/v4.5/Button/ButtonComponentV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { openUrl } from '../../platform/openUrl';
import { useMaintenanceNoticeBannerStore } from '../../store/maintenanceNoticeBannerStore';
import { networkSelector, useNetworkStore } from '../../store/networkStore';
import { useRemoteConfigStore } from '../../store/remoteConfigStore';

const texts = {
  offline: { title: 'common:text_unconnected_title', text: 'common:text_unconnected_content' },
  refused: { title: 'update_required:title', text: 'notice:force_update:description' },
  unknown: { title: 'common:text_error_message', text: undefined },
} as const;

/** The reason why the app doesn't reach its services, as far as it knows. */
function useCause(): keyof typeof texts {
  const isOnline = useNetworkStore(networkSelector.getIsInternetReachable);
  const isRefused = useRemoteConfigStore((state) => state.isRefused);
  if (!isOnline) return 'offline';
  return isRefused ? 'refused' : 'unknown';
}

/** Tries again as soon as the connection or the platform is back. */
function useReturn(onRetry: () => void) {
  const isOnline = useNetworkStore(networkSelector.getIsInternetReachable);
  const isDown = useMaintenanceNoticeBannerStore((state) => state.enableMaintenance);
  const isThere = isOnline && !isDown;
  const wasThere = useRef(isThere);
  const retry = useEffectEvent(onRetry);
  useEffect(() => {
    if (isThere && !wasThere.current) retry();
    wasThere.current = isThere;
  }, [isThere]);
}

interface LoadFailedProps {
  onRetry: () => void;
  /** Below rows that are there: only the way on. */
  isFooter?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Stands where a list or a page could not be loaded, which is not the same as an empty one. */
export function LoadFailed({ onRetry, isFooter, style }: LoadFailedProps) {
  const cause = useCause();
  const storeUrl = useRemoteConfigStore((state) => state.appStoreUrl);
  useReturn(onRetry);
  const { title, text } = texts[cause];
  const isUpdate = cause === 'refused' && storeUrl !== '';
  return (
    <View style={[tw('items-center justify-center p-large gap-small'), style]}>
      {!isFooter && <Image source={imageRegistry.img_error} style={{ width: 80, height: 80 }} />}
      <TextComponentV45 variant={isFooter ? 'bodyMRegular' : 'h5SemiBold'} useI18n className="text-center">
        {title}
      </TextComponentV45>
      {!isFooter && text && (
        <TextComponentV45
          variant="bodyMRegular"
          useI18n
          color={colorTokens.colorTextSubtitle}
          className="text-center"
        >
          {text}
        </TextComponentV45>
      )}
      {cause !== 'offline' && (
        <ButtonComponentV45
          size={isFooter ? 'medium' : 'large'}
          useI18n
          onPress={isUpdate ? () => void openUrl(storeUrl) : onRetry}
          testID="load_failed.retry"
        >
          {isUpdate ? 'common:btn_update' : 'common:btn_try_again'}
        </ButtonComponentV45>
      )}
    </View>
  );
}
