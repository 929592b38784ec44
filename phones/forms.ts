// How forms leave a phone, and the places from which its member picks pictures and documents.
import type { Module, System } from './native.ts';

interface Part {
  fieldName: string;
  headers: Record<string, string> | [string, string][];
  string?: string;
  uri?: string;
  type?: string;
}
interface Query {
  method: string;
  url: string;
  headers: Record<string, string> | [string, string][];
  data: { formData?: Part[]; string?: string };
}

type Emit = (name: string, event: unknown) => void;
type Disk = Map<string, Uint8Array>;

/** One point, of any colour. */
const picture = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkYPhfDwAChwGA60e6kgAAAABJRU5ErkJggg==',
  'base64',
);

function formOf(parts: Part[], disk: Disk) {
  const form = new FormData();
  for (const { fieldName, headers, string = '', uri, type } of parts) {
    const bytes = uri && disk.get(uri);
    if (uri && !bytes) return undefined;
    // Services know only what the headers say.
    const { 'content-disposition': place } = Object.fromEntries(
      Array.isArray(headers) ? headers : Object.entries(headers),
    );
    const [, name = 'file'] = /filename="([^"]*)"/.exec(place!) ?? [];
    form.append(fieldName, bytes ? new File([bytes as BlobPart], name, { type }) : string);
  }
  return form;
}

/** What `XMLHttpRequest` stands on: unlike `fetch` it tells how far a form is. */
function networking(system: System, emit: Emit, disk: Disk): Module {
  const running = new Map<number, AbortController>();
  let count = 0;
  async function send(id: number, { method, url, headers, data }: Query) {
    const ending = new AbortController();
    running.set(id, ending);
    await Promise.resolve(); // the app hears nothing before it knows the number
    try {
      // The form itself says where its parts begin.
      const sent = [...new Headers(headers)].filter(([name]) => name !== 'content-type');
      const body = data.formData ? formOf(data.formData, disk) : data.string;
      if (data.formData && !body) {
        if (system === 'ios') return; // it says nothing, and never ends
        throw new Error('Could not retrieve file');
      }
      const answer = await fetch(url, { method, headers: sent, body, signal: ending.signal });
      const text = await answer.text();
      emit('didSendNetworkData', [id, picture.length, picture.length]);
      emit('didReceiveNetworkResponse', [id, answer.status, Object.fromEntries(answer.headers), url]);
      emit('didReceiveNetworkData', [id, text]);
      emit('didCompleteNetworkResponse', [id, null, false]);
    } catch (error) {
      emit('didCompleteNetworkResponse', [id, String(error), false]);
    }
  }
  return {
    sendRequest:
      system === 'ios'
        ? (query: Query, tell: (id: number) => void) => {
            tell(++count);
            void send(count, query);
          }
        : (method: string, url: string, id: number, headers: [string, string][], data: Query['data']) =>
            void send(id, { method, url, headers, data }),
    abortRequest: (id: number) => running.get(id)?.abort(),
  };
}

/** Whether what was picked has gone by the time that it is sent. */
export const picked = { isGone: false };

/** The member always chooses the same three pictures, all of one name. */
const library = (disk: Disk) => ({
  openPicker: () =>
    Promise.resolve(
      [1, 2, 3].map((place) => {
        const path = `file:///library/${place}/IMG_0001.png`;
        if (!picked.isGone) disk.set(path, picture);
        return {
          path,
          filename: 'IMG_0001.png',
          mime: 'image/png',
          size: picture.length,
          width: 1,
          height: 1,
        };
      }),
    ),
  /** Whatever the frame, it holds the whole picture. */
  openCropper: ({ path, width, height }: Record<'path' | 'width' | 'height', unknown>) =>
    Promise.resolve({
      path,
      width,
      height,
      filename: 'IMG_0001.png',
      mime: 'image/png',
      size: picture.length,
    }),
});

export const documentName = 'Thực đơn (tối).pdf';
const documents = (disk: Disk) => ({
  getDocumentAsync() {
    const uri = 'file:///documents/1';
    disk.set(uri, picture);
    const mimeType = 'application/pdf';
    return Promise.resolve({
      canceled: false,
      assets: [{ name: documentName, uri, mimeType, size: picture.length }],
    });
  },
});

export const formModules = (system: System, emit: Emit, disk: Disk): Record<string, Module> => ({
  Networking: networking(system, emit, disk),
  RNCImageCropPicker: library(disk),
  ExpoDocumentPicker: documents(disk),
});
