// What the app's toolbar asks of the editor.
import { getListRoot, toggleList, unwrapList } from '@platejs/list-classic';
import { type Path, PathApi } from 'platejs';
import type { PlateEditor } from 'platejs/react';

import type { StoredNode } from './body.ts';

/** What has been typed of a name since its "@". */
const searched = /(?:^|\s)@([^\s@]*(?: [^\s@]*)?)$/;

/** What stands in the line before the cursor. */
function beforeCursor(editor: PlateEditor) {
  const { selection } = editor;
  // With a range selected there is no single place to look back from, so the result is empty.
  const line = selection && editor.api.isCollapsed() && editor.api.block();
  const start = line && editor.api.start(line[1]);
  return start ? editor.api.string({ anchor: start, focus: selection.focus }) : '';
}
export const mentionTerm = (editor: PlateEditor) => searched.exec(beforeCursor(editor))?.[1];

const isInCode = (editor: PlateEditor) => editor.api.some({ match: { type: 'code_block' } });

/** Turns the chosen lines into this kind of block, or back into text. */
function turnInto(editor: PlateEditor, type: string) {
  if (isInCode(editor)) return;
  // Read before the list is unwrapped and the types change, as it decides between the new kind and
  // plain text.
  const isSo = editor.api.block()?.[0].type === type;
  editor.tf.withoutNormalizing(() => {
    if (editor.api.some({ match: { type: 'li' } })) unwrapList(editor);
    editor.tf.setNodes(
      { type: isSo ? 'p' : type },
      { match: (node) => editor.api.isBlock(node), mode: 'lowest' },
    );
  });
}

/** Puts something of its own below the line of the cursor, and the cursor below that. */
function insertBelow(editor: PlateEditor, node: StoredNode) {
  const line = editor.api.block();
  // The outermost block counts: below a line of code or a list item means below the whole code
  // block or list, so that neither is split.
  const outer =
    editor.api.above({ match: { type: 'code_block' } })?.[1] ?? getListRoot(editor)?.[1] ?? line?.[1];
  const last = [editor.children.length - 1];
  const at: Path = outer ?? last;
  const isEmptyLine = line?.[0].type === 'p' && editor.api.isEmpty(line[1]);
  editor.tf.withoutNormalizing(() => {
    // If the line is at [2], the new node goes to [3] and the cursor to [4], where an empty
    // paragraph is added if nothing stands there.
    const place = PathApi.next(at);
    const after = PathApi.next(place);
    editor.tf.insertNodes(node as never, { at: place });
    if (!editor.api.node(after))
      editor.tf.insertNodes({ type: 'p', children: [{ text: '' }] }, { at: after });
    const start = editor.api.start(after);
    if (start) editor.tf.select(start);
    // Comes last, because removing the line moves everything below it up by one and the paths
    // above would no longer fit.
    if (isEmptyLine) editor.tf.removeNodes({ at });
  });
}

interface Member {
  text?: string;
  data?: { username?: string };
}

function insertMention(editor: PlateEditor, { text, data }: Member) {
  const term = mentionTerm(editor);
  // One more than the term, for the "@": "ann" takes away four characters. An empty term still has
  // its "@" to delete, hence the comparison with undefined.
  if (term !== undefined) editor.tf.delete({ distance: term.length + 1, reverse: true, unit: 'character' });
  editor.tf.insertNodes(
    [{ type: 'mention', data, children: [{ text: text ?? '' }] }, { text: ' ' }] as never,
    {
      select: true,
    },
  );
}

type Command = (editor: PlateEditor, payload: never) => void;
/**
 * The keys are the message types that the page receives; one that is not here gives undefined, and
 * the page ignores it.
 */
export const commands: Record<string, Command | undefined> = {
  toggleHeading: (editor, kind: string) => turnInto(editor, kind === 'unstyled' ? 'p' : kind),
  toggleQuote: (editor) => turnInto(editor, 'blockquote'),
  toggleList: (editor, type: string) => {
    if (isInCode(editor)) return;
    if (!editor.api.some({ match: { type: 'li' } })) {
      // Headings and quotes become plain lines before they go into a list.
      editor.tf.setNodes({ type: 'p' }, { match: (node) => editor.api.isBlock(node), mode: 'lowest' });
    }
    toggleList(editor, { type });
  },
  toggleMark: (editor, mark: string) => editor.tf.toggleMark(mark),
  setAlign: (editor, align: string) =>
    editor.tf.setNodes({ align }, { match: (node) => editor.api.isBlock(node), mode: 'lowest' }),
  insertLink: (editor, { url, text }: { url: string; text: string }) => {
    // The blank after the link takes the cursor, so that typing goes on outside it.
    editor.tf.insertNodes([{ type: 'a', url, children: [{ text }] }, { text: ' ' }] as never, {
      select: true,
    });
  },
  insertEmbed: (editor, url: string) =>
    insertBelow(editor, { type: 'media_embed', url, children: [{ text: '' }] }),
  insertNodes: (editor, node: StoredNode) => insertBelow(editor, node),
  insertMention,
};
