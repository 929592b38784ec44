import { createElement } from 'react';

import type * as Native from './svg';

/** The browser has these elements itself: the phones' library would make its first load 15 kB larger. */
const element = <Name extends keyof typeof Native>(tag: string) =>
  ((props: object) => createElement(tag, props)) as unknown as (typeof Native)[Name];

export const Circle = element<'Circle'>('circle');
export const ClipPath = element<'ClipPath'>('clipPath');
export const Defs = element<'Defs'>('defs');
export const G = element<'G'>('g');
export const LinearGradient = element<'LinearGradient'>('linearGradient');
export const Path = element<'Path'>('path');
export const Stop = element<'Stop'>('stop');
export const Svg = element<'Svg'>('svg');

/** Phones draw nothing for a picture that can't be loaded, browsers a broken one. It is tried again once. */
function whenLost(image: SVGImageElement | null, address = '') {
  const hide = () => (image!.style.display = 'none');
  const retry = () => {
    image!.addEventListener('error', hide, { once: true });
    image!.setAttribute('href', address);
  };
  image?.addEventListener('error', retry, { once: true });
}

export const SvgImage = (({ href, ...rest }: { href?: string | { uri?: string } }) => {
  const address = typeof href === 'object' ? href.uri : href;
  return <image key={address} {...rest} href={address} ref={(image) => whenLost(image, address)} />;
}) as unknown as (typeof Native)['SvgImage'];
