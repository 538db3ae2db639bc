import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { tr } from '#app/language/tr';
import { baseOf } from '#engine';
import { piecePictures } from '#game/module/activity/runtime/FragmentNine';
import { PlatformManager } from '#platform/PlatformManager';
import { WEEKEND_PUZZLE_CHIPS } from '#protocol/constants';
import { AdReason } from '#protocol/enums/AdReason';
import { WeekendRewardState } from '#protocol/enums/WeekendRewardState';
import { WeekendChipUI } from '#ui/skin/weekend/WeekendChipUI';
import { WeekendController } from '../WeekendController';

const { CanReceive, Limit, Process, Received } = WeekendRewardState;

/** A photo of which each outing at the weekend brings a piece. */
export class WeekendChipPage extends baseOf(() => WeekendChipUI) {
  constructor() {
    super();
    this.btnGet.onTap(() => this.onBtnGet());
    this.showState();
    listenWhileThere(this, () => this.showState(), EventName.WEEKEND_PUZZLE_UPDATE, EventName.UPDATE_ADV_JUMP);
  }

  private get model() {
    return WeekendController.getInstance().getModel();
  }

  private showState(): void {
    const state = this.model.getWeekendPuzzleState();
    const puzzle = this.model.getShownPuzzle();
    if (!puzzle) return;
    const isDone = state === Received || state === Limit;
    const held = this.model.getWeekendPuzzleInfoById(puzzle.event_friends_id);
    this.img.skin = `circleImg/${puzzle.img_puzzle}`;
    this.listFragment.render = (cell, picture, index) => {
      const isHeld = isDone || held.includes(index + 1);
      cell.imgFragment.skin = isHeld ? picture : '';
      cell.imgK.visible = isHeld;
    };
    this.listFragment.items = piecePictures(puzzle);

    const { imgAd, imgGet, labGet } = this.btnGet;
    this.imgTips.visible = state === Process;
    this.labLimit.visible = state === Limit;
    this.btnGet.visible = state !== Limit;
    this.btnGet.tone = state === CanReceive ? 'violet' : 'grey';
    imgAd.visible = state === CanReceive;
    imgAd.skin = GameUtil.getAdUrlByPlatform();
    imgGet.visible = state !== Received;
    labGet.visible = state === Received;
  }

  private onBtnGet(): void {
    const puzzle = this.model.getCurWeekendPuzzle();
    const state = this.model.getWeekendPuzzleState();
    if (!puzzle || state === Received) return;
    if (state === Process) {
      const missing = WEEKEND_PUZZLE_CHIPS - this.model.getWeekendPuzzleInfoById(puzzle.event_friends_id).length;
      GameUtil.flyTips(StringUtil.getInstance().getStringFormat(tr('还差{0}块，下次外出再找找！'), missing));
      return;
    }
    const fetch = () => WeekendController.getInstance().getMsg().reqWeekChip(puzzle.id);
    PlatformManager.getInstance().getSdk().splittingProcess(AdReason.WeekendPuzzle, fetch);
  }
}
