import { define } from './svg';
import { colours } from './tones';

/**
 * The one light of the game, from the top left: a part gets a light band at its top left edge and a darker band of its
 * own hue at its bottom right. Use as `filter`, once for a part with its printed details.
 *
 * `strength` goes with the part's shorter side: under 15 px 2.5, to 30 px 4, to 80 px 5 or 6, larger 7 to 9.
 */
export function soft(strength: number, options: { light?: number; shade?: number } = {}): string {
  return solid(strength, options, 'x="-4%" y="-4%" width="108%" height="108%"');
}

/** The same light for something drawn as a thick line, whose width its box doesn't know. Near 0, 0 only. */
export const softLine = (strength: number): string =>
  solid(strength, {}, 'filterUnits="userSpaceOnUse" x="-600" y="-800" width="1200" height="1600"');

function solid(
  strength: number,
  { light = 0.6, shade = 1 }: { light?: number; shade?: number },
  region: string,
): string {
  const k = strength;
  const n = (value: number) => Math.round(value * 1000) / 1000;
  return define(
    `<filter ${region} color-interpolation-filters="sRGB">` +
      `<feOffset in="SourceAlpha" dx="${n(-k * 0.55)}" dy="${n(-k)}"/><feGaussianBlur stdDeviation="${n(k * 0.85)}" result="lit"/>` +
      `<feComposite in="SourceAlpha" in2="lit" operator="out" result="shadeBand"/>` +
      `<feColorMatrix in="SourceGraphic" type="matrix" values=".86 0 0 0 0 0 .62 0 0 0 0 0 .74 0 .02 0 0 0 ${shade} 0"/>` +
      `<feComposite in2="shadeBand" operator="in" result="shade"/>` +
      `<feOffset in="SourceAlpha" dx="${n(k * 0.4)}" dy="${n(k * 0.7)}"/><feGaussianBlur stdDeviation="${n(k * 0.6)}" result="unlit"/>` +
      `<feComposite in="SourceAlpha" in2="unlit" operator="out" result="lightBand"/>` +
      `<feFlood flood-color="#FFF8E6" flood-opacity="${light}"/><feComposite in2="lightBand" operator="in" result="light"/>` +
      `<feMerge><feMergeNode in="SourceGraphic"/><feMergeNode in="shade"/><feMergeNode in="light"/></feMerge></filter>`,
  );
}

/** Blurs a shape; the value is a standard deviation. */
export const blur = (deviation: number): string =>
  define(
    `<filter x="-60%" y="-60%" width="220%" height="220%"><feGaussianBlur stdDeviation="${Math.round(deviation * 1000) / 1000}"/></filter>`,
  );

/** A shadow that falls straight down, under the shape it is cast by. */
export function shadow(shift: number, deviation: number, opacity: number, colour: string = colours.plum): string {
  const n = (value: number) => Math.round(value * 1000) / 1000;
  return define(
    `<filter x="-30%" y="-30%" width="160%" height="170%" color-interpolation-filters="sRGB">` +
      `<feGaussianBlur in="SourceAlpha" stdDeviation="${n(deviation)}"/><feOffset dy="${n(shift)}" result="fallen"/>` +
      `<feFlood flood-color="${colour}" flood-opacity="${opacity}"/><feComposite in2="fallen" operator="in" result="tinted"/>` +
      `<feMerge><feMergeNode in="tinted"/><feMergeNode in="SourceGraphic"/></feMerge></filter>`,
  );
}

/** The shadows of the game's controls. */
export const shadows = {
  panel: () => shadow(12, 14, 0.34),
  button: () => shadow(5, 5, 0.26),
  floating: () => shadow(5, 5, 0.28),
  cell: () => shadow(4, 4, 0.16),
  icon: (size: number) => shadow(size * 0.05, size * 0.035, 0.28),
};
