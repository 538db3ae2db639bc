/**
 * Shapes as SVG text. Gradients, filters and clips are named by their content, so that the same one is the same
 * wherever it is used and a picture's text depends on nothing but what it shows.
 */
export type Svg = string;

export interface Paint {
  fill?: string;
  stroke?: string;
  strokeWidth?: number;
  /** Dash and gap lengths, as "11 9". */
  dash?: string;
  opacity?: number;
  fillOpacity?: number;
  strokeOpacity?: number;
  /** Line ends and corners are round unless told otherwise. */
  ends?: 'round' | 'butt' | 'square';
  joins?: 'round' | 'miter' | 'bevel';
  filter?: string;
  clip?: string;
  mask?: string;
  transform?: string;
  fillRule?: 'evenodd';
}

const round = (value: number) => Math.round(value * 1000) / 1000;

function attributes(paint: Paint | string | undefined): string {
  if (!paint) return '';
  if (typeof paint === 'string') return ` fill="${paint}"`;
  const { fill, stroke, strokeWidth, dash, opacity, fillOpacity, strokeOpacity, filter, clip, mask, transform } = paint;
  let text = '';
  if (fill !== undefined) text += ` fill="${fill}"`;
  else if (stroke !== undefined) text += ' fill="none"';
  if (stroke !== undefined) {
    text += ` stroke="${stroke}" stroke-linecap="${paint.ends ?? 'round'}" stroke-linejoin="${paint.joins ?? 'round'}"`;
  }
  if (strokeWidth !== undefined) text += ` stroke-width="${round(strokeWidth)}"`;
  if (dash !== undefined) text += ` stroke-dasharray="${dash}"`;
  if (opacity !== undefined) text += ` opacity="${opacity}"`;
  if (fillOpacity !== undefined) text += ` fill-opacity="${fillOpacity}"`;
  if (strokeOpacity !== undefined) text += ` stroke-opacity="${strokeOpacity}"`;
  if (paint.fillRule !== undefined) text += ` fill-rule="${paint.fillRule}"`;
  if (filter !== undefined) text += ` filter="${filter}"`;
  if (clip !== undefined) text += ` clip-path="${clip}"`;
  if (mask !== undefined) text += ` mask="${mask}"`;
  if (transform !== undefined) text += ` transform="${transform}"`;
  return text;
}

/** A rectangle with round corners; a radius larger than half its short side makes a pill. */
export function rect(x: number, y: number, w: number, h: number, radius: number, paint?: Paint | string): Svg {
  const width = Math.max(0, w);
  const height = Math.max(0, h);
  const corner = Math.max(0, Math.min(radius, width / 2, height / 2));
  return `<rect x="${round(x)}" y="${round(y)}" width="${round(width)}" height="${round(height)}" rx="${round(corner)}"${attributes(paint)}/>`;
}

export const ellipse = (x: number, y: number, rx: number, ry: number, paint?: Paint | string): Svg =>
  `<ellipse cx="${round(x)}" cy="${round(y)}" rx="${round(rx)}" ry="${round(ry)}"${attributes(paint)}/>`;

export const circle = (x: number, y: number, r: number, paint?: Paint | string): Svg => ellipse(x, y, r, r, paint);

export const path = (d: string, paint?: Paint | string): Svg => `<path d="${d}"${attributes(paint)}/>`;

/** Several shapes as one: a filter or an opacity then works on the whole. */
export const group = (content: Svg | readonly Svg[], paint?: Paint): Svg =>
  `<g${attributes(paint)}>${typeof content === 'string' ? content : content.join('')}</g>`;

/** Moves a drawing's origin to x, y, and may turn (degrees) and scale it there. A negative scaleX mirrors it. */
export function place(
  x: number,
  y: number,
  content: Svg | readonly Svg[],
  options: { scale?: number; scaleX?: number; scaleY?: number; rotate?: number } = {},
): Svg {
  const { scale = 1, scaleX = scale, scaleY = scale, rotate = 0 } = options;
  let transform = `translate(${round(x)} ${round(y)})`;
  if (rotate) transform += ` rotate(${round(rotate)})`;
  if (scaleX !== 1 || scaleY !== 1) transform += ` scale(${round(scaleX)} ${round(scaleY)})`;
  return group(content, { transform });
}

// --- definitions

const definitions = new Map<string, string>();

/** A short name that is the same for the same content. */
export function nameOf(content: string): string {
  // FNV-1a, twice with different seeds: short names without collisions among some thousand definitions.
  let a = 0x811c9dc5;
  let b = 0x01000193;
  for (let i = 0; i < content.length; i++) {
    const code = content.charCodeAt(i);
    a = Math.imul(a ^ code, 0x01000193);
    b = Math.imul(b ^ code, 0x85ebca6b);
  }
  return `d${(a >>> 0).toString(36)}${(b >>> 0).toString(36)}`;
}

/** Keeps an SVG definition and returns the reference to it. `element` has no id yet, as `<filter x="0">...</filter>`. */
export function define(element: string): string {
  const name = nameOf(element);
  if (!definitions.has(name)) definitions.set(name, element.replace(/^<(\w+)/, `<$1 id="${name}"`));
  return `url(#${name})`;
}

/** What the content refers to, and no more, as it stands before it in a document. */
export function definitionsFor(content: Svg): Svg {
  const used = new Map<string, string>();
  const collect = (text: string) => {
    for (const [, name] of text.matchAll(/url\(#(\w+)\)/g)) {
      const element = definitions.get(name);
      if (!element || used.has(name)) continue;
      used.set(name, element);
      collect(element);
    }
  };
  collect(content);
  return `<defs>${[...used.values()].join('')}</defs>`;
}

/** A whole SVG document with the definitions that the content uses. */
export function svgDocument(width: number, height: number, content: Svg, pixelsPerUnit: number): string {
  const size = `width="${Math.round(width * pixelsPerUnit)}" height="${Math.round(height * pixelsPerUnit)}"`;
  return `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" ${size} viewBox="0 0 ${round(width)} ${round(height)}" preserveAspectRatio="none">${definitionsFor(content)}${content}</svg>`;
}

/** A colour, or a colour with its place (0 to 1) and opacity. */
export type Stop = string | readonly [colour: string, at: number, opacity?: number];

const stopElements = (stops: readonly Stop[]) =>
  stops
    .map((stop, i) => {
      const [colour, at, opacity] = typeof stop === 'string' ? [stop, i / Math.max(1, stops.length - 1)] : stop;
      return `<stop offset="${round(at)}" stop-color="${colour}"${opacity === undefined ? '' : ` stop-opacity="${opacity}"`}/>`;
    })
    .join('');

/** A fill that runs from the top of the shape to its bottom. */
export const down = (...stops: readonly Stop[]): string => linear(stops, [0, 0], [0, 1]);

/** A fill along a line, in shares of the shape's box. */
const linear = (stops: readonly Stop[], from: readonly [number, number], to: readonly [number, number]) =>
  define(
    `<linearGradient x1="${from[0]}" y1="${from[1]}" x2="${to[0]}" y2="${to[1]}">${stopElements(stops)}</linearGradient>`,
  );

/** A fill from a point outwards, in shares of the shape's box. */
export const radial = (stops: readonly Stop[], x = 0.4, y = 0.35, r = 0.75) =>
  define(`<radialGradient cx="${x}" cy="${y}" r="${r}">${stopElements(stops)}</radialGradient>`);

/** For `clip`: shows only what lies inside the shapes. */
export const inside = (shapes: Svg | readonly Svg[]): string =>
  define(`<clipPath>${typeof shapes === 'string' ? shapes : shapes.join('')}</clipPath>`);
