import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, Pressable, useWindowDimensions, View } from 'react-native';

import { maxColumnWidth } from '../../baseComponents/dimension';
import { Header } from '../../baseComponents/Header/Header';
import { FormScroll } from '../../baseComponents/keyboard/FormScroll';
import { KeyboardSpacer } from '../../baseComponents/keyboard/KeyboardSpacer';
import type { FieldHandle } from '../../baseComponents/v4.5/InputForm/TextInputV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { GiphyView } from '../../components/Comment/GiphyView';
import { RemoveButton } from '../../components/Comment/RemoveButton';
import { NoticeCharactersLimitation } from '../../components/Content/NoticeCharactersLimitation';
import { leavePage } from '../../components/ContentPage/useContentDetail';
import { LoadFailed } from '../../components/List/LoadFailed';
import { UploadingImage } from '../../components/Media/UploadingImage';
import { MeasuredText } from '../../components/Mention/measuredText';
import { MentionBar } from '../../components/Mention/MentionBar';
import { MentionInput } from '../../components/Mention/MentionInput';
import { PostInput } from '../../components/Mention/PostInput';
import { type StickerHandle, StickerView } from '../../components/Sticker/StickerView';
import { ResourceUploadType } from '../../config/resourceUploadType';
import { useT } from '../../locales/i18n';
import type { ScreenProps } from '../../navigation/routeParams';
import { getCommentDetail } from '../../store/content/commentPages';
import { commentsSelector } from '../../store/content/commentsSelector';
import { type PendingComment, useCommentsStore } from '../../store/content/commentsStore';
import { CommentToolbar } from './CommentToolbar';
import { LoadingComment } from './LoadingComment';
import { useEditComment } from './useEditComment';

/** The page was opened anew, without what was there before. */
function Unknown({ commentId }: { commentId: string }) {
  const [hasFailed, setFailed] = useState(false);
  const load = () =>
    getCommentDetail({ commentId }).then(() => setFailed(!useCommentsStore.getState().comments[commentId]));
  const begin = useEffectEvent(load);
  useEffect(() => void begin(), []);
  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <Header title="post:title_edit_comment" useI18n onPressBack={leavePage} />
      {hasFailed ? (
        <LoadFailed
          onRetry={() => {
            setFailed(false);
            void load();
          }}
        />
      ) : (
        <LoadingComment />
      )}
    </View>
  );
}

/** Where members change what they have commented. */
export function EditCommentScreen({ route }: ScreenProps<'edit-comment'>) {
  const { commentId, groupIds = '' } = route.params;
  const comment = useCommentsStore(commentsSelector.getComment(commentId));
  if (!comment) return <Unknown commentId={commentId} />;
  return <Editor key={commentId} comment={comment} groupIds={groupIds} />;
}

interface EditorProps {
  comment: PendingComment;
  groupIds: string;
}

function Editor({ comment, groupIds }: EditorProps) {
  const t = useT();
  const window = useWindowDimensions();
  const field = useRef<FieldHandle>(null);
  const stickers = useRef<StickerHandle>(null);
  const cursor = useRef<number>(undefined);
  const edit = useEditComment(comment);
  const { content, selectedImage, giphy } = edit;
  const [textHeight, setTextHeight] = useState(0);
  const width = Math.min(window.width, maxColumnWidth) - 32;
  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <Header
        title="post:title_edit_comment"
        useI18n
        buttonText="common:btn_save"
        buttonProps={{ useI18n: true, disabled: edit.disableButton, style: { borderWidth: 0 } }}
        onPressButton={() => void edit.handleSave()}
      />
      <FormScroll contentContainerStyle={{ flexGrow: 1 }}>
        <Pressable
          testID="edit_comment_screen.input_view"
          accessible={false}
          tabIndex={-1}
          onPress={() => field.current?.focus()}
          style={tw('flex-1 p-large gap-base')}
        >
          <MeasuredText text={`${content}\n`} onMeasure={setTextHeight} />
          <MentionInput
            ComponentInput={PostInput}
            componentInputProps={{
              value: content,
              onChangeText: edit.handleContentChange,
              autoFocus: true,
              isFullScreen: false,
              scrollEnabled: false,
              testID: 'edit_comment_screen.input',
              placeholder: t('post:placeholder_write_comment'),
              onFocus: () => stickers.current?.hide(),
              onPasteImage: edit.onPasteImage,
            }}
            textInputRef={field}
            groupIds={groupIds}
            onSelectionChange={({ nativeEvent }) => (cursor.current = nativeEvent.selection.end)}
            textInputStyle={{ minHeight: Math.min(Math.max(textHeight, 66), 500) }}
          />
          {selectedImage && (
            <UploadingImage
              file={selectedImage.url ? undefined : selectedImage.file}
              url={selectedImage.url}
              uploadType={ResourceUploadType.commentContent}
              showThumbnail
              width={width}
              height={(width * (selectedImage.height || 1)) / (selectedImage.width || 1)}
              onUploadSuccess={edit.handleUploadImageSuccess}
              onPressRemove={edit.handleRemoveImage}
            />
          )}
          {giphy && (
            <View testID="edit_comment_screen.giphy" style={tw('rounded-md overflow-hidden')}>
              <GiphyView giphy={giphy} />
              <RemoveButton
                testID="edit_comment_screen.giphy.close_button"
                onPress={edit.handleRemoveGiphy}
                style={{ top: 8, right: 8 }}
              />
            </View>
          )}
        </Pressable>
      </FormScroll>
      <NoticeCharactersLimitation content={content} type="comment" />
      <MentionBar groupIds={groupIds} style={tw('border-t border-colorBorderDivider')} />
      <CommentToolbar
        disableImageOption={edit.disableImageOption}
        disableGifOption={edit.disableGifOption}
        onSelectEmoij={() => stickers.current?.show('emoji')}
        onSelectImage={edit.handelSelectImage}
        onSelectGif={() => stickers.current?.show('giphy')}
      />
      <StickerView
        stickerViewRef={stickers}
        onEmojiSelected={(name) => {
          stickers.current?.hide();
          edit.handleSelectEmoij(name, field.current, cursor);
        }}
        onGiphySelected={(chosen) => {
          stickers.current?.hide();
          Keyboard.dismiss();
          edit.handleSelectGiphy(chosen);
        }}
      />
      <KeyboardSpacer />
    </View>
  );
}
