import MarkdownIt from 'markdown-it';

const mention = /@\[u:(\d+):(\S.*?)\]/m;
/** Made when it is first needed: most texts are never copied. */
let markdown: InstanceType<typeof MarkdownIt> | undefined;

type Token = ReturnType<InstanceType<typeof MarkdownIt>['parse']>[number];

const textOf = (token: Token): string => {
  switch (token.type) {
    case 'softbreak':
    case 'hardbreak':
      return '\n';
    case 'inline':
    case 'image':
      return (token.children ?? []).map(textOf).join('');
    default:
      return token.content;
  }
};

/** What a reader sees of a markdown text: no marks, and of mentions the names. */
export function escapeMarkDown(text: string | null | undefined): string {
  let plain = text ?? '';
  // A name is put in as it is, and may complete another mention with what stands around it.
  for (let found = mention.exec(plain); found; found = mention.exec(plain)) {
    plain = plain.slice(0, found.index) + found[2] + plain.slice(found.index + found[0].length);
  }
  markdown ??= new MarkdownIt({ html: false });
  return markdown
    .parse(plain, {})
    .map(textOf)
    .filter(Boolean)
    .map((block) => block.replace(/\n$/, ''))
    .join('\n');
}
