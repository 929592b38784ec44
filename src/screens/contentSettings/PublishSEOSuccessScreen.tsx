import { View } from 'react-native';

import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { IconButtonComponent } from '../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { HeaderV45 } from '../../baseComponents/v4.5/Header/HeaderV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { getSharableLinkSEO } from '../../components/Content/shareLinks';
import { PageScroll } from '../../components/frame/PageScroll';
import { ToastType } from '../../config/toastType';
import { useT } from '../../locales/i18n';
import { useSpoken } from '../../locales/spoken';
import { rootNavigation } from '../../navigation/navigation';
import type { ScreenProps } from '../../navigation/routeParams';
import { copyAndTell } from '../../store/copyAndTell';
import { useContentRecord } from './useContentRecord';

/** Says that a content can be found by everybody, and where. */
export function PublishSEOSuccessScreen({ route }: ScreenProps<'publish-seo-success'>) {
  const { slug, contentId } = route.params;
  const t = useT();
  const spoken = useSpoken();
  const link = getSharableLinkSEO({ type: useContentRecord(contentId)?.type, slugSeo: slug });
  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        hasShadow={false}
        leftAction={[
          {
            type: 'icon',
            iconType: 'iconCloseLarge',
            label: spoken('close'),
            onPress: rootNavigation.goBack,
          },
        ]}
      />
      <PageScroll contentContainerStyle={tw('px-large py-extraLarge')}>
        <View style={tw('items-center gap-small')}>
          <Image
            source={imageRegistry.publish_seo_content}
            style={{ width: 96, height: 96, marginBottom: 16 }}
          />
          <TextComponentV45 variant="h4SemiBold" useI18n role="heading" className="text-center">
            seo:content_published
          </TextComponentV45>
          <TextComponentV45
            variant="bodyMRegular"
            useI18n
            color={colorTokens.colorTextSubtitle}
            className="text-center"
          >
            seo:content_published_description
          </TextComponentV45>
        </View>
        <TextComponentV45 variant="bodyMMedium" useI18n className="mt-extraLarge mb-tiny">
          seo:sharable_link
        </TextComponentV45>
        <View style={tw('flex-row items-center gap-small')}>
          <View
            style={[
              { height: 40, borderRadius: 12 },
              tw('flex-1 justify-center px-base border border-colorBorder'),
            ]}
          >
            <TextComponentV45 variant="bodyMRegular" numberOfLines={1} testID="seo.link">
              {link}
            </TextComponentV45>
          </View>
          <IconButtonComponent.Tertiary
            size="large"
            icon="iconCopy"
            aria-label={t('common:btn_copy')}
            onPress={() =>
              void copyAndTell(link, { content: 'seo:link_copied_to_clipboard', type: ToastType.SUCCESS })
            }
          />
        </View>
      </PageScroll>
    </View>
  );
}
