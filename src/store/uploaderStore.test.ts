import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';

import { startBackend } from '../../test/backend';
import { apiPorts, type Tokens } from '../api/ports';
import { apiProviders } from '../api/providers';
import { type RequestConfig, withHttpRequestPromise } from '../api/request';
import { ResourceUploadType } from '../config/resourceUploadType';
import { changeTexts } from '../locales/i18n';
import { withUploadKey } from '../utils/uploadKey';
import { useUploaderStore } from './uploaderStore';

const MiB = 1024 * 1024;
const { actions, reset } = useUploaderStore.getState();
const state = () => useUploaderStore.getState();
const portsBefore = { ...apiPorts };
let backend: Awaited<ReturnType<typeof startBackend>>;

beforeAll(async () => {
  backend = await startBackend();
  await changeTexts('en');
  const { data } = await withHttpRequestPromise((): RequestConfig<Tokens> => ({
    provider: apiProviders.orveAuth,
    method: 'post',
    url: `${apiProviders.orveAuth.url}public/login`,
    data: { email: 'ann@example.com', password: 'Welcome-1' },
  }));
  apiPorts.session = () => ({ ...data, userId: '1', username: 'ann' });
});
afterAll(async () => {
  Object.assign(apiPorts, portsBefore);
  await backend.stop();
});
beforeEach(reset);
afterEach(() => {
  backend.faults.clear();
  backend.state.settings.storageStatus = 204;
});

/** A picture of the wanted size: what follows the end of a PNG is ignored by all who read it. */
const png = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
);
const picture = (name = 'river.png', size = png.length) => {
  const file = new Blob([png, new Uint8Array(size - png.length)], { type: 'image/png' });
  return withUploadKey({ name, mime: 'image/png', size, file });
};
const text = (content: string, name = 'report.txt') =>
  withUploadKey({
    name,
    mime: 'text/plain',
    size: content.length,
    file: new Blob([content], { type: 'text/plain' }),
  });

const image = { uploadType: ResourceUploadType.postContent };
const document = { uploadType: ResourceUploadType.postFile };
const storage = 'POST /upload/storage';

describe('a picture', () => {
  it('of 20 MiB is uploaded with its progress, cancelled and started again', async () => {
    const file = picture('big.png', 20 * MiB);
    backend.faults.once(storage, { bytesPerSecond: 40 * MiB });
    const first = actions.uploadImage({ ...image, file });
    first.catch(() => undefined);
    await vi.waitFor(() => expect(state().uploadingFiles[file.uploadKey]).toBeGreaterThan(10), 5000);
    actions.cancel(file);
    expect(state().uploadingFiles).not.toHaveProperty(file.uploadKey);

    const second = actions.uploadImage({ ...image, file });
    await expect(first).rejects.toThrow('');
    expect(state().uploadingFiles[file.uploadKey]).toBeDefined();
    expect(state().errors[file.uploadKey]).toBe('');
    await second;
    expect(state().uploadingFiles).toEqual({});
    expect(state().uploadedFiles[file.uploadKey]).toMatchObject({
      uploadType: 'post:content',
      uploading: false,
      name: 'big.png',
      size: 20 * MiB,
      result: { status: 'DONE' },
    });
    const { url } = state().uploadedFiles[file.uploadKey]!;
    expect((await fetch(url)).ok).toBe(true);
  }, 20_000);

  it('fails in words when the storage answers anything but 204', async () => {
    const file = picture();
    backend.state.settings.storageStatus = 200;
    await expect(actions.uploadImage({ ...image, file })).rejects.toThrow('Something went wrong');
    expect(state().errors[file.uploadKey]).toBe('Something went wrong');
    expect(state().uploadedFiles).toEqual({});
  });

  it('is sent to the storage once more when no answer comes, and without the member’s token', async () => {
    const file = picture();
    backend.faults.once(storage, { drop: true });
    await actions.uploadImage({ ...image, file });
    expect(state().uploadedFiles[file.uploadKey]).toBeDefined();
    const sent = backend.requests('/storage').at(-1);
    expect(sent?.headers.has('authorization')).toBe(false);
  });
});

describe('a file', () => {
  it('shares its name with another and stays itself', async () => {
    const files = [text('one'), text('two')];
    await Promise.all(files.map((file) => actions.uploadFile({ ...document, file })));
    const contents = files.map(async ({ uploadKey }) =>
      (await fetch(state().uploadedFiles[uploadKey]!.url)).text(),
    );
    expect(await Promise.all(contents)).toEqual(['one', 'two']);
  });

  it('keeps what went wrong until it is tried again', async () => {
    const file = text('one');
    backend.faults.once('POST /v1/upload/files', { status: 400, code: 'x', message: 'Not today' });
    await actions.uploadFile({ ...document, file });
    expect(state().errors[file.uploadKey]).toBe('Not today');
    expect(state().uploadingFiles).toEqual({});
    await actions.uploadFile({ ...document, file });
    expect(state().errors[file.uploadKey]).toBe('');
  });

  it('leaves nothing behind for the next member', async () => {
    const file = text('one');
    backend.faults.once('POST /v1/upload/files', { delay: 50 });
    const upload = actions.uploadFile({ ...document, file });
    reset();
    await upload;
    expect(state()).toMatchObject({ uploadedFiles: {}, errors: {}, uploadingFiles: {}, abortController: {} });
  });

  it('may bear any name', async () => {
    const file = { ...text('one'), uploadKey: undefined, name: undefined, filename: '__proto__' };
    backend.faults.once('POST /v1/upload/files', { status: 400, code: 'x', message: 'Not today' });
    await actions.uploadFile({ ...document, file });
    expect(Object.keys(state().errors)).toEqual(['__proto__']);
    actions.cancel(file);
    expect(Object.keys(state().errors)).toEqual([]);
  });
});
