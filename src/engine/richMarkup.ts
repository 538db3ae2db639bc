import { engineHooks } from './engineHooks';
import type { Run } from './textFlow';
import type { TextLook } from './textLook';

const ENTITIES: Record<string, string> = { nbsp: '\u00a0', lt: '<', gt: '>', amp: '&', quot: '"', apos: "'" };
/** A tag, a tag cut off at the end of the text, or text up to the next `<`. */
const TOKENS = /<(\/?)([a-zA-Z]+)([^>]*)(?:>|$)|<\/?$|<?[^<]*/g;

/** Reads a marked-up text. Unknown tags count for nothing, and open ones end with the text. */
export function readMarkup(html: string, base: TextLook): Run[] {
  const runs: Run[] = [];
  const open: { tag: string; look: TextLook }[] = [];
  let look = base;
  for (const [token, slash, name, attributes] of html.matchAll(TOKENS)) {
    if (!name) {
      if (token && !/^<\/?$/.test(token)) runs.push({ text: decode(token), look });
      continue;
    }
    const tag = name.toLowerCase();
    if (tag === 'br') {
      runs.push({ text: '\n', look });
    } else if (tag === 'img') {
      if (!slash && token.endsWith('>')) runs.push(pictureOf(attributes, look));
    } else if (slash) {
      const index = open.findLastIndex((entry) => entry.tag === tag);
      if (index >= 0) open.length = index;
      look = open.at(-1)?.look ?? base;
    } else if (!attributes.endsWith('/')) {
      look = lookIn(tag, attributes, look);
      open.push({ tag, look });
    }
  }
  return runs;
}

function lookIn(tag: string, attributes: string, outer: TextLook): TextLook {
  const value = (name: string) => attributeOf(attributes, name);
  const size = Number.parseFloat(value('font-?size') ?? value('size') ?? value('font') ?? '');
  const weight = value('font-?weight') ?? value('bold');
  const color = value('color');
  return {
    ...outer,
    size: size > 0 ? size : outer.size,
    color: color ? engineHooks.color(color) : outer.color,
    bold: outer.bold || tag === 'b' || tag === 'strong' || weight === 'bold' || weight === 'true',
    isRaised: outer.isRaised || value('valign') === 'top',
  };
}

function pictureOf(attributes: string, look: TextLook): Run {
  const side = Math.round(look.size * 1.26);
  return {
    picture: attributeOf(attributes, 'src') ?? '',
    width: Number.parseFloat(attributeOf(attributes, 'width') ?? '') || side,
    height: Number.parseFloat(attributeOf(attributes, 'height') ?? '') || side,
    look,
  };
}

/** An attribute or a style entry: `color='#f00'`, `style="color:#f00;width:30px"`. */
function attributeOf(attributes: string, name: string): string | undefined {
  return new RegExp(`(?:^|[\\s;"'])${name}\\s*[=:]\\s*["']?([^"';>]+)`, 'i').exec(attributes)?.[1].trim();
}

function decode(text: string): string {
  return text.replace(/&(\w+);/g, (entity, name: string) => ENTITIES[name] ?? entity);
}
