import { Singleton } from '#app/base/Singleton';
import { TimeFormatter } from '#app/common/TimeFormatter';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import type { OpenArguments } from '#app/screen/ScreenViews';
import { UIManager } from '#app/screen/UIManager';
import { DecorationController } from '#game/module/decoration/DecorationController';
import { DecorationPage } from '#protocol/enums/DecorationPage';
import { MainTaskType } from '#protocol/enums/MainTaskType';
import { StudyBuildState } from '#protocol/enums/StudyBuildState';

const open = <Id extends ScreenId>(screen: Id, ...args: OpenArguments<Id>) =>
  UIManager.getInstance().open(screen, null, ...args);

/** Opens the screen about one study item, if the tables know it, with a finger on its button. */
function openStudyItem(screen: ScreenId.StudyDetail | ScreenId.StudyUse, key: number): void {
  const item = ConfigManager.getInstance().getDataByType(ConfigTable.DECORATE_TRAIN_TYPE, 'build_id', key);
  if (item) open(screen, item, true);
}

/** Where each kind of task is done; `key` names the piece of furniture, the way to earn, the study item or the gift. */
const ways: Readonly<Record<MainTaskType, (key: number) => void>> = {
  [MainTaskType.BUY_ROOM]: (key) => {
    DecorationController.getInstance().getModel().setPageIndex(DecorationPage.Bedroom);
    open(ScreenId.Decoration, key);
  },
  [MainTaskType.WORK_LV]: (key) => {
    EventCenter.event(EventName.HomeUIHide);
    open(ScreenId.Working, key);
  },
  [MainTaskType.BUY_STUDY]: (key) => openStudyItem(ScreenId.StudyDetail, key),
  [MainTaskType.USE_STUDY]: (key) => {
    // Whoever has none that can still be used has to buy one first.
    const state = DecorationController.getInstance().getModel().getStudyBuildIsHave(key);
    openStudyItem(state === StudyBuildState.CanBuy ? ScreenId.StudyDetail : ScreenId.StudyUse, key);
  },
  [MainTaskType.PK_TIMES]: () => open(ScreenId.Pk, true, true),
  [MainTaskType.CIRCLE_LIKE]: () => open(ScreenId.Circle, 1),
  [MainTaskType.CIRCLE_COMMENT]: () => open(ScreenId.Circle, 2),
  [MainTaskType.TURNTABLE_TIMES]: () => {
    const isWeekend = TimeFormatter.getInstance().getIsWeekendBySecond();
    open(isWeekend ? ScreenId.NewTurnTable : ScreenId.TurnTable, false, true);
  },
  [MainTaskType.BUY_GIFT]: (key) => {
    const gift = ConfigManager.getInstance().getDataByType(ConfigTable.GIFT_TYPE, 'build_id', key);
    if (gift) open(ScreenId.GiftDetail, gift, true);
  },
  [MainTaskType.CHANGE_CLOTHES]: () => {
    EventCenter.event(EventName.HomeUIHide);
    open(ScreenId.Clothes);
  },
  [MainTaskType.SEND_ADD_FRIEND]: () => open(ScreenId.FriendIndexLayer, true),
};

/** Takes the player to where a task is done. */
export class MainTaskNavigator extends Singleton {
  openView1(type: MainTaskType, key: number): void {
    ways[type](key);
  }
}
