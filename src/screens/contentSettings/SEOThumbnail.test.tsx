import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { beforeAll, expect, test, vi } from 'vitest';

import { sendImage } from '../../api/sendUpload';
import { imagePicker } from '../../components/Media/imagePicker';
import { changeTexts } from '../../locales/i18n';
import { withUploadKey } from '../../utils/uploadKey';
import { SEOThumbnail } from './SEOThumbnail';

// The page that tests run in can't send a form; uploaderStore.test.ts sends real ones.
vi.mock('../../api/sendUpload', () => ({ sendImage: vi.fn<() => void>() }));
beforeAll(() => changeTexts('en'));

function Form() {
  const [isUploading, setUploading] = useState(false);
  return (
    <>
      <SEOThumbnail hasError={false} onChange={() => {}} onError={() => {}} onUploading={setUploading} />
      <output>{isUploading ? 'Wait' : 'Publish'}</output>
    </>
  );
}

test('a picture is waited for also when its upload is tried again', async () => {
  const file = withUploadKey({ name: 'river.png', mime: 'image/png', size: 100, uri: 'blob:r' });
  vi.spyOn(imagePicker, 'openPickerSingle').mockResolvedValue(file as never);
  vi.mocked(sendImage).mockRejectedValueOnce(new Error('No room left'));
  render(<Form />);
  fireEvent.click(screen.getByRole('button', { name: 'Upload' }));
  const retry = await screen.findByText('Retry');
  await waitFor(() => expect(screen.getByRole('status').textContent).toBe('Publish'));
  vi.mocked(sendImage).mockReturnValue(new Promise(() => {}));
  fireEvent.click(retry);
  await waitFor(() => expect(screen.getByRole('status').textContent).toBe('Wait'));
});
