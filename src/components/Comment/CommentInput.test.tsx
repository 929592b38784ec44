import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { createRef } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { ResourceUploadType } from '../../config/resourceUploadType';
import { changeTexts } from '../../locales/i18n';
import { useUploaderStore } from '../../store/uploaderStore';
import { imagePicker, type PickedImageRecord } from '../Media/imagePicker';
import { CommentInput, type CommentInputHandle } from './CommentInput';

// It belongs to a screen.
vi.mock('../Sticker/StickerView', () => ({ StickerView: () => null }));
vi.mock('./useDiscardQuestion', () => ({ useDiscardQuestion: () => undefined }));
vi.mock('../Media/checkAndRequestPermission', () => ({
  checkAndRequestPermission: (_: string, tell: (isGranted: boolean) => void) => tell(true),
}));

const file = {
  uploadKey: 'k',
  uri: 'blob:k',
  filename: 'bread.png',
  width: 4,
  height: 3,
} as PickedImageRecord;
const uploadImage = vi.fn<(upload: { uploadType: string }) => Promise<void>>(async () => undefined);

beforeAll(() => changeTexts('en'));
beforeEach(() => {
  vi.spyOn(imagePicker, 'openPickerSingle').mockResolvedValue(file);
  useUploaderStore.setState((state) => {
    Object.assign(state.actions, { uploadImage });
    Object.assign(state.uploadedFiles, { k: { id: '1', url: 'https://a.example/1.png' } });
  });
  uploadImage.mockClear();
});

const setUp = (props: Partial<Parameters<typeof CommentInput>[0]>) => {
  const onPressSend = vi.fn<(written: object) => void>();
  const ref = createRef<CommentInputHandle>();
  render(
    <SafeAreaInsetsContext value={{ top: 0, bottom: 0, left: 0, right: 0 }}>
      <CommentInput commentInputRef={ref} onPressSend={onPressSend} {...props} />
    </SafeAreaInsetsContext>,
  );
  fireEvent.click(screen.getByTestId('comment_input.btn_image'));
  return { onPressSend, hasMedia: () => ref.current!.hasMedia() };
};

test.each([
  [{}, ResourceUploadType.commentContent, 1],
  [{ uploadImageType: ResourceUploadType.postContent, clearWhenUploadDone: true }, 'post:content', 0],
])('a picked picture is uploaded and then sent, or only uploaded: %j', async (props, type, count) => {
  const { onPressSend, hasMedia } = setUp(props);
  await waitFor(() => expect(hasMedia()).toBe(true));
  fireEvent.click(screen.getByTestId('comment_input.send'));
  await waitFor(() => expect(hasMedia()).toBe(false));
  expect(uploadImage.mock.lastCall![0].uploadType).toBe(type);
  expect(onPressSend).toHaveBeenCalledTimes(count);
});

test('whoever wants a picked picture gets it in place of the field', async () => {
  const onPressSelectImage = vi.fn<(picked: object) => void>();
  const { hasMedia } = setUp({ onPressSelectImage });
  await waitFor(() => expect(onPressSelectImage).toHaveBeenCalledWith(file));
  expect(hasMedia()).toBe(false);
});
