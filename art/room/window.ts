/*
 * Draws a window in two layers that share one Frame: first the wall side with glass, view and
 * sill, then the pole and curtains. Both return SVG strings in the room's coordinates, so the
 * caller must pass the same frame to both and put the curtains last.
 */
import { shadow, soft } from '#art/kit/light';
import { circle, group, inside, path, place, rect, type Svg } from '#art/kit/svg';
import { darken } from '#art/kit/tones';
import { type ViewName, views } from './views';
import type { Wood } from './woods';

/**
 * The outer edge of the white frame, from its top left corner. Sill and curtains reach beyond it,
 * the pole by 34 on either side.
 */
export interface Frame {
  x: number;
  y: number;
  w: number;
  h: number;
}

const WHITE = '#FFFDF8';

/** The window without curtains, its sill included. */
export function bareWindow({ x, y, w, h }: Frame, view: ViewName): Svg {
  const bar = { fill: WHITE, filter: soft(3, { light: 0.3, shade: 0.5 }) };
  // The white board lies at the bottom and the view is clipped 14 inside it, which leaves the
  // visible border. The bars must follow the view or it would cover them.
  return [
    rect(x, y, w, h, 30, { fill: WHITE, filter: shadow(7, 7, 0.24) }),
    group(
      [
        place(x, y, views[view](w, h)),
        path(`M${x + w * 0.1} ${y + h} L${x + w * 0.5} ${y} h40 L${x + w * 0.3} ${y + h}Z`, {
          fill: '#fff',
          opacity: 0.16,
        }),
      ],
      { clip: inside(rect(x + 14, y + 14, w - 28, h - 28, 20)) },
    ),
    rect(x + w / 2 - 6, y + 10, 12, h - 20, 4, bar),
    rect(x + 10, y + h * 0.52, w - 20, 10, 4, bar),
    rect(x + 3, y + 3, w - 6, h - 6, 28, { stroke: '#F1DCC0', strokeWidth: 4 }),
    rect(x - 20, y + h - 4, w + 40, 20, 10, { fill: WHITE, filter: soft(4, { light: 0.4, shade: 0.6 }) }),
  ].join('');
}

/** The pole with both curtains, drawn over the same frame. */
export function curtains({ x, y, w, h }: Frame, cloth: string, tie: string, wood: Wood): Svg {
  const half = (side: -1 | 1) => {
    const edge = side < 0 ? x - 26 : x + w + 26;
    const inward = -side;
    // Counts dx from the outer edge towards the middle, so one path serves both curtains. With x
    // 100 and w 200, a dx of 22 gives 96 on the left and 304 on the right.
    const at = (dx: number, share: number, dy = 0) => `${edge + inward * dx} ${y + h * share + dy}`;
    const folds = [
      `M${at(22, 0, -8)} C${at(22, 0.3)} ${at(16, 0.46)} ${at(8, 0.58)}`,
      `M${at(46, 0, -8)} C${at(44, 0.26)} ${at(34, 0.44)} ${at(20, 0.56)}`,
      `M${at(16, 0.7)} Q${at(22, 0.9)} ${at(20, 1, 10)}`,
    ].join(' ');
    // A rect starts at its left side and can't be mirrored by at, so the tie chooses its own
    // offset. It lies over the waist of the cloth at 0.62 of the height.
    return [
      circle(edge - inward * 10, y - 18.5, 11, { fill: wood[1], filter: soft(3) }),
      path(
        `M${at(0, 0, -18)} H${edge + inward * 74} C${at(70, 0.3)} ${at(52, 0.52)} ${at(20, 0.62)} C${at(34, 0.8)} ${at(36, 0.96)} ${at(36, 1, 14)} Q${at(16, 1, 22)} ${at(-6, 1, 14)} C${at(-2, 0.7)} ${at(-2, 0.3)} ${at(0, 0, -18)}Z`,
        { fill: cloth, filter: soft(7, { light: 0.5 }) },
      ),
      path(folds, { stroke: darken(cloth, 0.25), strokeWidth: 3.4, opacity: 0.4 }),
      rect(edge - (inward < 0 ? 24 : 2), y + h * 0.585, 26, 14, 7, { fill: tie, filter: soft(2.4) }),
    ].join('');
  };
  return rect(x - 34, y - 25, w + 68, 13, 6.5, { fill: wood[2], filter: soft(3) }) + half(-1) + half(1);
}
