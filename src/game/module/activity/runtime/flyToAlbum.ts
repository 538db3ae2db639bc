import type { BaseView } from '#app/screen/BaseView';
import { UIManager } from '#app/screen/UIManager';
import { clock, type View } from '#engine';
import type { FragmentRewardUI } from '#ui/skin/activity/FragmentRewardUI';

const FLIGHT_MS = 500;

/** The new piece joins the others while its screen fades. */
export function flyToAlbum(screen: BaseView, { MIDDLE_CENTER, TOP_CENTER }: View<typeof FragmentRewardUI>): void {
  const { imgReward, imgShadow } = MIDDLE_CENTER;
  const { x, y } = MIDDLE_CENTER.toLocal(TOP_CENTER.sp.localToStage(0, 0));
  imgShadow.visible = false;
  void clock.tween(imgReward, { x, y, scaleX: 0.3, scaleY: 0.3 }, { ms: FLIGHT_MS });
  UIManager.getInstance().closeView(screen);
}
