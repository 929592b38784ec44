// What an article can hold, and how it looks while it is written.
import {
  BoldPlugin,
  HorizontalRulePlugin,
  ItalicPlugin,
  StrikethroughPlugin,
  UnderlinePlugin,
} from '@platejs/basic-nodes/react';
import { CodeBlockPlugin, CodeLinePlugin } from '@platejs/code-block/react';
import { LinkPlugin } from '@platejs/link/react';
import {
  BulletedListPlugin,
  ListItemContentPlugin,
  ListItemPlugin,
  ListPlugin,
  NumberedListPlugin,
  TodoListPlugin,
} from '@platejs/list-classic/react';
import { MediaEmbedPlugin } from '@platejs/media/react';
import { MentionPlugin } from '@platejs/mention/react';
import { TableCellHeaderPlugin, TableCellPlugin, TablePlugin, TableRowPlugin } from '@platejs/table/react';
import type { TElement } from 'platejs';
import {
  createPlatePlugin,
  ParagraphPlugin,
  PlateElement,
  type PlateElementProps,
  useEditorRef,
} from 'platejs/react';
import type { CSSProperties } from 'react';

import { inlineImage, type StoredNode } from './body.ts';

type Props = PlateElementProps;
const field = <Value,>(element: TElement, name: string) => element[name] as Value | undefined;

/** A block of text. It keeps its side. */
const block = (as: keyof HTMLElementTagNameMap) => (props: Props) => (
  <PlateElement
    {...props}
    as={as}
    style={{ textAlign: field<CSSProperties['textAlign']>(props.element, 'align') }}
  />
);
const plain = (as: keyof HTMLElementTagNameMap, className?: string) => (props: Props) => (
  <PlateElement {...props} as={as} className={className} />
);

const captionOf = (element: TElement) => field<StoredNode[]>(element, 'caption')?.[0]?.text;
const isOnWeb = (url?: string) => /^https?:/i.test(url ?? '');

function Picture(props: Props) {
  const url = field<string>(props.element, 'url');
  const caption = captionOf(props.element);
  return (
    <PlateElement {...props} as="figure">
      <div contentEditable={false}>
        {isOnWeb(url) && <img src={url} alt={caption ?? ''} draggable={false} />}
        {caption && <figcaption>{caption}</figcaption>}
      </div>
      {props.children}
    </PlateElement>
  );
}
const PictureInLine = (props: Props) => (
  <PlateElement {...props} as="span">
    <span contentEditable={false}>
      {isOnWeb(field(props.element, 'url')) && (
        <img src={field(props.element, 'url')} alt="" draggable={false} />
      )}
    </span>
    {props.children}
  </PlateElement>
);
const Video = (props: Props) => (
  <PlateElement {...props} className="video">
    <div contentEditable={false}>▶ {field<string>(props.element, 'url')}</div>
    {props.children}
  </PlateElement>
);
const Rule = (props: Props) => (
  <PlateElement {...props}>
    <div contentEditable={false}>
      <hr />
    </div>
    {props.children}
  </PlateElement>
);
const Mention = (props: Props) => {
  const username = field<{ username?: string }>(props.element, 'data')?.username;
  return (
    <PlateElement {...props} as="span" className="mention">
      <span contentEditable={false}>@{username}</span>
      {props.children}
    </PlateElement>
  );
};
/** Nobody leaves the editor by a link: it is pressed to be changed. */
const Link = (props: Props) => <PlateElement {...props} as="span" className="link" />;

function ToDo(props: Props) {
  const editor = useEditorRef();
  const checked = field<boolean>(props.element, 'checked') === true;
  return (
    <PlateElement {...props} className="todo">
      <input
        type="checkbox"
        contentEditable={false}
        checked={checked}
        onChange={() => editor.tf.setNodes({ checked: !checked }, { at: props.path })}
      />
      <div>{props.children}</div>
    </PlateElement>
  );
}
const Table = (props: Props) => (
  <PlateElement {...props} className="table">
    <table>
      <tbody>{props.children}</tbody>
    </table>
  </PlateElement>
);

const heading = (key: 'h1' | 'h2' | 'h3') =>
  createPlatePlugin({
    key,
    node: { isElement: true, component: block(key) },
    rules: { break: { splitReset: true }, delete: { start: 'reset' } },
    parsers: { html: { deserializer: { rules: [{ validNodeName: key.toUpperCase() }] } } },
  });

export const plugins = [
  ParagraphPlugin.withComponent(block('p')),
  heading('h1'),
  heading('h2'),
  heading('h3'),
  // Of one text, as readers draw it; the library's own holds blocks.
  createPlatePlugin({
    key: 'blockquote',
    node: { isElement: true, component: block('blockquote') },
    rules: { break: { empty: 'reset', splitReset: false }, delete: { start: 'reset' } },
    parsers: { html: { deserializer: { rules: [{ validNodeName: 'BLOCKQUOTE' }] } } },
  }),
  BoldPlugin,
  ItalicPlugin,
  UnderlinePlugin,
  StrikethroughPlugin,
  HorizontalRulePlugin.withComponent(Rule),
  ListPlugin,
  BulletedListPlugin.withComponent(plain('ul')),
  NumberedListPlugin.withComponent(plain('ol')),
  ListItemPlugin.withComponent(plain('li')),
  ListItemContentPlugin.withComponent(plain('div')),
  TodoListPlugin.withComponent(ToDo),
  CodeBlockPlugin.withComponent(plain('pre')),
  CodeLinePlugin.withComponent(plain('div')),
  TablePlugin.withComponent(Table),
  TableRowPlugin.withComponent(plain('tr')),
  TableCellPlugin.withComponent(plain('td')),
  TableCellHeaderPlugin.withComponent(plain('th')),
  LinkPlugin.withComponent(Link),
  MediaEmbedPlugin.withComponent(Video),
  // The app looks for members and offers them.
  MentionPlugin.configure({ options: { triggerQuery: () => false } }).withComponent(Mention),
  createPlatePlugin({ key: 'img', node: { isElement: true, isVoid: true, component: Picture } }),
  createPlatePlugin({
    key: inlineImage,
    node: { isElement: true, isInline: true, isVoid: true, component: PictureInLine },
  }),
];
