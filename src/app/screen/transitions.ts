import { type Box, clock, ease } from '#engine';
import { ScreenAdapter } from './ScreenAdapter';
import { ScreenId } from './ScreenId';

const FADE_MS = 400;
const SHRINK_MS = 600;
const SMALLEST_SCALE = 0.1;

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
  if (OPEN_AT_ONCE.has(id)) {
    onOpened?.();
    return;
  }
  root.alpha = 0;
  clock.tween(root, { alpha: 1 }, { ms: FADE_MS, onEnd: onOpened ?? undefined });
}

export function playClose(id: ScreenId, root: Box, onClosed: () => void): void {
  stopTransition(root);
  if (CLOSE_AT_ONCE.has(id)) onClosed();
  else if (CLOSE_SHRINKING.has(id)) shrink(root, onClosed);
  else clock.tween(root, { alpha: 0 }, { ms: FADE_MS, onEnd: onClosed });
}

/** Ends a transition half-way, so that another one can follow. */
export function stopTransition(root: Box): void {
  clock.cancel(root);
  clock.cancel(root.scale);
}

function shrink(root: Box, onClosed: () => void): void {
  const { screenWidth, screenHeight } = ScreenAdapter.ins;
  root.anchorX = root.anchorY = 0.5;
  root.position.set(screenWidth / 2, screenHeight / 2);
  clock.tween(
    root.scale,
    { x: SMALLEST_SCALE, y: SMALLEST_SCALE },
    { ms: SHRINK_MS, ease: ease.cubicOut, onEnd: onClosed },
  );
}
