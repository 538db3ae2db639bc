import { TimeFormatter } from '#app/common/TimeFormatter';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { GuideActionId } from '#app/guide/GuideActionId';
import { ScreenId } from '#app/screen/ScreenId';
import { openOverHome, unlock } from '#game/module/home/runtime/homeButton';
import { TurnBtnState } from '#protocol/enums/TurnBtnState';
import { RoundButton } from '#ui/kit';
import { HomeTreasureUI, HomeTurntableUI } from '#ui/skin/home/homeButtons';
import { TurntableController } from '../TurntableController';

/** The way to the wheel, at weekends to the treasure; there while a turn is left. */
export class HomeTurntable extends RoundButton {
  constructor() {
    const isWeekend = () => TimeFormatter.getInstance().getIsWeekendBySecond();
    const screen = () => (isWeekend() ? ScreenId.NewTurnTable : ScreenId.TurnTable);
    const target = screen();
    super(target === ScreenId.NewTurnTable ? HomeTreasureUI : HomeTurntableUI);
    unlock(this, {
      action: GuideActionId.ShowTurntable,
      onIntroduced: () => openOverHome(screen(), true),
    });
    this.showState();
    listenWhileThere(this, () => this.showState(), EventName.UpdateTurnNum);
    this.onTap(() => openOverHome(target));
  }

  private showState(): void {
    const wheel = TurntableController.getInstance().getModel();
    this.visible = wheel.checkTurnIsNeedShow();
    this.dot.visible = wheel.nextTurn === TurnBtnState.Free;
  }
}
