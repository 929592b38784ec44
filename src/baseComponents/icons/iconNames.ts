import iconAliases from './iconAliases';
import iconRegistry from './iconRegistry';

type Registry = typeof iconRegistry;

export type IconName = keyof Registry;
export type LegacyIconName = keyof typeof iconAliases;
export type VectorIconName = {
  [Name in IconName]: Registry[Name] extends 'vector' ? Name : never;
}[IconName];
export type BitmapIconName = Exclude<IconName, VectorIconName>;

export type ResolvedIcon =
  | { kind: 'vector'; name: VectorIconName; legacy: boolean }
  | { kind: 'bitmap'; name: BitmapIconName; source: Registry[BitmapIconName] };

const isIconName = (name: string): name is IconName => Object.hasOwn(iconRegistry, name);
const isLegacyName = (name: string): name is LegacyIconName => Object.hasOwn(iconAliases, name);

/** The icon behind a current or a legacy name; nothing for any other text, however it is spelled. */
export function resolveIcon(name: string): ResolvedIcon | undefined {
  if (isLegacyName(name)) return { kind: 'vector', name: iconAliases[name], legacy: true };
  if (!isIconName(name)) return undefined;
  const asset = iconRegistry[name];
  return asset === 'vector'
    ? { kind: 'vector', name: name as VectorIconName, legacy: false }
    : { kind: 'bitmap', name: name as BitmapIconName, source: asset };
}
