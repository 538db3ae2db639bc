import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { clock, ease, type Image } from '#engine';
import { PlatformManager } from '#platform/PlatformManager';
import type { DailyHolidayUI } from '#ui/skin/daily/DailyHolidayUI';
import { ActivityController } from '../ActivityController';
import { holidayLooks } from '../holidayLooks';

type Board = InstanceType<typeof DailyHolidayUI.Base>;

const TIPS: readonly TextId[] = [TextId.finishBeforeEventEnds, TextId.onePuzzleADay];
const COLUMNS = 3;
/** From one row of photos to the next. */
const ROW = 167;
/** Of the board without photos. */
const HEIGHT = 399;
const SWING = { ms: 1200, ease: ease.sineInOut, times: Number.POSITIVE_INFINITY, yoyo: true };

/** Hangs a photo for each day of the holiday on the board. */
export function showHoliday(board: Board): void {
  const activity = ActivityController.getInstance();
  const model = activity.getModel();
  const photos = model.getPhotos();
  board.img.skin = holidayLooks[model.getCurActivity()].picture;
  board.red.visible = PlatformManager.getInstance().getSdk().haveRedPacket;
  board.labTips.text = GameUtil.getDictionaryByKey(GameUtil.getRandomElementFromArr(TIPS));
  board.listActivity.render = (cell, photo) => cell.init(photo);
  board.listActivity.items = photos;
  shorten(board, photos.length);
  for (const hanging of [board.hangingLeft, board.hangingRight]) {
    hanging.angle = -4;
    void clock.tween<Image>(hanging, { angle: 4 }, SWING);
  }
  // The holiday may have begun since the player came.
  if (!model.knowsPhotos()) activity.reqActivityData();
}

/** Some holidays are short. The cat comes where a place is free. */
function shorten({ ground, cat }: Board, photos: number): void {
  ground.resize(ground.width, HEIGHT + Math.ceil(photos / COLUMNS) * ROW);
  cat.visible = photos % COLUMNS > 0;
  cat.y = ground.height - 188;
}
