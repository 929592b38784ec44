// The page in which the body of an article is written. The app shows it, and talks with it in messages.
import type { Descendant } from 'platejs';
import { createPlateEditor, Plate, PlateContent, type PlateEditor } from 'platejs/react';
import type { ClipboardEvent } from 'react';
import { createRoot } from 'react-dom/client';

import { createBody, write } from './body.ts';
import { commands, mentionTerm } from './commands.ts';
import { plugins } from './plugins.tsx';

interface Message {
  type: string;
  payload?: unknown;
}

/** On phones the app has given the page a channel; in a browser it is the page around this one. */
const { ReactNativeWebView: channel } = globalThis as unknown as {
  ReactNativeWebView?: { postMessage: (text: string) => void };
};
function post(text: string) {
  if (channel) channel.postMessage(text);
  else if (parent !== window) parent.postMessage(text, '*'); // it gets back what it has sent
}
const tell = (type: string, payload?: unknown) => post(JSON.stringify({ type, payload }));

/** Milliseconds in which keys that follow each other are told together: a long body is much to tell. */
const pause = 120;

let editor: PlateEditor | undefined;
let body: ReturnType<typeof createBody>;
let told = '';
/** The author has changed something: whoever leaves at once is asked about it. */
let hasChanged = false;
let term: string | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;

function tellChange() {
  clearTimeout(timer);
  timer = undefined;
  if (!editor) return;
  const { json, text } = write(body.give(editor.children as Descendant[]));
  // Whatever the editor has tidied, the author changed nothing.
  if (json === told) return;
  told = json;
  hasChanged = true;
  post(`{"type":"onEditorChange","payload":{"rawContent":${JSON.stringify(text)},"contentState":${json}}}`);
}

function tellTerm() {
  const next = editor && mentionTerm(editor);
  if (next === term) return;
  if (timer) tellChange(); // the app looks only for members whom its text may mention
  term = next;
  tell('onSearchMention', { searchText: next ?? ' ' }); // a blank ends the search
}

function onChange({ editor: changed }: { editor: PlateEditor }) {
  if (changed !== editor) return;
  if (changed.operations.some(({ type }) => type !== 'set_selection'))
    timer ??= setTimeout(tellChange, hasChanged ? pause : 0);
  tellTerm();
}
addEventListener('blur', tellChange);

/** Pictures come through the app, which uploads them. */
function refusePictures(event: ClipboardEvent) {
  const { files, types } = event.clipboardData;
  const html = types.includes('text/html') ? event.clipboardData.getData('text/html') : '';
  if (!files.length && !/<img\b/i.test(html)) return;
  if (!files.length && event.clipboardData.getData('text/plain').trim()) return; // its text goes in without them
  event.preventDefault();
  tell('onImageError');
}

const root = createRoot(document.getElementById('root')!);
let opened = 0;

function open(contentState: unknown) {
  clearTimeout(timer);
  timer = undefined;
  body = createBody(contentState);
  editor = createPlateEditor({ plugins, nodeId: false });
  editor.children = body.value as never; // as it is: a value that is handed over gets tidied
  told = write(body.give(editor.children)).json;
  hasChanged = false;
  root.render(
    <Plate key={++opened} editor={editor} onChange={onChange}>
      <PlateContent aria-label="Content" autoCapitalize="sentences" onPaste={refusePictures} />
    </Plate>,
  );
  requestAnimationFrame(() => tell('onInitializeEnd'));
}

function hear({ type, payload }: Message) {
  if (type === 'initEdit') return open((payload as { contentState?: unknown }).contentState);
  const command = commands[type];
  if (!editor || !command) return;
  if (!editor.selection) editor.tf.select(editor.api.end([])!);
  command(editor, payload as never);
  editor.tf.focus();
}

const isMessage = (data: unknown): data is Message =>
  typeof data === 'object' && typeof (data as Message | null)?.type === 'string';
document.addEventListener('message', (event) => {
  const { data } = event as MessageEvent;
  if (isMessage(data)) hear(data);
});
addEventListener('message', ({ data, source }) => {
  if (source === parent && source !== window && isMessage(data)) hear(data);
});
tell('onLoadEnd');
