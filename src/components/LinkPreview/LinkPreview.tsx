import { useEffect } from 'react';
import { View } from 'react-native';

import type { LinkPreview as LinkPreviewRecord } from '../../api/contentTypes';
import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { IconButtonComponent } from '../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { Spinner } from '../../baseComponents/v4.5/Spinner/Spinner';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { type Classes, tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { withScheme } from '../../utils/links';
import { openLink } from '../browser/openLink';

interface LinkPreviewProps {
  data?: Partial<LinkPreviewRecord> & { isLoading?: boolean };
  /** Finds out what a link shows that came without its details. */
  loadLinkPreview?: (url: string) => void;
  onClose?: () => void;
  showClose?: boolean;
  className?: Classes;
}

const frame = 'rounded-md border border-colorBorderDivider bg-colorBackgroundSurface overflow-hidden';

/** Where a link leads. */
export function LinkPreview({ data = {}, loadLinkPreview, onClose, showClose, className }: LinkPreviewProps) {
  const t = useT();
  const { url, domain, title, image, description, isLoading } = data;
  const hasDetails = Boolean(title || description || domain);
  useEffect(() => {
    if (url && !hasDetails && !isLoading) loadLinkPreview?.(url);
  }, [url, title, description, domain, isLoading]);

  if (!url || !(hasDetails || isLoading)) return null;
  const close = showClose && (
    <View style={{ position: 'absolute', top: 8, right: 8 }}>
      <IconButtonComponent.Quaternary
        size="large"
        icon="iconCloseV45"
        aria-label={t('common:btn_close')}
        onPress={onClose}
      />
    </View>
  );
  if (isLoading) {
    return (
      <View style={[{ height: 80 }, tw(frame, 'items-center justify-center', className)]}>
        <Spinner size={32} placeholderColor={colorTokens.colorBackgroundSurface} />
        {close}
      </View>
    );
  }
  return (
    <View style={tw(className)}>
      <TouchableFade
        role="link"
        activeOpacity={0.8}
        onPress={() => openLink(withScheme(url))}
        style={tw(frame)}
      >
        {image && (
          <Image
            source={image}
            placeholderSource={imageRegistry.img_thumbnail_default}
            contentFit="contain"
            className="bg-white"
            style={{ width: '100%', aspectRatio: 16 / 9 }}
          />
        )}
        <View style={tw('p-base gap-small')}>
          <TextComponentV45 variant="bodySRegular" color={colorTokens.colorTextSubtitle} numberOfLines={1}>
            {domain?.toUpperCase()}
          </TextComponentV45>
          {Boolean(title) && (
            <TextComponentV45 variant="h5Medium" color={colorTokens.colorTextTitle} numberOfLines={2}>
              {title}
            </TextComponentV45>
          )}
        </View>
      </TouchableFade>
      {close}
    </View>
  );
}
