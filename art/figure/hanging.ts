import { type Drawing, drawing } from '#art/atlas';
import { path, place, type Svg } from '#art/kit/svg';
import { arm, babyTorso, back, hat, leg, torso, type Wearer, wearerOf } from './clothes';
import { hatTop } from './hats';
import { outfits } from './outfits';

/** Trousers are folded under the coat, so that every outfit is about as tall as it is wide. */
const LEGS = 46;
const HAT_SCALE = 0.72;

const hanger = (y: number): Svg =>
  path(`M0 ${y - 20} q0 -10 8 -12 q8 -4 3 -11 q-7 -7 -13 1 M-26 ${y + 2} L0 ${y - 20} L26 ${y + 2}`, {
    stroke: '#C98F62',
    strokeWidth: 5.6,
  });

/** An outfit without the boy, as it hangs in the wardrobe. */
export function hangingOutfit(id: number, width: number, height: number): Drawing {
  const outfit = outfits[id];
  const worn = wearerOf(outfit);
  const wearer: Wearer = { body: worn.body, bones: { ...worn.bones, leg: Math.min(worn.bones.leg, LEGS) } };
  const { headWidth, headHeight, collar, hip, shoulder, legTop } = wearer.bones;
  const bottom = outfit.stage === 1 ? 8 : Math.max(hip + LEGS + 4, wearer.bones.hem + (outfit.skirt ?? 0) + 12);
  // Hoods and helmets keep room for a face, other hats lie on the collar.
  const isOpen = /Hood|Helmet|headphones/.test(outfit.hat ?? '');
  const hatAt = collar + headHeight * (isOpen ? -0.12 : 0.24);
  const top = outfit.hat ? hatAt - headHeight * hatTop(outfit.hat) * HAT_SCALE : collar - 44;
  const both = (draw: (side: -1 | 1) => Svg) => draw(-1) + draw(1);
  const clothes =
    outfit.stage === 1
      ? babyTorso(outfit)
      : back(outfit, wearer) +
        both((side) => place(side * legTop[0], hip, leg(outfit, wearer))) +
        both((side) => place(side * shoulder[0], shoulder[1], arm(outfit, wearer), { rotate: side * -16 })) +
        torso(outfit, wearer);
  const onTop = outfit.hat
    ? place(0, hatAt, hat(outfit, headWidth, headHeight), { scale: HAT_SCALE })
    : hanger(collar + 4);
  const scale = Math.min((width - 6) / 170, (height - 8) / (bottom - top));
  return drawing(
    width,
    height,
    place(width / 2, height / 2 - ((top + bottom) / 2) * scale, outfit.hat ? [clothes, onTop] : [onTop, clothes], {
      scale,
    }),
  );
}
