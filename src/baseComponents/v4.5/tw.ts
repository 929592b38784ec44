import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

import { expand, parse, type Style } from './classes';

type AnyStyle = ViewStyle & TextStyle & ImageStyle;
export type Classes = string | false | null | undefined;

const cache = new Map<string, AnyStyle>();

/** Joins class lists: `cx('px-4', wide && 'w-full', className)`. */
export const cx = (...lists: Classes[]) => lists.filter(Boolean).join(' ');

/** The style of a class list. Later classes win. Each different list is parsed once. */
export function tw(...lists: Classes[]): AnyStyle {
  const key = lists.length === 1 ? lists[0] || '' : cx(...lists);
  let style = cache.get(key);
  if (!style) {
    const merged: Style = {};
    for (const name of key.split(/\s+/)) {
      const found = name ? parse(name) : {};
      if (!found && __DEV__) throw new Error(`Unknown class "${name}" in "${key}"`);
      Object.assign(merged, found);
    }
    style = StyleSheet.create({ merged }).merged as AnyStyle;
    cache.set(key, style);
  }
  return style;
}

/** The class list, then the style prop on top of it. Both may be laid over further classes. */
export function mix<S>(className: Classes, style: S): S {
  const layer = (upper: unknown) => {
    if (!upper) return className ? tw(className) : undefined;
    return className ? [tw(className), expand(upper)] : expand(upper);
  };
  return (typeof style === 'function' ? (state: unknown) => layer(style(state)) : layer(style)) as S;
}
