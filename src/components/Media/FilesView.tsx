import { useState } from 'react';
import { Pressable, View } from 'react-native';

import type { MediaFile } from '../../api/contentTypes';
import { Icon } from '../../baseComponents/Icon/Icon';
import { IconButtonComponent } from '../../baseComponents/v4.5/Button/IconButtonComponent';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { openLink } from '../browser/openLink';
import { formatBytes } from '../../utils/formatBytes';

const shownAtFirst = 5;

interface FileRowProps {
  file: Partial<MediaFile>;
  /** Offers the file once it can be fetched. */
  showDownload?: boolean;
  onPressDownload?: () => void;
}

export function FileRow({ file: { name, size, url }, showDownload, onPressDownload }: FileRowProps) {
  const t = useT();
  return (
    <View
      style={[
        { borderColor: '#CFCFCF', borderWidth: 1 },
        tw('flex-row items-center mx-large rounded-md py-small pl-large pr-small'),
      ]}
    >
      <Icon icon="iconFileWithColor" size={24} />
      <TextComponentV45
        variant="bodyMRegular"
        numberOfLines={1}
        ellipsizeMode="middle"
        className="flex-1 mx-large"
      >
        {name}
      </TextComponentV45>
      {size !== undefined && (
        <TextComponentV45
          variant="bodyMRegular"
          color={colorTokens.colorTextSubtitle}
        >{`(${formatBytes(size)})`}</TextComponentV45>
      )}
      {showDownload && url && (
        <IconButtonComponent.Tertiary
          type="subtle"
          icon="iconDownloadV45"
          aria-label={`${t('common:text_download')} ${name}`}
          className="ml-small"
          onPress={() => {
            onPressDownload?.();
            openLink(url);
          }}
        />
      )}
    </View>
  );
}

interface FilesViewProps extends Omit<FileRowProps, 'file'> {
  files?: MediaFile[] | null;
  /** Hides the later files of a long list until they are asked for. */
  collapsible?: boolean;
}

export function FilesView({ files, collapsible = false, ...row }: FilesViewProps) {
  const t = useT();
  const [isOpen, setOpen] = useState(false);
  if (!files?.length) return null;
  const shown = collapsible && !isOpen ? files.slice(0, shownAtFirst) : files;
  const hidden = files.length - shown.length;
  return (
    <View style={tw('gap-base')}>
      {shown.map((file, index) => (
        <FileRow key={file.id ?? index} file={file} {...row} />
      ))}
      {hidden > 0 && (
        <Pressable role="button" hitSlop={8} onPress={() => setOpen(true)} style={tw('px-large')}>
          <TextComponentV45 variant="bodyMMedium" color={colorTokens.colorTextLink}>
            {t('post:view_more_files', { count: hidden })}
          </TextComponentV45>
        </Pressable>
      )}
    </View>
  );
}
