import type { RemoteConfigOptions } from './remoteConfig';
import { keptValues, offer } from './standIns';

/** `standIns.remoteConfig.set('minSupportedAppVersion', '9.0.0')`, then reload. */
const values = offer('remoteConfig', keptValues<string>('remoteConfig'));

export function readRemoteConfig({ defaults }: RemoteConfigOptions) {
  const all: Record<string, string> = { ...defaults, ...values.read() };
  return Promise.resolve((name: string) => all[name] ?? '');
}
