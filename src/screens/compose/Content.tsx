import { type ComponentRef, type RefObject, useEffect, useLayoutEffect, useReducer, useRef } from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type TextInputContentSizeChangeEvent,
  type TextInputSelectionChangeEvent,
  View,
} from 'react-native';

import { TagsView } from '../../baseComponents/v4.5/Hashtag/TagsView';
import type { FieldHandle } from '../../baseComponents/v4.5/InputForm/TextInputV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { LinkPreview } from '../../components/LinkPreview/LinkPreview';
import { FilesView } from '../../components/Media/FilesView';
import { TextRoom } from '../../components/Mention/measuredText';
import { MentionInput } from '../../components/Mention/MentionInput';
import { PostInput } from '../../components/Mention/PostInput';
import { AppConfig } from '../../config/appConfig';
import { ResourceUploadType } from '../../config/resourceUploadType';
import { useCursorLine } from '../../platform/keyboard';
import type { PickedFile } from '../../platform/pickedFile';
import { appendImages, getTotalFileSize } from '../../store/content/compose/attachments';
import { useCreatePostStore } from '../../store/content/compose/createPostStore';
import { useLinkPreviewStore } from '../../store/content/compose/linkPreviewStore';
import { uploadKeyOf } from '../../utils/uploadKey';
import { PostSelectImages } from './PostSelectImages';
import { PostSelectVideoItem } from './PostSelectVideoItem';
import { showUploadError } from './showUploadError';

/** Points. */
const lineBelow = 24;

const composer = () => useCreatePostStore.getState();

function handleChangeContent(content: string) {
  composer().actions.updateCreatePost({ content });
  useLinkPreviewStore.getState().actions.debounceHandleLinkPreview(content);
}

/** A post carries pictures, a video or files, never two kinds of them. */
function pasteImage(image: PickedFile) {
  const { createPost, actions } = composer();
  if (createPost.video || createPost.files.length) showUploadError('image');
  else actions.updateCreatePost({ images: appendImages(createPost.images, [image]) });
}

/** Keeps in view where one writes, when the keyboard rises and when the text grows: on phones nobody else does. */
function useFollowedCursor(field: RefObject<FieldHandle | null>) {
  const page = useRef<ComponentRef<typeof ScrollView>>(null);
  const seen = useRef({ from: 0, room: 0 });
  const cursor = useRef(0);
  const isAtEnd = useRef(true);
  const show = (line: number) => {
    const { from, room } = seen.current;
    const end = line + lineBelow;
    if (room && end > from + room) page.current?.scrollTo({ y: end - room, animated: false });
  };
  useCursorLine((line) => {
    if (!field.current?.isFocused()) return; // it is another screen's
    cursor.current = line;
    show(line);
  });
  return {
    page: {
      ref: page,
      scrollEventThrottle: 16,
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        seen.current.from = nativeEvent.contentOffset.y;
      },
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
        const isTaken = nativeEvent.layout.height < seen.current.room;
        seen.current.room = nativeEvent.layout.height;
        if (isTaken && field.current?.isFocused()) show(cursor.current);
      },
    },
    onSelectionChange: ({ nativeEvent }: TextInputSelectionChangeEvent) => {
      isAtEnd.current = nativeEvent.selection.end >= composer().createPost.content.length;
    },
    onContentSizeChange: ({ nativeEvent }: TextInputContentSizeChangeEvent) => {
      if (isAtEnd.current) show(nativeEvent.contentSize.height);
    },
  };
}

/** Lets one type at once, also while a sheet that led here is still on its way out and holds the focus. */
function useFirstFocus(isWanted: boolean) {
  const field = useRef<FieldHandle>(null);
  // The cursor comes with the page, and what follows the field only after it: a browser would lose the keys in between.
  // React doesn't wait with that when there is more to draw.
  const [, drawAgain] = useReducer((times: number) => times + 1, 0);
  useLayoutEffect(() => {
    if (isWanted) drawAgain();
  }, [isWanted]);
  useEffect(() => {
    if (!isWanted) return undefined;
    let tries = 20;
    const timer = setInterval(() => {
      if (field.current?.isFocused() || tries-- === 0) clearInterval(timer);
      else field.current?.focus();
    }, 50);
    return () => clearInterval(timer);
  }, [isWanted]);
  return field;
}

interface TextProps extends Omit<ReturnType<typeof useFollowedCursor>, 'page'> {
  field: RefObject<FieldHandle | null>;
}

function Text({ field, autoFocus, disabled, ...followed }: ContentProps & TextProps) {
  const content = useCreatePostStore((state) => state.createPost.content);
  const audiences = useCreatePostStore((state) => state.createPost.chosenAudiences);
  const groupIds = audiences.filter(({ type }) => type !== 'user').map(({ id }) => id);
  return (
    <TextRoom text={content}>
      <MentionInput
        ComponentInput={PostInput}
        textInputRef={field}
        groupIds={groupIds.join(',')}
        disabled={disabled}
        onSelectionChange={followed.onSelectionChange}
        style={tw('grow mb-small')}
        componentInputProps={{
          testID: 'create_post.text',
          value: content,
          onChangeText: handleChangeContent,
          onPasteImage: pasteImage,
          scrollEnabled: false,
          onContentSizeChange: followed.onContentSizeChange,
          autoFocus,
          // Enter begins a line, as in every text.
          submitBehavior: 'newline',
        }}
      />
    </TextRoom>
  );
}

function Preview() {
  const shown = useLinkPreviewStore((state) => state.lstLinkPreview.at(-1));
  const { loadLinkPreview, onCloseLinkPreview } = useLinkPreviewStore((state) => state.actions);
  if (!shown) return null;
  return (
    <LinkPreview
      data={shown}
      showClose
      loadLinkPreview={(url) => void loadLinkPreview(url)}
      onClose={onCloseLinkPreview}
      className="mt-large mb-small"
    />
  );
}

function Files() {
  const files = useCreatePostStore((state) => state.createPost.files);
  const remove = (file: PickedFile) => {
    const rest = composer().createPost.files.filter((other) => uploadKeyOf(other) !== uploadKeyOf(file));
    composer().actions.updateCreatePost({ files: rest });
  };
  return (
    <View style={tw('-mx-large')}>
      <FilesView
        files={files}
        uploadType={ResourceUploadType.postFile}
        remainingSize={AppConfig.totalFileSize - getTotalFileSize(files).totalSize}
        onRemoveFile={remove}
        onError={() => showUploadError('file')}
      />
    </View>
  );
}

interface ContentProps {
  /** The member has come to write, and not to change a word. */
  autoFocus: boolean;
  disabled: boolean;
}

/** The post's text, and its media below that. */
export function Content({ autoFocus, disabled }: ContentProps) {
  const tags = useCreatePostStore((state) => state.createPost.tags);
  const field = useFirstFocus(autoFocus);
  const { page, ...followed } = useFollowedCursor(field);
  return (
    <ScrollView
      {...page}
      testID="create_post.content"
      bounces={false}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="interactive"
      style={tw('flex-1 my-small -mx-large')}
      contentContainerStyle={tw('grow px-large')}
    >
      <Text field={field} autoFocus={autoFocus} disabled={disabled} {...followed} />
      <Preview />
      <View style={tw('mt-large')}>
        <PostSelectImages />
        <PostSelectVideoItem />
      </View>
      <Files />
      <TagsView data={tags} />
    </ScrollView>
  );
}
