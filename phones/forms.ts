// How forms leave a phone, and the library from which its member picks pictures.
import type { Module, System } from './native.ts';

interface Part {
  fieldName: string;
  string?: string;
  uri?: string;
  name?: string;
  type?: string;
}
interface Query {
  method: string;
  url: string;
  headers: Record<string, string> | [string, string][];
  data: { formData?: Part[]; string?: string };
}

/** One point, of any colour. */
const picture = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNkYPhfDwAChwGA60e6kgAAAABJRU5ErkJggg==',
  'base64',
);

function formOf(parts: Part[]) {
  const form = new FormData();
  for (const { fieldName, string = '', uri, name, type } of parts) {
    if (uri) form.append(fieldName, new File([picture], name ?? 'file', { type }));
    else form.append(fieldName, string);
  }
  return form;
}

/** What `XMLHttpRequest` stands on: unlike `fetch` it tells how far a form is. */
function networking(system: System, emit: (name: string, event: unknown) => void): Module {
  const running = new Map<number, AbortController>();
  let count = 0;
  async function send(id: number, { method, url, headers, data }: Query) {
    const ending = new AbortController();
    running.set(id, ending);
    try {
      // The form itself says where its parts begin.
      const sent = [...new Headers(headers)].filter(([name]) => name !== 'content-type');
      const body = data.formData ? formOf(data.formData) : data.string;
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

/** The member always chooses the same three pictures, all of one name. */
const library = {
  openPicker: () =>
    Promise.resolve(
      [1, 2, 3].map((place) => ({
        path: `file:///library/${place}/IMG_0001.png`,
        filename: 'IMG_0001.png',
        mime: 'image/png',
        size: picture.length,
        width: 1,
        height: 1,
      })),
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
};

export const formModules = (
  system: System,
  emit: (name: string, event: unknown) => void,
): Record<string, Module> => ({
  Networking: networking(system, emit),
  RNCImageCropPicker: library,
});
