import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import type { OpenArguments } from '#app/screen/ScreenViews';
import { UIManager } from '#app/screen/UIManager';
import { HomeController } from '#game/module/home/HomeController';
import { TurntableController } from '#game/module/turntable/TurntableController';
import { DailyTabType } from '#protocol/enums/DailyTabType';
import { ownPlayer } from '#session/ownPlayer';
import { ClothesTipsItemUI } from '#ui/skin/clothes/ClothesTipsItemUI';
import { ClothesTipType } from '../ClothesTipType';

export interface ClothesHint {
  type: ClothesTipType;
  text: string;
}

/** One source of clothes chips, and the way there. */
export class ClothesTipsItem extends ClothesTipsItemUI.Base {
  private type?: ClothesTipType;

  constructor() {
    super();
    this.btnGo.onTap(() => this.go());
  }

  show({ type, text }: ClothesHint, index: number): void {
    this.type = type;
    this.labDesc.text = `${index + 1}.${text}`;
  }

  private go(): void {
    switch (this.type) {
      case ClothesTipType.Turntable: {
        const turns = ownPlayer().getTurnNum();
        const isUsedUp = turns >= TurntableController.getInstance().getModel().getMaxTurnNum();
        if (isUsedUp) GameUtil.flyTipsByKey(TextId.noSpinsLeftToday);
        else leaveFor(ScreenId.TurnTable, false);
        break;
      }
      case ClothesTipType.Teacher:
        if (HomeController.getInstance().getModel().getIsInSpeedUpTime())
          GameUtil.flyTipsByKey(TextId.teacherAlreadyHired);
        else leaveFor(ScreenId.StudySpeedUp, true);
        break;
      case ClothesTipType.DailyInvite:
        leaveFor(ScreenId.Daily, true, DailyTabType.Invite);
        break;
    }
  }
}

/** Another screen takes the place of the wardrobe, with the home's controls or without them. */
function leaveFor<Id extends ScreenId>(screen: Id, withHome: boolean, ...args: OpenArguments<Id>): void {
  const screens = UIManager.getInstance();
  screens.close(ScreenId.ClothesTips);
  screens.close(ScreenId.Clothes, withHome);
  screens.open(screen, null, ...args);
}
