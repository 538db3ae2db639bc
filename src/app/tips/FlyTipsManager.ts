import { Singleton } from '#app/base/Singleton';
import { StringUtil } from '#app/common/StringUtil';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { ScreenId } from '#app/screen/ScreenId';
import { clock, stage, type View } from '#engine';
import type { PlatformManager } from '#platform/PlatformManager';
import { FlyTipsItemUI } from '#ui/skin/tips/FlyTipsItemUI';
import { TipsFollowUI } from '#ui/skin/tips/TipsFollowUI';
import { writeToast } from './writeToast';

type Toast = View<typeof FlyTipsItemUI>;

const FADE_MS = 500;
const LIFE_MS = 3000;
/** A toast appears here above the middle of the screen and rises to its place. */
const START_RISE = 100;
const RISE = 120;
/** The host's menu button has room for the bubble's tail on these screens. */
const FOLLOW_SCREENS: readonly ScreenId[] = [ScreenId.Invite, ScreenId.Offline, ScreenId.Out];

/** Short messages that rise in the middle of the screen, stand above each other and fade. */
export class FlyTipsManager extends Singleton {
  private readonly labelPools: Toast[] = [];
  /** On the screen, the newest first. */
  private readonly labels: Toast[] = [];
  /** How far below their usual place they stand, for each screen that shows something there. */
  private readonly drops: number[] = [];
  private v_follow: View<typeof TipsFollowUI> | undefined;

  showTips(html: string | null | undefined): void {
    if (StringUtil.getInstance().isNullOrEmpty(html)) return;
    const toast = this.labelPools.pop() ?? FlyTipsItemUI.build();
    this.write(toast, html as string);

    const { uiScale, screenWidth, screenHeight } = ScreenAdapter.ins;
    toast.place({ x: screenWidth / 2, y: screenHeight / 2 - START_RISE + this.drop, scale: uiScale, alpha: 0 });
    stage.root.addChild(toast);
    this.labels.unshift(toast);

    // Both fades move the same property, one after the other.
    void clock.tween(toast, { alpha: 1 }, { ms: FADE_MS, add: true });
    void clock.tween(toast, { alpha: -1 }, { ms: FADE_MS, delay: LIFE_MS - FADE_MS, add: true });
    clock.after(LIFE_MS, () => this.remove(toast), toast);
    this.restack();
  }

  /** Has toasts stand lower, where they hide nothing of what the player has just got, until the returned call. */
  makeRoom(drop: number): () => void {
    this.drops.push(drop);
    this.restack();
    return () => void this.drops.splice(this.drops.indexOf(drop), 1);
  }

  private get drop(): number {
    return (this.drops.at(-1) ?? 0) * ScreenAdapter.ins.uiScale;
  }

  private write(toast: Toast, html: string): void {
    const size = writeToast(toast.imgBg.htmlContent, html);
    toast.place(size);
    toast.imgBg.place(size);
  }

  /** Moves every toast up to stand on the newer ones. */
  private restack(): void {
    let y = ScreenAdapter.ins.screenHeight / 2 - RISE + this.drop;
    for (const [i, toast] of this.labels.entries()) {
      const newer = this.labels[i - 1];
      if (newer) y -= ((newer.height + toast.height) / 2) * toast.scaleY;
      void clock.tween(toast, { y }, { ms: FADE_MS });
    }
  }

  private remove(toast: Toast): void {
    clock.cancel(toast);
    toast.removeFromParent();
    this.labels.splice(this.labels.indexOf(toast), 1);
    this.labelPools.push(toast);
  }

  /** Asks players of hosts with followers to follow the game, beside the host's menu button. */
  onShowTipsFollow(screen: ScreenId, host: PlatformManager): void {
    if (!FOLLOW_SCREENS.includes(screen) || host.getIsFollow()) return;
    const menu = host.getMenuButtonBoundingClientRect();
    const hostWindow = host.getSystemInfo();
    if (!menu || !hostWindow) return;
    this.v_follow ??= TipsFollowUI.build();
    const { uiScale, screenWidth, screenHeight } = ScreenAdapter.ins;
    this.v_follow.place({
      x: (menu.left * screenWidth) / hostWindow.windowWidth - this.v_follow.width * uiScale,
      y: (menu.top * screenHeight) / hostWindow.windowHeight - 10,
      scale: uiScale,
    });
    stage.root.addChild(this.v_follow);
  }

  onHideTipsFollow(): void {
    this.v_follow?.removeFromParent();
  }
}
