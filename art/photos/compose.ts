import { type Drawing, drawing } from '#art/atlas';
import { blur } from '#art/kit/light';
import { piece } from '#art/kit/piece';
import { group, inside, place, rect, type Svg } from '#art/kit/svg';
import { airs, thrown } from './air';
import { figure, footShadow, heightOf } from './figures';
import { type Frame, type Layer, type Solid, seen, solid, type View } from './layers';
import { type Light, lights, lit, tinted } from './light';
import type { Actor, Distance, Photo } from './Photo';
import { places } from './places/places';

export const LONG_SIDE = 500;
export const SHORT_SIDE = 400;
/** Drawn beyond the edges, for what is turned or blurred. */
const MARGIN = 44;

const scales: Record<Distance, number> = { wide: 0.58, whole: 0.76, half: 1.04, face: 1.6 };
/** The height that is looked at if nothing else is said. */
const eyeLevels: Record<Distance, number> = { wide: -190, whole: -190, half: -200, face: -230 };

const isActor = (part: Actor | Layer): part is Actor => typeof part === 'object' && 'who' in part;

/** What is further away grows less when one comes nearer, and loses its sharpness. */
const behind = ({ scale, ...middle }: View, pan: number): View => ({
  x: middle.x * 0.6 + pan,
  y: middle.y * (scale > 1 ? 0.9 : 1),
  scale: scales.wide * (scale / scales.wide) ** 0.5,
});

/** `part` is what will be shown of it: the rest isn't worked out, which makes a strip quick to draw. */
export function compose(photo: Photo, seed = 1, part?: Required<Frame>): Drawing {
  const { distance, zoom = 1, tilt = 0, pan = 0, at = [0, eyeLevels[distance]], upright, air, front = '' } = photo;
  const [width, height] = upright ? [SHORT_SIDE, LONG_SIDE] : [LONG_SIDE, SHORT_SIDE];
  const light: Light = lights[photo.light ?? 'noon'];
  const view: View = { scale: scales[distance] * zoom, x: at[0], y: at[1] };
  const whole = { width: width + MARGIN * 2, height: height + MARGIN * 2 };
  const middle = [whole.width / 2, whole.height / 2] as const;
  // A photo held askew brings in what lies beside the part.
  const frame: Frame = part
    ? { x: part.x, y: part.y, width: part.width + MARGIN * 2, height: part.height + MARGIN * 2 }
    : whole;

  const softness = Math.max(0, view.scale - 0.7) * 3;
  const backdrop = piece(
    0,
    0,
    whole.width,
    whole.height,
    group(seen(places[photo.place](light.hour), behind(view, pan), middle, frame), { filter: tinted(light.place) }),
  );
  const between = air ? airs[air](width, height, thrown(seed)) : undefined;
  const people = seen(
    photo.scene.map((one) => (isActor(one) ? solidOf(one, view.scale) : one)),
    view,
    middle,
    frame,
  );
  // As a picture of its own it has its margin around it: what is lit or blurred would show where it ends otherwise.
  const scene = piece(frame.x ?? 0, frame.y ?? 0, frame.width, frame.height, [
    softness > 0.2 ? group(backdrop, { filter: blur(softness) }) : backdrop,
    between ? piece(MARGIN, MARGIN, width, height, between.far) : '',
    group(people, { filter: lit(light) }),
  ]);
  const turned = tilt ? place(...middle, place(-middle[0], -middle[1], scene), { rotate: tilt }) : scene;
  return drawing(
    width,
    height,
    group(
      [
        place(-MARGIN, -MARGIN, turned),
        between ? piece(0, 0, width, height, between.near) : '',
        light.over?.(width, height) ?? '',
        front,
      ],
      { clip: inside(rect(0, 0, width, height, 0)) },
    ),
  );
}

function solidOf(actor: Actor, seenAt: number): Solid {
  const { x = 0, y = 0, scale = 1, turn = 0, floats } = actor;
  const reach = (heightOf(actor) + 240 + (actor.shoulders ? 170 : 0)) * scale;
  const side = turn ? reach : 320 * scale;
  const drawn: Svg = (floats || turn ? '' : footShadow()) + figure(actor, seenAt * scale);
  return solid(
    x - side,
    y - reach,
    side * 2,
    reach + (turn ? reach : 150 * scale),
    place(x, y, drawn, { scale, rotate: turn }),
  );
}
