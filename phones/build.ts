// The scripts that go to phones, as one export makes them for both systems.
import { execFile } from 'node:child_process';
import { globSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { promisify } from 'node:util';
import vm from 'node:vm';

import { type Native, readNative, type System } from './native.ts';

export interface Build {
  system: System;
  app: vm.Script;
  native: Native;
}

const folder = 'node_modules/.cache/phones';
const expo = 'node_modules/expo/bin/cli';

/** Exports them as text, which Node can run. */
export const exportPhones = `${expo} export -p android -p ios --no-bytecode --no-minify --output-dir ${folder}`;

const scriptFor = (system: System) => {
  const [script] = globSync(`${folder}/_expo/static/js/${system}/*.js`);
  if (!script) throw new Error(`Nothing is exported for ${system}.`);
  return script;
};

export function readBuild(system: System): Build {
  const filename = scriptFor(system);
  const app = new vm.Script(readFileSync(filename, 'utf8'), { filename });
  return { system, app, native: readNative(system) };
}

const compilers: Record<string, string> = {
  darwin: 'osx-bin/hermesc',
  linux: 'linux64-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
};

/** Phones run bytecode: fails when their engine's compiler refuses the script. */
export async function compile(system: System) {
  const { resolve } = createRequire(createRequire(import.meta.url).resolve('react-native/package.json'));
  const compiler = join(
    resolve('hermes-compiler/package.json'),
    '../hermesc',
    compilers[process.platform] ?? '',
  );
  const options = ['-emit-binary', '-O0', '-w', '-out', `${folder}/${system}.hbc`, scriptFor(system)];
  await promisify(execFile)(compiler, options, { maxBuffer: 1e8 });
}
