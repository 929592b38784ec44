import { type SettingName, settings } from '../src/config/settings.ts';

/** The local backend, as the development values name it. */
const localBackend = /\blocalhost:4000\b/;

/**
 * The settings of this build, from the environment. A build for sandbox falls back to the values for
 * development; any other has to name its own. Throws with a line for each setting that is missing or wrong.
 */
export function readSettings(environment: Record<string, string | undefined>) {
  const given = (name: string) => environment[name]?.trim() ?? '';
  const isDevelopment = ['', 'sbx'].includes(given('APP_ENV'));
  const backend = `${given('LOCAL_HOST') || 'localhost'}:${given('BACKEND_PORT') || '4000'}`;
  const faults: string[] = [];
  const values = Object.entries(settings).map(([name, { holds, development, pattern, isOptional }]) => {
    const value = given(name) || (isDevelopment ? development.replace(localBackend, backend) : '');
    if (!value && development && !isOptional) faults.push(`${name} is missing. It holds: ${holds}.`);
    if (value && pattern && !pattern.test(value))
      faults.push(`${name} can't be "${value}". It holds: ${holds}.`);
    return [name, value];
  });
  if (faults.length)
    throw new Error(`Settings of the build (environment or .env):\n  ${faults.join('\n  ')}`);
  return Object.fromEntries(values) as Record<SettingName, string>;
}
