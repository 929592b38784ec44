// npm run build:web: the app for browsers, in dist.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';

const { status } = spawnSync('npx', ['expo', 'export', '-p', 'web', '--output-dir', 'dist'], {
  stdio: 'inherit',
  shell: process.platform === 'win32',
});
if (status !== 0) process.exit(status ?? 1);

const address = '/_expo/static/js/web/';
const folder = join('dist', address);
const read = (name: string) => readFileSync(join(folder, name), 'utf8').replaceAll(/^\/\/# .*\n?/gm, '');

// Chromium compiles functions when they are first called, on the thread that also draws. Nearly all of these are
// called before their screen stands: with this mark they are compiled beside it, and the first post shows a third sooner.
const write = (name: string, code: string) =>
  writeFileSync(join(folder, name), `//# allFunctionsCalledOnLoad\n${code}`);

const tag = (file: string) => `<script src="${address}${file}" defer></script>`;

/** Characters. Each file is compiled on a thread of its own. */
const partSize = 700_000;

/** Writes a long script into several files, and returns the tags that load them in this order. */
function writeParts(name: string, script: string) {
  const parts = [''];
  for (const module of script.split(/^(?=__d\()/m)) {
    if (parts.at(-1)!.length > partSize) parts.push('');
    parts[parts.length - 1] += module;
  }
  return parts.map((part) => {
    const file = `${name}-${createHash('md5').update(part).digest('hex').slice(0, 10)}.js`;
    write(file, part);
    return tag(file);
  });
}

/** Every screen lists the files that it needs: their long names are a tenth of what comes first. */
const shorten = (text: string) =>
  text.replaceAll(/(?:__shared-[\da-f]{16}-|(?<=\w-))([\da-f]{10})[\da-f]{22}(?=\.js)/g, '$1');

for (const name of readdirSync(folder)) {
  const code = shorten(read(name));
  rmSync(join(folder, name));
  write(shorten(name), code);
}

const page = join('dist', 'index.html');
const html = shorten(readFileSync(page, 'utf8'));
const entry = /index-\w+\.js/.exec(html)![0];
const app = read(entry);
rmSync(join(folder, entry));

/** What the app would ask for in many small files, one after the other, as soon as it runs. */
function writeTogether(name: string, modules: string[]) {
  const files = new Set(
    modules.flatMap((module) => {
      const paths = new RegExp(`\\["${address}${module}-[^\\]]+\\]`).exec(app);
      if (!paths) throw new Error(`${module} has no file of its own.`);
      return JSON.parse(paths[0]) as string[];
    }),
  );
  // Each file ends by noting that it has come.
  const noting = /^\(function\(\)\{var s=typeof document[^\n]*\n?/m;
  const code = [...files].map((file) => read(basename(file)).replace(noting, '')).join('\n');
  const noted =
    `\n(function(){var k="__expo_chunk_completion__",s=globalThis[k]||(globalThis[k]=new Set());` +
    `${JSON.stringify([...files])}.forEach(function(p){s.add(new URL(p,document.baseURI).href)})})();\n`;
  return writeParts(name, code + noted).join('');
}

const first = Object.fromEntries(
  [
    ['En', 'en'],
    ['Vi', 'vi'],
  ].map(([suffix, language]) => [
    language,
    {
      member: writeTogether('member', [`locale${suffix}`, 'MainStack', 'HomeScreen', 'firstPictures']),
      visitor: writeTogether('visitor', [`visitor${suffix}`, 'SignInScreen', 'SignUpScreen']),
    },
  ]),
);
const choose = `
  try {
    var isMember = /"authUser":{/.test(localStorage.getItem('secure:AuthStorage'));
    var texts = ${JSON.stringify(first).replaceAll('</', '<\\/')}[/^vi/.test(navigator.language) ? 'vi' : 'en'];
    document.write(isMember ? texts.member : texts.visitor);
  } catch (refused) {}
`;
const parts = writeParts('index', app);
// The last part starts the app.
const last = parts.pop()!;
writeFileSync(
  page,
  html.replace(tag(entry), () => `${parts.join('')}<script>${choose}</script>${last}`),
);
