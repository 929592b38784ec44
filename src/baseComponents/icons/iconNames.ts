import { iconAliases } from './iconAliases';
import { iconRegistry } from './iconRegistry';

export { iconAliases, iconRegistry };

export type IconName = keyof typeof iconRegistry;
export type LegacyIconName = keyof typeof iconAliases;
export type VectorIconName = {
  [Name in IconName]: (typeof iconRegistry)[Name] extends 'vector' ? Name : never;
}[IconName];
export type BitmapIconName = Exclude<IconName, VectorIconName>;

export type ResolvedIcon =
  | { name: VectorIconName; kind: 'vector'; legacy: boolean }
  | { name: BitmapIconName; kind: 'bitmap'; legacy: false };

const isIconName = (name: string): name is IconName => Object.hasOwn(iconRegistry, name);
const isLegacyName = (name: string): name is LegacyIconName => Object.hasOwn(iconAliases, name);

/** The icon behind a current or a legacy name; nothing for any other text, however it is spelled. */
export function resolveIcon(name: string): ResolvedIcon | undefined {
  if (isIconName(name)) return { name, kind: iconRegistry[name], legacy: false } as ResolvedIcon;
  if (isLegacyName(name)) return { name: iconAliases[name], kind: 'vector', legacy: true };
  return undefined;
}
