import { TimeFormatter } from '#app/common/TimeFormatter';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { GuideActionId } from '#app/guide/GuideActionId';
import { tr } from '#app/language/tr';
import { ScreenId } from '#app/screen/ScreenId';
import { openOverHome, unlock } from '#game/module/home/runtime/homeButton';
import { TurnBtnState } from '#protocol/enums/TurnBtnState';
import { RoundButton } from '#ui/kit';
import { HomeTreasureUI, HomeTurntableUI } from '#ui/skin/home/homeButtons';
import { TurntableController } from '../TurntableController';

/** The way to the wheel, at weekends to the treasure; there while a turn is left. */
export class HomeTurntable extends RoundButton {
  constructor() {
    super(HomeTurntableUI);
    const screen = () => (isWeekend() ? ScreenId.NewTurnTable : ScreenId.TurnTable);
    unlock(this, {
      action: GuideActionId.ShowTurntable,
      onIntroduced: () => openOverHome(screen(), true),
    });
    this.showState();
    listenWhileThere(this, () => this.showState(), EventName.UpdateTurnNum);
    this.onTap(() => openOverHome(screen()));
  }

  private showState(): void {
    const { icon = '', text = '', tint = 'honey' } = isWeekend() ? HomeTreasureUI : HomeTurntableUI;
    this.icon = icon;
    this.text = tr(text);
    this.face = tint;
    const wheel = TurntableController.getInstance().getModel();
    this.visible = wheel.checkTurnIsNeedShow();
    this.dot.visible = wheel.nextTurn === TurnBtnState.Free;
  }
}

const isWeekend = (): boolean => TimeFormatter.getInstance().getIsWeekendBySecond();
