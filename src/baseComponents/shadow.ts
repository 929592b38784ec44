import type { Shadow } from './v4.5/tokens';

const layer = ({ shadowColor, shadowOffset, shadowOpacity, shadowRadius }: Shadow) => ({
  offsetX: shadowOffset.width,
  offsetY: shadowOffset.height,
  // Browsers drop a shadow whose blur is negative.
  blurRadius: Math.max(0, shadowRadius),
  color: fade(shadowColor, shadowOpacity),
});

/** The colour with its own alpha times the opacity. */
function fade(color: string, opacity: number): string {
  if (color === 'transparent') return color;
  const parts = color.startsWith('#') ? [0, 0, 0] : (color.match(/[\d.]+/g) ?? []).map(Number);
  const [red = 0, green = 0, blue = 0, alpha = 1] = parts;
  return `rgba(${red}, ${green}, ${blue}, ${alpha * opacity})`;
}

/** The style that draws one shadow of the tables, or several layers of it, alike on every platform. */
export const shadowStyle = (shadow: Shadow | readonly Shadow[]) => ({
  boxShadow: (Array.isArray(shadow) ? shadow : [shadow]).map(layer),
});
