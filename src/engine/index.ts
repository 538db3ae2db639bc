/** The 2D layer of the game over PixiJS. It knows nothing of the game. */
export { type At, Box, type Pointer, type PointerHandler } from './Box';
export { Button, type ButtonOptions, button } from './Button';
export { type Cancel, Clock, clock, type TweenGoal, type TweenOptions } from './Clock';
export { chance, seedChance } from './chance';
export { Digits, type DigitsOptions, digits } from './Digits';
export { type Ease, ease } from './ease';
export { engineHooks } from './engineHooks';
export { FrameAnimation, type FrameAnimationOptions, frames } from './FrameAnimation';
export { type FontFile, loadFonts } from './fonts';
export { Image, type ImageOptions, image } from './Image';
export { type Align, Label, type LabelOptions, label, type TextOptions, type VerticalAlign } from './Label';
export { List, type ListOptions, list } from './List';
export {
  anchor,
  type Blueprint,
  baseOf,
  blueprint,
  box,
  type Children,
  component,
  type Layout,
  layout,
  type TimelineBlueprint,
  timeline,
  type View,
  type With,
  widget,
} from './layout';
export { findNode, nodeAt } from './nodePath';
export { Pages, pages } from './Pages';
export { RichText, type RichTextOptions, rich } from './RichText';
export { Scroller, type ScrollerOptions, scroller } from './Scroller';
export { Shape, type ShapeOptions, shape } from './Shape';
export { type Area, Stage, type StageOptions, stage } from './Stage';
export { type PlayingSound, type SoundOptions, SoundPlayer, sound } from './sound';
export { input, TextInput, type TextInputOptions } from './TextInput';
export { type Key, Timeline, type TimelineOptions } from './Timeline';
export { fontFamilies } from './textLook';
export { type Resource, TextureStore, textures } from './textures';
