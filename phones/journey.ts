// Declares journeys through the app as it runs on phones, and goes them.
import { deviceEntryOf } from '../backend/chain/shards.ts';
import { type Backend, start } from '../backend/server.ts';
import { readSettings } from '../config/readSettings.ts';
import type { Build } from './build.ts';
import { Storage } from './modules.ts';
import { type Phone, startPhone } from './phone.ts';

export interface Travel extends Phone {
  /** A backend of this journey's own, with its switches for faults. */
  backend: Backend;
  /** Ends the app and starts it anew on the same phone, as by a tap on a push message. */
  startAgain: (tapped?: object) => Phone;
  /** Starts the app on another phone, which has a backup of this one's files, but none of its keys. */
  startElsewhere: () => Phone;
}

interface Options {
  /** Who is signed in when it begins; null for a phone on which the app has never run. */
  as?: string | null;
  /** Gives the contents that the member is about to see what the journey looks for. */
  arrange?: (backend: Backend) => void;
  /** What the member doesn't let the app use, such as "CAMERA". */
  refuses?: readonly string[];
  /** Whose wallet was made on this phone, by username: it opens with its password alone. */
  hasWalletOf?: string;
}

interface Journey {
  name: string;
  travel: (travel: Travel) => Promise<unknown>;
  options: Options;
}

export const password = 'Welcome-1';
const journeys: Journey[] = [];

/** Vendors' kits start only with a key. */
const siteKey = 'a'.repeat(40);
const keys = { RECAPTCHA_KEY_ANDROID_SBX: siteKey, RECAPTCHA_KEY_IOS_SBX: siteKey, FACEBOOK_APP_ID: '1' };

/** Declares a journey on a phone. It begins on the newsfeed of Ann, and is gone on Android and on iOS. */
export function phoneJourney(name: string, travel: Journey['travel'], options: Options = {}) {
  journeys.push({ name, travel, options });
}

export const allJourneys = () => journeys;

const running = new Set<Phone>();
process.on('unhandledRejection', (reason, promise) => {
  for (const phone of running) {
    if (phone.owns(promise)) return phone.onError(reason);
  }
  throw reason;
});

/** Returns what went wrong: nothing, when the journey was a good one. */
export async function go(build: Build, { travel, options }: Journey) {
  const { as: member = 'ann@example.com', arrange, refuses, hasWalletOf } = options;
  const backend = await start();
  arrange?.(backend);
  const manifest = { name: 'App', slug: 'app', extra: readSettings({ ...backend.env, ...keys }) };
  const storage = new Storage();
  if (hasWalletOf) {
    const { id } = [...backend.state.members.values()].find(({ username }) => username === hasWalletOf)!;
    storage.files.set('talvimo', new Map([[`d-${id}`, await deviceEntryOf(id)]]));
  }
  const phones: Phone[] = [];
  const turnOn = (tapped?: object) => {
    phones.at(-1)?.turnOff();
    const phone = startPhone({ ...build, manifest, storage, tapped, refuses });
    phones.push(phone);
    running.add(phone);
    return phone;
  };
  try {
    const phone = turnOn();
    if (member) await signIn(phone, member);
    const startElsewhere = () => {
      storage.secrets.clear();
      return turnOn();
    };
    await travel({ ...phone, backend, startAgain: turnOn, startElsewhere });
    return phones.flatMap(({ faults }) => faults);
  } catch (error) {
    return [error instanceof Error ? error.stack! : String(error)];
  } finally {
    phones.at(-1)?.turnOff();
    for (const phone of phones) running.delete(phone);
    await backend.stop();
  }
}

/** From the screen that a new phone opens with, or the one that a sign-out leads to. */
export async function signIn({ press, type, see, screen }: Phone, email: string) {
  await see('Log in');
  if (!screen.find('sign_in.input_email')) await press('Log in');
  await type('sign_in.input_email', email);
  await type('sign_in.input_password', password);
  await press('sign_in.btn_login');
  await see('tab_home');
}
