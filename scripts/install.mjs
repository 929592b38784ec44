// Runs on the machine's own Node, whatever its version: only built-in modules here.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** The Node that the project brings along: it runs TypeScript files as they are. */
export const node = join(root, 'node_modules/node/bin', process.platform === 'win32' ? 'node.exe' : 'node');

/** What is installed follows from these: the lock file, and the changes that installing makes to libraries. */
function fingerprint() {
  const hash = createHash('sha256').update(readFileSync(join(root, 'package-lock.json')));
  for (const name of readdirSync(join(root, 'patches')).sort()) {
    hash.update(name).update(readFileSync(join(root, 'patches', name)));
  }
  return hash.digest('hex');
}

/** A patch that has grown fits no package that has its first part already: npm fetches all of them anew. */
function removePatchedPackages() {
  for (const patch of readdirSync(join(root, 'patches'))) {
    const name = patch.replace(/\+[^+]*$/, '').replaceAll('+', '/');
    rmSync(join(root, 'node_modules', name), { recursive: true, force: true });
  }
}

/** Installs the packages when there are none, or others than the project names. */
export function installPackages() {
  const mark = join(root, 'node_modules/.installed');
  const wanted = fingerprint();
  if (existsSync(node) && existsSync(mark) && readFileSync(mark, 'utf8') === wanted) return;
  console.log('Installing packages (about a minute)');
  removePatchedPackages();
  const { status } = spawnSync('npm', ['install', '--no-audit', '--no-fund', '--loglevel=error'], {
    cwd: root,
    stdio: ['ignore', 'inherit', 'inherit'],
    shell: process.platform === 'win32',
  });
  if (status !== 0) {
    console.error('The packages could not be installed. npm needs a connection to its registry.');
    process.exit(1);
  }
  // npm may have tidied the lock file: remember the one that stands there now.
  writeFileSync(mark, fingerprint());
}
