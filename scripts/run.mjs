// node scripts/run.mjs start|test [options]: installs what is missing, then runs the TypeScript of that name.
import { spawn } from 'node:child_process';
import { join } from 'node:path';

import { installPackages, node, root } from './install.mjs';

const [task, ...options] = process.argv.slice(2);
installPackages();
const child = spawn(node, [join(root, 'scripts', `${task}.ts`), ...options], { cwd: root, stdio: 'inherit' });
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => child.kill(signal));
child.on('exit', (code) => process.exit(code ?? 1));
