import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';

import {
  sendFile,
  sendImage,
  type Upload,
  type UploadedFile,
  type UploadedImage,
} from '../../api/sendUpload';
import { changeTexts } from '../../locales/i18n';
import { useModalStore } from '../../store/modalStore';
import { useUploaderStore } from '../../store/uploaderStore';
import { withUploadKey } from '../../utils/uploadKey';
import { FilesView } from './FilesView';
import { UploadingImage } from './UploadingImage';

// The page that tests run in can't send a form; uploaderStore.test.ts sends real ones.
vi.mock('../../api/sendUpload', () => ({ sendImage: vi.fn<() => void>(), sendFile: vi.fn<() => void>() }));

beforeAll(() => changeTexts('en'));
afterEach(() => {
  vi.clearAllMocks();
  useUploaderStore.getState().reset();
  useModalStore.getState().reset();
});

const picture = (size = 100) => withUploadKey({ name: 'river.png', mime: 'image/png', size, uri: 'blob:r' });
const stored = ({ file }: Upload) =>
  Promise.resolve({ id: file.uploadKey, url: `http://localhost/${file.size}`, size: file.size });

test('a picture uploads itself once, and again when it is asked to', async () => {
  const onUploadSuccess = vi.fn<(uploaded: UploadedImage) => void>();
  const onError = vi.fn<(error: string) => void>();
  const file = picture();
  const props = { uploadType: 'post:content', onUploadSuccess, onError } as const;
  vi.mocked(sendImage).mockRejectedValueOnce(new Error('No room left'));
  const { rerender, unmount } = render(<UploadingImage {...props} file={file} />);
  await screen.findByText('No room left');
  rerender(<UploadingImage {...props} file={{ ...file }} />);
  expect(sendImage).toHaveBeenCalledTimes(1);
  expect(onError.mock.lastCall).toEqual(['No room left']);

  vi.mocked(sendImage).mockImplementation(stored as never);
  fireEvent.click(screen.getByText('Retry'));
  await waitFor(() => expect(onUploadSuccess).toHaveBeenCalledOnce());
  expect(onError.mock.lastCall).toEqual(['']);

  // A list that draws it anew finds it uploaded.
  unmount();
  render(<UploadingImage {...props} file={file} />);
  expect(sendImage).toHaveBeenCalledTimes(2);
});

test('a picture that is too large is never sent', async () => {
  render(<UploadingImage uploadType="post:content" file={picture(25 * 2 ** 20 + 1)} />);
  await screen.findByText('You cannot upload file more than 25MB.');
  expect(sendImage).not.toHaveBeenCalled();
});

test('files of one name keep what is their own', async () => {
  vi.mocked(sendFile).mockImplementation(stored as never);
  const onSuccess = vi.fn<(uploaded: UploadedFile) => void>();
  const onRemoveFile = vi.fn<(file: object) => void>();
  const files = [
    withUploadKey({ name: 'report.txt', size: 3 }),
    withUploadKey({ name: 'report.txt', size: 5 }),
    withUploadKey({ name: 'report.PDF', size: 7 }),
  ];
  render(
    <FilesView uploadType="post_file" files={files} onSuccess={onSuccess} onRemoveFile={onRemoveFile} />,
  );
  await waitFor(() => expect(onSuccess).toHaveBeenCalledTimes(2));
  expect(onSuccess.mock.calls.map(([{ size }]) => size)).toEqual([3, 5]);
  screen.getByText('Not Supported');

  fireEvent.click(screen.getByRole('button', { name: 'Remove report.PDF' }));
  expect(onRemoveFile).not.toHaveBeenCalled();
  useModalStore.getState().alert.onConfirm?.();
  expect(onRemoveFile).toHaveBeenCalledWith(files[2]);
});
