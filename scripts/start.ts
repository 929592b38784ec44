// Starts the local backend and the app, and says where to look. Options go on to Expo: npm start -- --clear
import { spawn } from 'node:child_process';

import { freePort } from './ports.ts';

const wanted = (name: string, standard: number) => {
  const port = Number(process.env[name] ?? standard);
  if (Number.isInteger(port) && port > 0 && port < 65_536) return port;
  console.error(`${name} must be a port number from 1 to 65535.`);
  process.exit(1);
};

const backendPort = await freePort(wanted('BACKEND_PORT', 4000));
const appPort = await freePort(wanted('PORT', 8081));
const app = `http://localhost:${appPort}`;
/** Phones in the same network get the scripts too when this machine's name in it is given. */
const reach = process.env.LOCAL_HOST ? '--lan' : '--localhost';

const children = [
  spawn(process.execPath, ['backend/main.ts', '--port', `${backendPort}`], {
    stdio: 'inherit',
    env: { ...process.env, APP_URL: app },
  }),
  spawn(
    process.execPath,
    ['node_modules/expo/bin/cli', 'start', reach, '--port', `${appPort}`, ...process.argv.slice(2)],
    {
      stdio: 'inherit',
      env: {
        ...process.env,
        BACKEND_PORT: `${backendPort}`,
        EXPO_NO_TELEMETRY: '1',
        EXPO_NO_TYPESCRIPT_SETUP: '1',
        // Else Expo refuses Android's emulators, which know this machine by another address.
        ...(!process.env.LOCAL_HOST && { REACT_NATIVE_PACKAGER_HOSTNAME: 'localhost' }),
      },
    },
  ),
];
let stopping = false;
const stop = (code: number) => {
  if (stopping) return;
  stopping = true;
  for (const child of children) child.kill();
  process.exitCode = code;
};
for (const child of children) child.on('exit', (code) => stop(code ?? 0));
for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => stop(0));

/** Asks for the page and its script once, so that the first visitor doesn't wait for the bundler. */
async function warmUp() {
  while (!stopping) {
    try {
      const page = await (await fetch(app)).text();
      const script = /<script src="([^"]+)"/.exec(page)?.[1];
      if (script) await (await fetch(new URL(script, app))).arrayBuffer();
      return;
    } catch {
      await new Promise((resolve) => setTimeout(resolve, 200));
    }
  }
}
await warmUp();
if (!stopping) {
  console.log(`
  Talvimo is ready: ${app}
  Sign in as        ann@example.com
  with the password Welcome-1
  E-mails to members: http://localhost:${backendPort}/outbox
`);
}
