import { AlphaFilter } from 'pixi.js';
import { type Box, clock, drawWhenReady, ease, stage } from '#engine';
import { afterDrawing } from './afterDrawing';
import { cover, deafen } from './deafen';
import { ScreenAdapter } from './ScreenAdapter';
import { ScreenId } from './ScreenId';

const FADE_MS = 400;
const SHRINK_MS = 600;
const SMALLEST_SCALE = 0.1;
/** What lies over a screen while it fades out. */
const PANE = 'closingPane';

/** Screens that appear at once; all others fade in. */
const OPEN_AT_ONCE = new Set([
  ScreenId.Loading,
  ScreenId.GuideWelcome,
  ScreenId.BattleCrit,
  ScreenId.ShotSave,
  ScreenId.FriendLoading,
  ScreenId.Mall,
]);

/** Screens that vanish at once; all others fade out. */
const CLOSE_AT_ONCE = new Set([
  ScreenId.Offline,
  ScreenId.CircleImgDetail,
  ScreenId.Story,
  ScreenId.GuideWelcome,
  ScreenId.GuideWordAndGesture,
  ScreenId.CardReward,
  ScreenId.BattleSelectCard,
  ScreenId.BattleCrit,
  ScreenId.Circle,
  ScreenId.ShotSave,
  ScreenId.Upgrade,
  ScreenId.Setting,
  ScreenId.Restart,
  ScreenId.ActivityComplete,
  ScreenId.ExaminationWelcome,
  ScreenId.Examination,
  ScreenId.NormalStory,
  ScreenId.EnergyReward,
  ScreenId.GuideStory,
  ScreenId.RedPacketVisit,
]);

/** Screens that shrink away instead. */
const CLOSE_SHRINKING = new Set([ScreenId.NpcRewardTips]);

export function playOpen(id: ScreenId, root: Box, onOpened?: (() => void) | null): void {
  deafen(root);
  if (OPEN_AT_ONCE.has(id)) {
    onOpened?.();
    return;
  }
  root.filters = [veilOf(0)];
  drawWhenReady(root);
  afterDrawing(root, () => fade(root, 0, 1, onOpened));
}

export function playClose(id: ScreenId, root: Box, onClosed: () => void): void {
  const seen = (root.filters?.[0] as AlphaFilter | undefined)?.alpha ?? 1;
  stopTransition(root);
  const isShrinking = CLOSE_SHRINKING.has(id);
  if (isShrinking || CLOSE_AT_ONCE.has(id)) {
    if (isShrinking) shrink(root, onClosed);
    else onClosed();
    deafen(stage.root);
  } else {
    // A finger that taps twice would do, and pay, everything twice.
    cover(root, PANE);
    fade(root, seen, 0, onClosed);
  }
}

/** Ends a transition half-way, so that another one can follow. */
export function stopTransition(root: Box): void {
  clock.cancel(root);
  clock.cancel(root.scale);
  root.filters = [];
  root.culled = false;
  root.interactiveChildren = true;
  root.getChildByLabel(PANE)?.destroy();
}

/** As sharp as the screen, also while nothing is seen of it yet: so all of them share one picture in memory. */
const veilOf = (alpha: number) => new AlphaFilter({ alpha, resolution: 'inherit', antialias: 'inherit' });

/** The screen fades as one picture. With an alpha of its own each part would let shine through what lies under it. */
function fade(root: Box, from: number, to: number, onEnd?: (() => void) | null): void {
  const veil = veilOf(from);
  const unveil = () => {
    root.filters = [];
    onEnd?.();
  };
  root.filters = [veil];
  clock.tween(veil, { alpha: to }, { ms: FADE_MS, owner: root, onEnd: unveil });
}

/** What the screen had covered can be tapped before it has gone. */
function shrink(root: Box, onClosed: () => void): void {
  const { screenWidth, screenHeight } = ScreenAdapter.ins;
  root.interactiveChildren = false;
  root.anchorX = root.anchorY = 0.5;
  root.position.set(screenWidth / 2, screenHeight / 2);
  clock.tween(
    root.scale,
    { x: SMALLEST_SCALE, y: SMALLEST_SCALE },
    { ms: SHRINK_MS, ease: ease.cubicOut, onEnd: onClosed },
  );
}
