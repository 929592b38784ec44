import { useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { AudienceGroup } from '../../../api/contentTypes';
import { FormScroll } from '../../../baseComponents/keyboard/FormScroll';
import { KeyboardSpacer } from '../../../baseComponents/keyboard/KeyboardSpacer';
import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { IconButtonComponent } from '../../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { DividerV45 } from '../../../baseComponents/v4.5/Divider/DividerV45';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { TextInputV45 } from '../../../baseComponents/v4.5/InputForm/TextInputV45';
import { ShadowView } from '../../../baseComponents/v4.5/Shadow/ShadowView';
import { tw } from '../../../baseComponents/v4.5/tw';
import { ContentChosenAudiences } from '../../../components/Audience/ContentChosenAudiences';
import { CreatingContentAsGroup } from '../../../components/Audience/CreatingContentAsGroup';
import { ContentShut } from '../../../components/Content/ContentShut';
import { CreateBannerImportant } from '../../../components/Content/CreateBannerImportant';
import { openContentSettingsModal } from '../../../components/ContentSettings/openContentSettingsModal';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { AppConfig } from '../../../config/appConfig';
import { useT } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import type { ScreenProps } from '../../../navigation/routeParams';
import { useSeries } from '../../../store/content/seriesStore';
import { CoverImage } from './CoverImage';
import { useSeriesCreation } from './useSeriesCreation';

const titleLength = 64;
const summaryLength = 255;

function ChosenAudiences({ audiences, disabled }: { audiences: AudienceGroup[]; disabled: boolean }) {
  const t = useT();
  const [first] = audiences;
  const count = AppConfig.maxAudiencesSelected;
  return (
    <ContentChosenAudiences
      firstAudience={first?.name}
      isFirstAudienceHidden={first?.isHidden}
      remainingCount={audiences.length - 1}
      disabled={disabled}
      errorMessage={audiences.length > count ? t('common:max_audiences_selected', { count }) : undefined}
      onPress={() =>
        rootNavigation.openStep('series-select-audience', {
          isEditAudience: true,
          initAudienceGroups: audiences,
        })
      }
    />
  );
}

/** Stands until the series to be changed is there. */
function Awaited({ seriesId }: { seriesId: string }) {
  const error = useSeries((state) => state.errors[seriesId]);
  const { getSeriesDetail } = useSeries((state) => state.actions);
  if (error === 'refused') return <ContentShut id={seriesId} />;
  if (error) return <LoadFailed onRetry={() => void getSeriesDetail(seriesId)} />;
  return <LoadingIndicator size="large" style={tw('p-large')} />;
}

/** The form of a new series, or of one that exists. */
export const CreateSeriesScreen = ({ route }: ScreenProps<'create-series'>) => (
  <SeriesForm key={route.params?.seriesId} {...route.params} />
);

function SeriesForm(params: NonNullable<ScreenProps<'create-series'>['route']['params']>) {
  const { seriesId, createAsGroupId } = params;
  const t = useT();
  const { bottom } = useSafeAreaInsets();
  const form = useSeriesCreation(params);
  const { data, groups, loading } = form;
  const { setTitle, setSummary, setCover, setSettings } = useSeries((state) => state.actions);
  const [isUploading, setUploading] = useState(false);
  const { isImportant, importantExpiredAt } = data.setting;
  const isByGroup = Boolean(createAsGroupId) || data.scope === 'GROUP_ADMIN';
  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        headerTitle={{ title: { text: t(seriesId ? 'series:title.edit' : 'series:title.create') } }}
        leftAction={[{ type: 'back', onPress: rootNavigation.goBack }]}
        rightAction={[
          {
            type: 'button',
            testID: 'create_series.save',
            title: seriesId ? 'post:save' : 'common:btn_publish',
            useI18n: true,
            onPress: form.handleSave,
            buttonProps: {
              variant: 'primary',
              size: 'large',
              loading,
              disabled: form.disableButtonSave || loading || isUploading,
            },
          },
        ]}
      />
      {form.isStoreInitialing ? (
        <Awaited seriesId={seriesId!} />
      ) : (
        <>
          <FormScroll contentContainerStyle={tw('pb-large')}>
            <View style={tw('px-large py-small')}>
              {isByGroup ? (
                <CreatingContentAsGroup group={groups[0]} />
              ) : (
                <ChosenAudiences audiences={groups} disabled={loading} />
              )}
            </View>
            <DividerV45 />
            <View style={tw('p-large gap-large')}>
              {isImportant && <CreateBannerImportant expiresTime={importantExpiredAt} />}
              <CoverImage
                coverMedia={data.coverMedia}
                onUploadSuccess={setCover}
                onPressRemove={() => setCover()}
                onUploading={setUploading}
              />
              <TextInputV45
                testID="create_series.title"
                autoHighlightBorder
                label={t('quiz:input_title')}
                required
                placeholder={t('series:text_input_name')}
                maxLength={titleLength}
                value={data.title}
                onChangeText={setTitle}
                clearText={() => setTitle('')}
              />
              <TextInputV45
                testID="create_series.summary"
                autoHighlightBorder
                multiline
                label={t('common:text_description')}
                placeholder={t('common:text_enter_description')}
                maxLength={summaryLength}
                value={data.summary}
                onChangeText={setSummary}
              />
            </View>
          </FormScroll>
          {!form.disableSeriesSettings && (
            <ShadowView
              variant="navigation"
              className="px-large py-small"
              style={{ paddingBottom: bottom + 8 }}
            >
              <IconButtonComponent.Quaternary
                size="large"
                icon="iconSettingsV45"
                aria-label={t('post:create_post.content_settings')}
                onPress={() =>
                  openContentSettingsModal(seriesId ?? '', 'SERIES', {
                    unsaved: data.setting,
                    onSaved: setSettings,
                  })
                }
              />
            </ShadowView>
          )}
        </>
      )}
      <KeyboardSpacer avoidInsetsBottom />
    </View>
  );
}
