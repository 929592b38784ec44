import { SvgPicture } from '../../baseComponents/icons/SvgPicture';
import { layerLevels } from '../../baseComponents/layer/Layer';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { openLink } from '../../components/browser/openLink';
import { getEnv } from '../../config/env';
import { useRemoteConfigStore } from '../../store/remoteConfigStore';
import { isOlderVersion } from '../../utils/isOlderVersion';
import { CoverPage } from './CoverPage';

/** Stands before the app while its version is older than the platform supports. */
export function ForceUpdateView() {
  const isTooOld = useRemoteConfigStore((state) =>
    isOlderVersion(getEnv('APP_VERSION') ?? '', state.minSupportedVersion),
  );
  const storeUrl = useRemoteConfigStore((state) => state.appStoreUrl);
  return (
    <CoverPage isShown={isTooOld} level={layerLevels.update}>
      <SvgPicture name="iconUpdateNewVersion" width={250} height={250} />
      <TextComponentV45.H2SemiBold role="heading" useI18n className="mt-extraLarge text-center">
        notice:force_update:title
      </TextComponentV45.H2SemiBold>
      <TextComponentV45.BodyMRegular useI18n className="mt-small text-center text-colorTextSubtitle">
        notice:force_update:description
      </TextComponentV45.BodyMRegular>
      {storeUrl !== '' && (
        <ButtonV45.Primary
          useI18n
          size="large"
          onPress={() => openLink(storeUrl)}
          className="mt-extraLarge w-1/2"
          style={{ maxWidth: 200 }}
        >
          notice:force_update:confirm
        </ButtonV45.Primary>
      )}
    </CoverPage>
  );
}
