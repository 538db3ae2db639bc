import { UILayers } from '#app/layer/UILayers';
import { type Box, stage } from '#engine';

/** A tap on nothing has no target, and is within nothing. */
export function isWithin(node: Box | null | undefined, parent: Box): boolean {
  return !!node && (node === parent || isWithin(node.parent as Box | null, parent));
}

export const isOnStage = (node: Box): boolean => !node.destroyed && isWithin(node, stage.root as Box);

export const isShown = (node: Box | null): boolean =>
  node === null || (node.visible && isShown(node.parent as Box | null));

/** Whether another screen has come over that of a control. */
export function isCovered(node: Box): boolean {
  const { UI_Main, UI_Popup, UI_Message } = UILayers.getInstance();
  const screens = [UI_Main, UI_Popup, UI_Message].flatMap((layer) =>
    [...(layer.children as Box[])].sort((one, other) => one.order - other.order),
  );
  const own = screens.findIndex((screen) => isWithin(node, screen));
  return own >= 0 && own < screens.length - 1;
}
