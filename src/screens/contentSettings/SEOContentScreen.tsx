import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';

import { FormScroll } from '../../baseComponents/keyboard/FormScroll';
import { KeyboardSpacer } from '../../baseComponents/keyboard/KeyboardSpacer';
import { useToastFoot } from '../../baseComponents/Toast/toastFoot';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { HeaderV45 } from '../../baseComponents/v4.5/Header/HeaderV45';
import { TextInputV45 } from '../../baseComponents/v4.5/InputForm/TextInputV45';
import { ShadowView } from '../../baseComponents/v4.5/Shadow/ShadowView';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { LoadFailed } from '../../components/List/LoadFailed';
import { type TextKey, useT } from '../../locales/i18n';
import { useSpoken } from '../../locales/spoken';
import { rootNavigation, screenCloser } from '../../navigation/navigation';
import type { ScreenProps } from '../../navigation/routeParams';
import { latestRequest } from '../../store/latestRequest';
import { showAlert } from '../../store/modalStore';
import { publishSEO, unpublishSEO, useSEOContentStore } from './seoContent';
import {
  DEFAULT_FORM_VALUES,
  initDefaultValuesForm,
  MAX_DESCRIPTION_LENGTH,
  MAX_TITLE_LENGTH,
  type SEOFormValues,
} from './seoForm';
import { SEOThumbnail } from './SEOThumbnail';
import { useContentRecord } from './useContentRecord';

/** The values, which begin with what is known of the content. What was typed before they came stays. */
function useSeoValues(contentId: string) {
  const record = useContentRecord(contentId);
  const [requests] = useState(latestRequest);
  const [first, setFirst] = useState<SEOFormValues>();
  const [typed, setTyped] = useState<Partial<SEOFormValues>>({});
  const [hasFailed, setFailed] = useState(false);
  const load = () => {
    if (!record) return;
    void requests.send({
      ask: () => initDefaultValuesForm(record),
      take: setFirst,
      fail: () => setFailed(true),
    });
  };
  const begin = useEffectEvent(load);
  const isKnown = record !== undefined;
  useEffect(() => begin(), [contentId, isKnown]);
  return {
    isPublished: Boolean(record?.isPublishedSeo),
    values: { ...DEFAULT_FORM_VALUES, ...first, ...typed },
    isReady: first !== undefined,
    hasFailed,
    retry: () => {
      setFailed(false);
      load();
    },
    change: (changes: Partial<SEOFormValues>) => setTyped((before) => ({ ...before, ...changes })),
  };
}

const errorsOf = ({
  title,
  description,
}: SEOFormValues): Partial<Record<'title' | 'description', TextKey>> => ({
  title: !title
    ? 'seo:validation.title_cannot_be_empty'
    : title.length > MAX_TITLE_LENGTH
      ? 'seo:validation.title_must_be_under_64_characters'
      : undefined,
  description:
    description.length > MAX_DESCRIPTION_LENGTH
      ? 'seo:validation.description_must_be_under_160_characters'
      : undefined,
});

/** How a content shows on the public web site, and whether it does. */
export function SEOContentScreen({ route }: ScreenProps<'seo-content'>) {
  const { contentId } = route.params;
  const t = useT();
  const spoken = useSpoken();
  const foot = useToastFoot();
  const { isPublished, values, isReady, hasFailed, retry, change } = useSeoValues(contentId);
  const [pictureError, setPictureError] = useState('');
  const [isUploading, setUploading] = useState(false);
  const isSending = useSEOContentStore((state) => state.isLoading[contentId] ?? false);
  /** An empty title is no mistake before somebody has emptied it. */
  const [isChecked, setChecked] = useState(false);
  const { title, description, images } = values;
  const errors = errorsOf(values);
  const shown = (key?: TextKey) => (isChecked || title || description) && key && t(key);

  const send = async () => {
    setChecked(true);
    if (errors.title ?? errors.description ?? (pictureError || undefined)) return;
    const finish = screenCloser();
    const published = await publishSEO({ contentId, values, isUpdate: isPublished });
    if (!published) return;
    finish(() => rootNavigation.replace('publish-seo-success', { slug: published.slug, contentId }));
  };
  const withdraw = async () => {
    const finish = screenCloser();
    if (await unpublishSEO(contentId)) finish();
  };
  const primary = {
    size: 'large',
    useI18n: true,
    loading: isSending,
    disabled: isSending || isUploading || !isReady,
    onPress: () => void send(),
    className: 'flex-1',
  } as const;
  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        useI18n
        headerTitle={{ title: { text: isPublished ? 'seo:title_edit_seo' : 'seo:title_seo_content' } }}
        leftAction={[
          {
            type: 'icon',
            iconType: 'iconCloseLarge',
            label: spoken('close'),
            onPress: rootNavigation.goBack,
          },
        ]}
      />
      <FormScroll style={tw('flex-1')} contentContainerStyle={tw('p-large gap-large')}>
        {hasFailed && <LoadFailed isFooter onRetry={retry} />}
        <View style={tw('gap-small')}>
          <TextComponentV45 variant="bodyMMedium" useI18n>
            seo:social_preview
          </TextComponentV45>
          <View style={tw('flex-row gap-large p-base rounded-lg border border-colorBorder')}>
            <View testID="seo.preview" style={tw('flex-1 gap-tiny')}>
              <TextComponentV45
                variant="bodyMSemiBold"
                numberOfLines={3}
                color={title ? undefined : colorTokens.colorTextDisable}
              >
                {title || t('seo:seo_title')}
              </TextComponentV45>
              <TextComponentV45
                variant="bodySRegular"
                numberOfLines={3}
                color={description ? colorTokens.colorTextSubtitle : colorTokens.colorTextDisable}
              >
                {description || t('seo:description')}
              </TextComponentV45>
              {pictureError !== '' && (
                <TextComponentV45
                  variant="bodySRegular"
                  role="alert"
                  color={colorTokens.colorTextBodyDestructive}
                >
                  {pictureError}
                </TextComponentV45>
              )}
            </View>
            <SEOThumbnail
              image={images[0]}
              hasError={pictureError !== ''}
              onChange={(image) => change({ images: image ? [image] : [] })}
              onError={setPictureError}
              onUploading={setUploading}
            />
          </View>
        </View>
        <TextInputV45
          autoHighlightBorder
          required
          label={t('seo:seo_title')}
          placeholder={t('seo:enter_seo_title')}
          value={title}
          onChangeText={(text) => {
            setChecked(true);
            change({ title: text });
          }}
          clearText={() => {
            setChecked(true);
            change({ title: '' });
          }}
          errorText={shown(errors.title) || undefined}
        />
        <TextInputV45
          autoHighlightBorder
          multiline
          label={t('seo:description')}
          placeholder={t('seo:enter_seo_description')}
          value={description}
          onChangeText={(text) => change({ description: text })}
          maxLengthAlert={MAX_DESCRIPTION_LENGTH}
          errorText={shown(errors.description) || undefined}
          style={{ maxHeight: 92 }}
        />
      </FormScroll>
      <ShadowView variant="header" className="bg-colorBackgroundPrimary">
        <View ref={foot} style={tw('flex-row gap-large p-large')}>
          {isPublished ? (
            <>
              <ButtonV45.Tertiary
                size="large"
                useI18n
                disabled={isSending}
                className="flex-1"
                onPress={() =>
                  showAlert({
                    useV45: true,
                    title: 'seo:unpublish_seo_content',
                    content: 'seo:are_you_sure_you_want_to_unpublish_this_content',
                    cancelBtn: true,
                    confirmLabel: 'seo:unpublish',
                    onConfirm: () => void withdraw(),
                  })
                }
              >
                seo:unpublish
              </ButtonV45.Tertiary>
              <ButtonV45.Primary {...primary}>common:btn_save</ButtonV45.Primary>
            </>
          ) : (
            <ButtonV45.Primary {...primary}>common:btn_publish</ButtonV45.Primary>
          )}
        </View>
      </ShadowView>
      <KeyboardSpacer />
    </View>
  );
}
