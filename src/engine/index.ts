/** The 2D layer of the game over PixiJS. It knows nothing of the game. */
export { type At, Box, type Pointer } from './Box';
export { Button, type ButtonOptions, button } from './Button';
export { doBitByBit, type Pieces } from './bitByBit';
export { CanvasView } from './CanvasView';
export { type Cancel, Clock, clock } from './Clock';
export { chance, seedChance } from './chance';
export { Digits, type DigitsOptions, digits } from './Digits';
export { type Ease, ease } from './ease';
export { engineHooks } from './engineHooks';
export { frames } from './FrameAnimation';
export { fetchInTime } from './fetchInTime';
export { drawWhenReady } from './firstDrawing';
export { type FontFile, loadFonts, offerFonts } from './fonts';
export { prepareGray } from './gray';
export { Image, type ImageOptions, image } from './Image';
export { Label, type LabelOptions, label } from './Label';
export { List, list } from './List';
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
  timeline,
  type View,
  widget,
} from './layout';
export { findNode, nodeAt } from './nodePath';
export { pages } from './Pages';
export { RichText, type RichTextOptions, rich } from './RichText';
export { Scroller, scroller } from './Scroller';
export { Shape, shape } from './Shape';
export { type Area, Stage, stage } from './Stage';
export { type PlayingSound, type SoundOptions, type Speaker, sound } from './sound';
export type { Align } from './TextControl';
export { endTyping, input, TextInput, type TextInputOptions } from './TextInput';
export { type Key, Timeline, type TimelineOptions } from './Timeline';
export { fontFamilies } from './textLook';
export { TextureStore, textures } from './textures';
