/** The look of the game as ready-made controls. */
export { colours, lighten, type PastelName, type TintName, type ToneName, tones } from '#art/kit/tones';
export { Bubble, type BubbleOptions, bubble, Notice, type NoticeOptions, notice } from './kit/bubbles';
export { Bar, type BarOptions, bar, Counter, type CounterOptions, counter } from './kit/counters';
export { Effect, type EffectName, type EffectOptions, effect } from './kit/effects';
export { CheckBox, checkBox, Field, field, Switch, toggle } from './kit/fields';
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
  DonePlate,
  donePlate,
  Locked,
  locked,
  ownedMark,
  RedDot,
  redDot,
} from './kit/marks';
export { onPaper } from './kit/onPaper';
export { fade, mask, Panel, type PanelOptions, panel, ribbon, Sheet, sheet } from './kit/panels';
export { Ribbon, type RibbonOptions } from './kit/Ribbon';
export { Seam } from './kit/Seam';
export { Surface, type SurfaceName, surface } from './kit/Surface';
export { TimePill, type TimePillOptions, timePill } from './kit/TimePill';
export {
  currencySkins,
  type Payment,
  priceButton,
  priceTones,
  ToneButton,
  type ToneButtonOptions,
  toneButton,
} from './kit/ToneButton';
export { Tab, type TabOptions, Tabs, type TabsOptions, tab, tabs } from './kit/tabs';
export { PictureWindow, pictureWindow, type WindowOptions } from './kit/windows';
