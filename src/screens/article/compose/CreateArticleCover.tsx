import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { maxColumnWidth } from '../../../baseComponents/dimension';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { ShadowView } from '../../../baseComponents/v4.5/Shadow/ShadowView';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { checkAndRequestPermission } from '../../../components/Media/checkAndRequestPermission';
import { imagePicker, type PickedImageRecord } from '../../../components/Media/imagePicker';
import { UploadingImage } from '../../../components/Media/UploadingImage';
import { PermissionTypes } from '../../../config/permissionTypes';
import { ResourceUploadType } from '../../../config/resourceUploadType';
import { useT } from '../../../locales/i18n';
import type { ScreenProps } from '../../../navigation/routeParams';
import { useCreateArticleStore } from './createArticleStore';
import { FieldPage } from './FieldPage';
import { saveArticle } from './saveArticle';

/** The picture above an article. A new one is saved as soon as it is uploaded. */
export function CreateArticleCover({ disabled }: { disabled?: boolean }) {
  const t = useT();
  const { width } = useWindowDimensions();
  const height = (Math.min(width, maxColumnWidth) * 200) / 375;
  const cover = useCreateArticleStore((state) => state.data.coverMedia);
  const [file, setFile] = useState<PickedImageRecord>();
  const [error, setError] = useState('');
  const [isUploading, setUploading] = useState(false);

  const pick = () =>
    void checkAndRequestPermission(PermissionTypes.Photo, (isGranted) => {
      if (!isGranted) return;
      imagePicker.openPickerSingle({ mediaType: 'photo' }).then(
        (picked) => {
          setFile(picked);
          setError('');
          setUploading(true);
        },
        () => undefined, // cancelled
      );
    });
  const isEmpty = !cover?.url || error !== '';
  const change = t('article:text_change_cover');
  return (
    <ShadowView variant="shadow4" style={{ height }}>
      {(file || cover?.url) && !error ? (
        <UploadingImage
          file={file}
          url={file ? undefined : cover?.url}
          uploadType={ResourceUploadType.articleCover}
          height={height}
          style={{ borderRadius: 0 }}
          onError={(text) => {
            setError(text);
            if (text) setUploading(false);
          }}
          onUploadSuccess={({ id, url }) => {
            setUploading(false);
            if (!id || !url) return;
            const changes = { coverMedia: { id, url } };
            useCreateArticleStore.getState().actions.change(changes);
            void saveArticle({ changes, isAlone: true });
          }}
        />
      ) : null}
      {!isUploading && (
        <TouchableFade
          testID="create_article.cover"
          aria-label={isEmpty ? t('common:text_add_cover') : change}
          disabled={disabled}
          onPress={pick}
          style={[
            tw('absolute inset-0 items-center justify-center gap-small'),
            isEmpty && tw('bg-colorBackgroundSurface'),
          ]}
        >
          {isEmpty ? (
            <>
              <Icon icon="Image" size={30} tintColor={colorTokens.colorTextSubtitle} />
              <TextComponentV45 variant="bodyMRegular" color={colorTokens.colorTextSubtitle}>
                {t('common:text_add_cover')}
              </TextComponentV45>
              {error !== '' && (
                <TextComponentV45
                  role="alert"
                  variant="bodySRegular"
                  color={colorTokens.colorTextBodyDestructive}
                  className="px-large text-center"
                >
                  {error}
                </TextComponentV45>
              )}
            </>
          ) : (
            <View
              style={[
                tw('absolute items-center justify-center rounded-full bg-colorBackgroundPrimary'),
                { top: 12, right: 16, width: 32, height: 32 },
              ]}
            >
              <Icon icon="Pen" size={14} tintColor={colorTokens.colorTextSubtitle} />
            </View>
          )}
        </TouchableFade>
      )}
    </ShadowView>
  );
}

/** The cover on a page of its own, for those who come by its address. */
export const CreateArticleCoverPage = ({ route }: ScreenProps<'create-article-cover'>) => (
  <FieldPage articleId={route.params.articleId} title="article:text_option_edit_cover" hideSave>
    <CreateArticleCover />
  </FieldPage>
);
