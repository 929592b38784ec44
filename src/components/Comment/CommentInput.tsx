import { type ReactNode, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import type { CommentImage } from '../../api/contentTypes';
import { KeyboardSpacer } from '../../baseComponents/keyboard/KeyboardSpacer';
import { useToastFoot } from '../../baseComponents/Toast/toastFoot';
import type { FieldHandle } from '../../baseComponents/v4.5/InputForm/TextInputV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { PermissionTypes } from '../../config/permissionTypes';
import { ResourceUploadType } from '../../config/resourceUploadType';
import { useT } from '../../locales/i18n';
import { networkSelector, useNetworkStore } from '../../store/networkStore';
import { useUploaderStore } from '../../store/uploaderStore';
import { isCharacterLimitExceeded } from '../../utils/characterLimits';
import { NoticeCharactersLimitation } from '../Content/NoticeCharactersLimitation';
import { checkAndRequestPermission } from '../Media/checkAndRequestPermission';
import { imagePicker } from '../Media/imagePicker';
import { MentionBar } from '../Mention/MentionBar';
import { MentionInput } from '../Mention/MentionInput';
import { PostInput } from '../Mention/PostInput';
import { type ChosenGif, type StickerHandle, type StickerKind, StickerView } from '../Sticker/StickerView';
import { addEmoji } from './addEmoji';
import { AttachedMedia, type AttachedFile } from './AttachedMedia';
import { CommentInputFooter } from './CommentInputFooter';
import { useDiscardQuestion } from './useDiscardQuestion';

export interface CommentInputHandle {
  /** Begins the comment for the member, who goes on from there. */
  setText: (text: string) => void;
  getText: () => string;
  hasMedia: () => boolean;
  clear: () => void;
  /** Puts back what was sent last, when it could not stay where it was sent. */
  restore: () => void;
  focus: () => void;
  isFocused: () => boolean;
  send: () => void;
  onBackPress: () => void;
}

/** A comment as its member has written it, with a picture or a GIF. */
export interface WrittenComment {
  content: string;
  image?: CommentImage;
  giphy?: Pick<ChosenGif, 'id'>;
}

interface CommentInputProps {
  commentInputRef: { current: CommentInputHandle | null };
  groupIds?: string;
  autoFocus?: boolean;
  HeaderComponent?: ReactNode;
  /** A comment is on its way. */
  loading?: boolean;
  onPressSend: (written: WrittenComment) => void;
  /** Takes a picked picture, which then isn't attached here. */
  onPressSelectImage?: (file: AttachedFile) => void;
  uploadImageType?: ResourceUploadType;
  /** A picture that has been uploaded is all that was wanted: nothing is sent. */
  clearWhenUploadDone?: boolean;
}

/** The field for a comment. It uploads a picture by itself before it hands the comment over. */
export function CommentInput({
  commentInputRef,
  groupIds,
  autoFocus,
  HeaderComponent,
  loading = false,
  onPressSend,
  onPressSelectImage,
  uploadImageType = ResourceUploadType.commentContent,
  clearWhenUploadDone = false,
}: CommentInputProps) {
  const t = useT();
  const foot = useToastFoot();
  const isOnline = useNetworkStore(networkSelector.getIsInternetReachable);
  const field = useRef<FieldHandle>(null);
  const stickers = useRef<StickerHandle>(null);
  const cursor = useRef<number>(undefined);
  const [text, setText] = useState('');
  const [begunWith, setBegunWith] = useState('');
  const [file, setFile] = useState<AttachedFile>();
  const [gif, setGif] = useState<ChosenGif>();
  const [isUploading, setUploading] = useState(false);
  const [uploadError, setUploadError] = useState('');
  const uploading = useRef<AttachedFile>(undefined);
  const sent = useRef<{ text: string; file?: AttachedFile; gif?: ChosenGif }>(undefined);

  const isBusy = loading || isUploading;
  const isBlank = !text.trim();
  const hasMedia = Boolean(file ?? gif);
  useDiscardQuestion((text !== '' && text !== begunWith) || hasMedia);
  const cannotSend =
    !isOnline || isBusy || (isBlank && !hasMedia) || isCharacterLimitExceeded(text, 'comment');

  const attach = (next: { file?: AttachedFile; gif?: ChosenGif }) => {
    setUploadError('');
    setFile(next.file);
    setGif(next.gif);
  };
  /** The member goes on behind it. */
  const begin = (beginning: string) => {
    cursor.current = undefined;
    setText(beginning);
  };
  const clear = () => {
    attach({});
    begin('');
  };
  const hand = (media: Omit<WrittenComment, 'content'>, taken = { text, file, gif }) => {
    sent.current = taken;
    onPressSend({ content: text.trim(), ...media });
    clear();
  };

  async function upload(chosen: AttachedFile) {
    const uploader = () => useUploaderStore.getState();
    uploading.current = chosen;
    setUploading(true);
    setUploadError('');
    try {
      await uploader().actions.uploadImage({ file: chosen, uploadType: uploadImageType });
      return uploader().uploadedFiles[chosen.uploadKey];
    } catch (error) {
      setUploadError(error instanceof Error ? error.message : t('post:error_upload_photo_failed'));
      return undefined;
    } finally {
      uploading.current = undefined;
      setUploading(false);
    }
  }
  // Who leaves has discarded the comment, so it must not go out on its own.
  useEffect(
    () => () => {
      if (uploading.current) useUploaderStore.getState().actions.cancel(uploading.current);
    },
    [],
  );

  const send = () => {
    if (cannotSend) return;
    Keyboard.dismiss();
    if (gif) return hand({ giphy: { id: gif.id } });
    if (!file) return hand({});
    const { filename, width, height } = file;
    void upload(file).then((done) => {
      if (done && clearWhenUploadDone) clear();
      else if (done) hand({ image: { id: done.id, name: done.url, origin_name: filename, width, height } });
    });
  };
  const handle: CommentInputHandle = {
    setText: (beginning) => {
      setBegunWith(beginning);
      begin(beginning);
    },
    getText: () => text,
    hasMedia: () => hasMedia,
    clear,
    restore: () => {
      if (!sent.current || text || hasMedia) return;
      attach(sent.current);
      begin(sent.current.text);
    },
    focus: () => field.current?.focus(),
    isFocused: () => field.current?.isFocused() ?? false,
    send,
    onBackPress: () => stickers.current?.onBackPress(),
  };
  useImperativeHandle(commentInputRef, () => handle);

  const show = (kind: StickerKind) => () => stickers.current?.show(kind);
  const pick = () =>
    void checkAndRequestPermission(PermissionTypes.Photo, (isGranted) => {
      if (!isGranted) return;
      imagePicker.openPickerSingle({ mediaType: 'photo' }).then(
        (picked) => {
          if (onPressSelectImage) {
            setGif(undefined);
            onPressSelectImage(picked);
          } else attach({ file: picked });
          field.current?.focus();
        },
        () => undefined, // none was chosen
      );
    });
  const chooseEmoji = (name: string) => {
    stickers.current?.hide();
    addEmoji(name, field.current, { text, cursor, onChangeText: setText });
  };
  const chooseGif = (chosen: ChosenGif) => {
    stickers.current?.hide();
    if (isBlank && isOnline && !isBusy)
      return hand({ giphy: { id: chosen.id } }, { text, file: undefined, gif: chosen });
    attach({ gif: chosen });
    field.current?.focus();
  };

  const footer = (
    <CommentInputFooter
      loading={isBusy}
      disabledBtnSend={cannotSend}
      isHideBtnSend={isBlank && !hasMedia && !loading}
      onPressIcon={show('emoji')}
      onPressImage={pick}
      onPressEmoji={show('giphy')}
      onPressSend={send}
    />
  );
  const hasLowerFooter = !isBlank;
  return (
    <View ref={foot} style={tw('bg-colorBackgroundPrimary border-t border-colorBorderDivider')}>
      {HeaderComponent}
      <View style={tw('flex-row items-end px-large')}>
        <MentionInput
          ComponentInput={PostInput}
          componentInputProps={{
            value: text,
            onChangeText: setText,
            commentInputRef,
            autoFocus,
            isFullScreen: false,
            testID: 'comment_input',
            placeholder: t('post:placeholder_write_comment'),
            onFocus: () => stickers.current?.hide(),
            onPasteImage: (pasted) => attach({ file: pasted }),
          }}
          textInputRef={field}
          groupIds={groupIds}
          disabled={isBusy}
          onSelectionChange={({ nativeEvent }) => (cursor.current = nativeEvent.selection.end)}
          textInputStyle={{ minHeight: 44, maxHeight: 100, paddingVertical: 11.5 }}
          style={tw('flex-1')}
        />
        {!hasLowerFooter && footer}
      </View>
      <AttachedMedia
        file={file}
        gif={gif}
        isBusy={isBusy}
        error={uploadError}
        onRemove={() => attach({})}
        onRetry={send}
      />
      <View>
        {hasLowerFooter && <View style={tw('px-large')}>{footer}</View>}
        <MentionBar groupIds={groupIds} style={StyleSheet.absoluteFill} />
      </View>
      <NoticeCharactersLimitation content={text} type="comment" />
      <StickerView stickerViewRef={stickers} onEmojiSelected={chooseEmoji} onGiphySelected={chooseGif} />
      <KeyboardSpacer testID="comment_input.edge" />
    </View>
  );
}
