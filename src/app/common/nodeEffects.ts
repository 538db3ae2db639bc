import { type Box, clock, type Digits } from '#engine';
import { CoinEffect } from '#game/uicustom/effect/CoinEffect';
import { PointingFinger } from '#game/uicustom/PointingFinger';
import { squash } from '#game/uicustom/squash';

const POP_IN = [
  [1.07, 0.93],
  [0.98, 1.02],
  [1, 1],
] as const;
const POP_IN_MS = 300;

/** A burst of coins out of a node. */
export function showMoneyEffect(target: Box | null | undefined, count = 10, flyHeight = 100): void {
  if (target) CoinEffect.createCoins(target, count, flyHeight);
}

/** Brings in a control that the player gets to know now: it grows from nothing and swings to rest. */
export function showScaleBig(node: Box): void {
  const rest = [node.scaleX, node.scaleY] as const;
  // Around its middle, whatever point it is placed by.
  if (node.scaleX === 1 && node.scaleY === 1) node.origin.set(node.width / 2, node.height / 2);
  node.scale.set(0);
  node.visible = true;
  clock.after(POP_IN_MS, () => void squash(node, POP_IN, POP_IN_MS, rest), node);
}

/** Counts a number up or down to its new value. */
export function roleNumFontClip(clip: Digits, target: number, delay = 0, duration = 2000): void {
  const count = { value: Number.parseInt(String(clip.value), 10) || 0 };
  const show = () => {
    clip.value = Math.floor(count.value);
  };
  void clock.tween(count, { value: target }, { ms: duration, delay, owner: clip, onUpdate: show });
}

/** Points at the middle of the host node, or at its anchor point, until the player presses the click node. */
export function addFingerGuide(clickNode: Box | null | undefined, hostNode: Box | null | undefined): void {
  if (!clickNode || !hostNode) return;
  const { anchorX, anchorY, width, height } = hostNode;
  const isAnchored = anchorX !== 0 || anchorY !== 0;
  const finger = new PointingFinger({
    x: width * (isAnchored ? anchorX : 0.5),
    y: height * (isAnchored ? anchorY : 0.5),
    scale: 0.6,
    // From below: rows that are pointed at stand at the top of their list.
    hand: 'up',
  });
  hostNode.addChild(finger);
  const undo = clickNode.onPress(() => {
    undo();
    if (!finger.destroyed) finger.destroy();
  });
}
