import { useState } from 'react';
import { Pressable, View } from 'react-native';

import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorPalette, colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { AppConfig } from '../../config/appConfig';
import type { ResourceUploadType } from '../../config/resourceUploadType';
import { useT } from '../../locales/i18n';
import { formatBytes } from '../../utils/formatBytes';
import { uploadKeyOf } from '../../utils/uploadKey';
import { type AttachedFile, FileRow } from './FileRow';
import { UploadingFile, type UploadingFileProps } from './UploadingFile';

const shownAtFirst = 5;

interface FilesViewProps extends Omit<UploadingFileProps, 'file' | 'uploadType' | 'onClose'> {
  files?: AttachedFile[] | null;
  /** Of files that are still to be uploaded. */
  uploadType?: ResourceUploadType;
  /** Bytes that the member may still add. */
  remainingSize?: number;
  /** Hides the later files of a long list until they are asked for. */
  collapsible?: boolean;
  onRemoveFile?: (file: AttachedFile) => void;
}

/** The files of a content, or those that a member is about to add to one. */
export function FilesView({
  files,
  uploadType,
  remainingSize,
  collapsible = false,
  onRemoveFile,
  ...row
}: FilesViewProps) {
  const t = useT();
  const [isOpen, setOpen] = useState(false);
  if (!files?.length) return null;
  const shown = collapsible && !isOpen ? files.slice(0, shownAtFirst) : files;
  const hidden = files.length - shown.length;
  return (
    <View style={tw('gap-base')}>
      {shown.map((file, index) => {
        const key = file.uploadKey ?? file.id ?? `${index} ${uploadKeyOf(file)}`;
        return uploadType ? (
          <UploadingFile
            key={key}
            {...row}
            file={file}
            uploadType={uploadType}
            onClose={() => onRemoveFile?.(file)}
          />
        ) : (
          <FileRow
            key={key}
            file={file}
            showDownload={row.showDownload}
            onPressDownload={row.onPressDownload}
          />
        );
      })}
      {hidden > 0 && (
        <Pressable role="button" hitSlop={8} onPress={() => setOpen(true)} style={tw('px-large')}>
          <TextComponentV45 variant="bodyMMedium" color={colorTokens.colorTextLink}>
            {t('post:view_more_files', { count: hidden })}
          </TextComponentV45>
        </Pressable>
      )}
      {remainingSize !== undefined && (
        <TextComponentV45
          variant="bodyMRegular"
          color={colorPalette.gray[50]}
          className="px-large -mt-xSmall"
        >
          {t('upload:text_file_remainning', {
            max_files: AppConfig.maxFiles,
            remaining_size: formatBytes(remainingSize, 1),
          })}
        </TextComponentV45>
      )}
    </View>
  );
}
