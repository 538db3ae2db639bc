import type { BaseView } from '#app/screen/BaseView';
import { UIManager } from '#app/screen/UIManager';
import { clock, findNode, type View } from '#engine';
import type { FragmentRewardUI } from '#ui/skin/activity/FragmentRewardUI';

const FLIGHT_MS = 500;

/** The new piece joins the others while its screen fades: it flies to the button at home that leads to them. */
export function flyToAlbum(screen: BaseView, ui: View<typeof FragmentRewardUI>, button: string): void {
  const { MIDDLE_CENTER, TOP_CENTER } = ui;
  const { imgReward, imgShadow } = MIDDLE_CENTER;
  const goal = findNode(`Home > ${button}`);
  const place = goal?.visible ? goal.localToStage(goal.width / 2, goal.height / 2) : TOP_CENTER.sp.localToStage(0, 0);
  const { x, y } = MIDDLE_CENTER.toLocal(place);
  imgShadow.visible = false;
  void clock.tween(imgReward, { x, y, scaleX: 0.3, scaleY: 0.3 }, { ms: FLIGHT_MS });
  UIManager.getInstance().closeView(screen);
}
