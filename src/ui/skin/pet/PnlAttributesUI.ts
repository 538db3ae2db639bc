import { component, widget } from '#engine';
import { PetPrograss } from '#game/module/pet/runtime/PetPrograss';

/** Closeness and mood of the cat, side by side. */
export const PnlAttributesUI = widget(
  'PnlAttributes',
  { w: 516, h: 44 },
  { pro1: component(() => PetPrograss, {}), pro2: component(() => PetPrograss, { x: 266 }) },
);
