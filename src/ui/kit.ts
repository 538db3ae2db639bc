/** The look of the game as ready-made controls. */
export { colours, type PastelName, type ToneName, tones } from '#art/kit/tones';
export { bubble, notice } from './kit/bubbles';
export { Bar, type BarOptions, bar, counter } from './kit/counters';
export { Effect, effect } from './kit/effects';
export { checkBox, field, toggle } from './kit/fields';
export {
  HomeTile,
  type HomeTileOptions,
  homeTile,
  RoundButton,
  type RoundButtonOptions,
  roundButton,
} from './kit/icons';
export { letters, lettersOn, valueIn } from './kit/letters';
export {
  Badge,
  type BadgeOptions,
  backButton,
  badge,
  closeCross,
  donePlate,
  locked,
  ownedMark,
  redDot,
} from './kit/marks';
export { fade, mask, panel, ribbon, sheet } from './kit/panels';
export { Seam } from './kit/Seam';
export { Surface, surface } from './kit/Surface';
export { TimePill, timePill } from './kit/TimePill';
export { currencySkins, priceButton, ToneButton, type ToneButtonOptions, toneButton } from './kit/ToneButton';
export { tab, tabs } from './kit/tabs';
export { breathing, scales } from './kit/tracks';
export { pictureWindow } from './kit/windows';
