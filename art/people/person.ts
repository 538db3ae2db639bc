/*
 * Draws a person as one SVG string, layered from the back to the front. The head and the arms each
 * come in two parts, behind and front, so that standingPerson can lay the legs and torso between
 * them. It puts the feet at 0, 0 and up is negative y; the half figure and the portrait only
 * shift, scale or clip that same drawing. A name leads to the body, head and outfit through
 * people, and the pose adds mood, gesture and anything on the face.
 */
import { type Drawing, drawing } from '#art/atlas';
import { arm, back, hat, leg, shoe, torso, type Wearer } from '#art/figure/clothes';
import type { MoodName } from '#art/figure/expressions';
import { scaled } from '#art/figure/hair';
import { backHair, face, type HeadLook, skins, stud } from '#art/figure/head';
import { firstShare, type Line, limb } from '#art/figure/limb';
import type { Outfit } from '#art/figure/Outfit';
import { bonesOf } from '#art/figure/proportions';
import { icon } from '#art/kit/icon';
import { soft } from '#art/kit/light';
import { circle, down, group, inside, path, place, rect, type Svg } from '#art/kit/svg';
import { lighten, tones } from '#art/kit/tones';
import { type Person, type PersonName, people } from './people';

/** Hands at the sides, folded in front, or one raised in greeting. */
export type Gesture = 'rest' | 'folded' | 'greeting';

interface Pose {
  mood?: MoodName;
  gesture?: Gesture;
  /** Drawn on the face, as a plaster. */
  onFace?: Svg;
}

const both = (draw: (side: -1 | 1) => Svg) => draw(-1) + draw(1);

/**
 * Both measures run from the middle of the head, where 0, 0 lies. With u = 100 the lenses span -71
 * to -15 and 15 to 71, and the bridge joins them from -15 to 15.
 */
const glasses = (u: number, v: number, colour: string) =>
  both((side) =>
    rect(side * u * 0.43 - u * 0.28, v * -0.05, u * 0.56, v * 0.5, u * 0.2, {
      fill: '#fff',
      fillOpacity: 0.22,
      stroke: colour,
      strokeWidth: u * 0.052,
    }),
  ) +
  path(`M${-u * 0.15} ${v * 0.15} Q0 ${v * 0.08} ${u * 0.15} ${v * 0.15}`, { stroke: colour, strokeWidth: u * 0.05 });

const moustache = (u: number, v: number, fill: string) =>
  path(
    scaled(
      'M0,0.47 C0.14,0.4 0.3,0.42 0.44,0.58 C0.3,0.64 0.12,0.62 0,0.56 C-0.12,0.62 -0.3,0.64 -0.44,0.58 C-0.3,0.42 -0.14,0.4 0,0.47Z',
      u,
      v,
    ),
    { fill, filter: soft(2.6, { light: 0.4 }) },
  );

function headOf(person: Person, { mood = 'happy', onFace = '' }: Pose): { behind: Svg; front: Svg } {
  const { headWidth: width, headHeight: height } = person.body;
  const look: HeadLook = { ...person.head, width, height };
  // Handed to face and not added after it, so face decides where these lie among the features.
  // Parts that are missing become empty strings.
  const worn = [
    person.glasses ? glasses(width, height, person.glasses) : '',
    person.moustache ? moustache(width, height, person.moustache) : '',
    onFace,
  ].join('');
  return {
    behind: backHair(look),
    front: [
      face(look, mood, worn),
      person.earrings ? both((side) => stud(side * width, height * 0.46, width * 0.062, person.earrings ?? '')) : '',
      person.clip ? icon(person.clip, width * 0.7, -height * 0.5, width * 0.52, { rotate: 12 }) : '',
      hat({ ...person.outfit, stage: 8 }, width, height),
    ].join(''),
  };
}

/** An arm along a curve from the shoulder to the hand. */
function bentArm(outfit: Outfit, { body: { limb: width }, skin }: Wearer, line: Line): Svg {
  const share = outfit.sleeve ?? 0.42;
  const bare = { fill: (skin ?? skins.fair).light, filter: soft(3.4) };
  // The cuff runs from a little before the end of the sleeve to just past it, so it covers the
  // edge: a sleeve of 0.42 gets a cuff from 0.34 to 0.44 of the arm. Index 2 is the last point of
  // the shortened line, where the cut falls.
  const cuffEnd = firstShare(line, share + 0.02)[2];
  const cuffStart = firstShare(line, share - 0.08)[2];
  return [
    path(limb(line, width * 0.86, width * 0.72), bare),
    circle(line[2][0], line[2][1], width * 0.47, bare),
    path(limb(firstShare(line, share), width * 1.06, width * (share > 0.7 ? 1.02 : 1.2)), {
      fill: outfit.sleeveColour ?? outfit.colours[0],
      filter: soft(4, { light: 0.42 }),
    }),
    outfit.cuff
      ? path(`M${cuffStart.join(' ')} L${cuffEnd.join(' ')}`, {
          stroke: outfit.cuff,
          strokeWidth: width * 1.08,
          ends: 'butt',
        })
      : '',
  ].join('');
}

function armsOf(outfit: Outfit, wearer: Wearer, gesture: Gesture): { behind: Svg; front: Svg } {
  const { shoulder, arm: length, collar, hem } = wearer.bones;
  const [sx, sy] = shoulder;
  const hanging = (side: -1 | 1) => place(side * sx, sy, arm(outfit, wearer), { rotate: side * -9 });
  // Folded hands are measured by the torso and not by the arm, so they stay at the same part of
  // the body on long and short figures. With 100 from collar to hem, reach is 106 and the hands
  // lie about 68 below the shoulders, 8 to each side of the middle.
  const reach = (hem - collar) * 0.98 + 8;
  if (gesture === 'folded') {
    return {
      behind: '',
      front: both((side) =>
        bentArm(outfit, wearer, [
          [side * sx, sy],
          [side * (sx + 26), sy + reach * 0.62],
          [side * 8, sy + reach * 0.64],
        ]),
      ),
    };
  }
  if (gesture === 'greeting') {
    // Shoulder, elbow, hand: the elbow drops below the shoulder and the hand comes back up to 2
    // above it. Only the arm on the positive side is raised; the other hangs behind the torso.
    const raised: Line = [
      [sx, sy],
      [sx + 27, sy + length * 0.68],
      [sx + 22, sy - 2],
    ];
    return { behind: hanging(-1), front: bentArm(outfit, wearer, raised) };
  }
  return { behind: both(hanging), front: '' };
}

/** A person standing with the feet at 0, 0. */
export function standingPerson(who: PersonName, pose: Pose = {}): Svg {
  const person: Person = people[who];
  const bones = bonesOf(person.body);
  const wearer: Wearer = { body: person.body, bones, skin: skins[person.head.skin] };
  // The stage is set after the spread, so it wins over one in the outfit. headOf does the same for
  // the hat; change both together.
  const outfit: Outfit = { ...person.outfit, stage: 8 };
  const headY = bones.neck - bones.headUp;
  const head = headOf(person, pose);
  const arms = armsOf(outfit, wearer, pose.gesture ?? 'rest');
  // The order is the layering: back hair first, folded or raised arms last, over torso and face.
  // Shoes are placed inside the leg's own shift, so only the difference is added: legTop 20 and
  // footX 26 give 6, and the shoe lands at 26.
  return [
    place(0, headY, head.behind),
    back(outfit, wearer),
    both((side) =>
      place(
        side * bones.legTop[0],
        bones.hip,
        leg(outfit, wearer) +
          place(side * (bones.footX - bones.legTop[0]), bones.leg + 2, shoe(outfit), { scaleX: side }),
      ),
    ),
    arms.behind,
    torso(outfit, wearer),
    place(0, headY, head.front),
    arms.front,
  ].join('');
}

/** From the hips up, the cut at y = 0: for speakers that stand behind a frame. */
export const halfPerson = (who: PersonName, pose: Pose = {}): Svg =>
  place(0, people[who].body.leg + 8, standingPerson(who, pose));

/** How high a half figure rises above its cut. */
export const halfHeight = (who: PersonName): number => people[who].body.height - people[who].body.leg - 8;

/** Head and shoulders on a ground of the person's colour. */
export function portrait(who: PersonName, pose: Pose = {}, width = 173, height = 203): Drawing {
  const person: Person = people[who];
  const { light, main } = tones[person.tone];
  const { body, head } = person;
  const hasBun = head.haircut === 'bun' || person.outfit.hat !== undefined;
  // A body under 360 gets 1.02 even with a bun or hat, because that test comes first. A taller one
  // gets 1 with a bun or hat and 1.1 without, so a portrait 406 high of a bareheaded tall person
  // is scaled by 2.2.
  const scale = (height / 203) * (body.height < 360 ? 1.02 : hasBun ? 1 : 1.1);
  // One of eight wedges, 45 degrees apart and 0.14 radians to each side, about 16 degrees wide. At
  // the default size they reach 207.6 from the middle, past the corners at about 133, and the clip
  // trims them.
  const ray = (i: number) => {
    const point = (turn: number) => {
      const angle = (i * Math.PI) / 4 + turn;
      return `${width / 2 + Math.cos(angle) * width * 1.2} ${height / 2 + Math.sin(angle) * width * 1.2}`;
    };
    return path(`M${width / 2} ${height / 2} L${point(-0.14)} L${point(0.14)}Z`, { fill: '#fff', opacity: 0.16 });
  };
  // The line on which the point one headHeight below the top of the body lands; a bun or hat moves
  // it down to leave room above. At height 203 it is 121.8 or about 111.7. The feet end far below
  // the edge and are clipped away.
  const headAt = height * (hasBun ? 0.6 : 0.55);
  return drawing(width, height, [
    group(
      [
        rect(0, 0, width, height, 0, down(lighten(light, 0.55), lighten(main, 0.25))),
        ...Array.from({ length: 8 }, (_, i) => ray(i)),
        place(width / 2, headAt + (body.height - body.headHeight) * scale, standingPerson(who, pose), { scale }),
      ],
      { clip: inside(rect(0, 0, width, height, 0)) },
    ),
  ]);
}
