import type { Shape } from '../src/baseComponents/icons/pictures.ts';

type Attributes = Record<string, string>;

export const attributesOf = (tag: string): Attributes =>
  Object.fromEntries([...tag.matchAll(/([\w-]+)="([^"]*)"/g)].map(([, key, value]) => [key!, value!]));

const numbers = (attributes: Attributes, ...keys: string[]) =>
  keys.map((key) => Number(attributes[key] ?? 0));

const outlines: Record<string, (attributes: Attributes) => string> = {
  path: ({ d }) => d ?? '',
  circle: (attributes) => {
    const [x, y, r] = numbers(attributes, 'cx', 'cy', 'r') as [number, number, number];
    return `M${x - r},${y}a${r},${r},0,1,1,${2 * r},0a${r},${r},0,1,1,${-2 * r},0Z`;
  },
  rect: (attributes) => {
    const [x, y, w, h, r] = numbers(attributes, 'x', 'y', 'width', 'height', 'rx') as [
      number,
      number,
      number,
      number,
      number,
    ];
    const corner = (dx: number, dy: number) => (r ? `a${r},${r},0,0,1,${dx},${dy}` : '');
    return `M${x + r},${y}h${w - 2 * r}${corner(r, r)}v${h - 2 * r}${corner(-r, r)}h${2 * r - w}${corner(-r, -r)}v${2 * r - h}${corner(r, -r)}Z`;
  },
};

/** The shapes of a plain SVG drawing; `currentColor` is the icon's tint. Groups and transforms are refused. */
export function svgShapes(svg: string): Shape[] {
  const [root, ...tags] = [...svg.replace(/<!--.*?-->/gs, '').matchAll(/<(\w+)([^>]*)>/g)];
  if (!root || !/viewBox="0 0 256 256"/.test(root[2]!)) throw new Error('the box must be 0 0 256 256');
  const inherited = attributesOf(root[2]!);

  return tags.flatMap(([, element, text]) => {
    const own = attributesOf(text!);
    const outline = outlines[element!];
    if (!outline || own.transform) throw new Error(`cannot compile <${element}${text}>`);
    const { fill = 'currentColor', stroke = 'none', ...rest } = { ...inherited, ...own };
    const shape = (paint: string, width?: number): Shape => ({
      d: outline(own),
      ...(paint === 'currentColor' ? {} : { color: paint }),
      ...(width ? { width } : {}),
      ...(rest.opacity ? { opacity: Number(rest.opacity) } : {}),
    });
    return [
      ...(fill === 'none' ? [] : [shape(fill)]),
      ...(stroke === 'none' ? [] : [shape(stroke, Number(rest['stroke-width'] ?? 16))]),
    ];
  });
}
