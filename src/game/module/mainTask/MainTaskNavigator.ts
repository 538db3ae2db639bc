import { Singleton } from '#app/base/Singleton';
import { TimeFormatter } from '#app/common/TimeFormatter';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { DecorationController } from '#game/module/decoration/DecorationController';
import { DecorationPage } from '#protocol/enums/DecorationPage';
import { MainTaskType } from '#protocol/enums/MainTaskType';
import { StudyBuildState } from '#protocol/enums/StudyBuildState';

const open = (screen: ScreenId, ...args: unknown[]) => UIManager.getInstance().open(screen, null, ...args);

/** Opens a screen about one thing, if the tables know it, with a finger on its button. */
function openWith(screen: ScreenId, row: object | null): void {
  if (row) open(screen, row, true);
}

const rowOfBuild = (table: 'decorate_train_type' | 'gift_type', buildId: number) =>
  ConfigManager.getInstance().getDataByType(table, 'build_id', buildId);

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
  [MainTaskType.BUY_STUDY]: (key) => openWith(ScreenId.StudyDetail, rowOfBuild(ConfigTable.DECORATE_TRAIN_TYPE, key)),
  [MainTaskType.USE_STUDY]: (key) => {
    // Whoever has none that can still be used has to buy one first.
    const state = DecorationController.getInstance().getModel().getStudyBuildIsHave(key);
    const screen = state === StudyBuildState.CanBuy ? ScreenId.StudyDetail : ScreenId.StudyUse;
    openWith(screen, rowOfBuild(ConfigTable.DECORATE_TRAIN_TYPE, key));
  },
  [MainTaskType.PK_TIMES]: () => open(ScreenId.Pk, true, true),
  [MainTaskType.CIRCLE_LIKE]: () => open(ScreenId.Circle, 1),
  [MainTaskType.CIRCLE_COMMENT]: () => open(ScreenId.Circle, 2),
  [MainTaskType.TURNTABLE_TIMES]: () => {
    const isWeekend = TimeFormatter.getInstance().getIsWeekendBySecond();
    open(isWeekend ? ScreenId.NewTurnTable : ScreenId.TurnTable, false, true);
  },
  [MainTaskType.BUY_GIFT]: (key) => openWith(ScreenId.GiftDetail, rowOfBuild(ConfigTable.GIFT_TYPE, key)),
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
