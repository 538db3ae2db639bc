import { GameUtil } from '#app/common/GameUtil';
import { ComTipsView } from '#app/dialog/ComTipsView';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { CramController } from '#game/module/cram/CramController';
import { OutController } from '#game/module/out/OutController';
import { EnergyState } from '#protocol/enums/EnergyState';
import { BedBtnFloatUI } from '#ui/skin/room/BedBtnFloatUI';
import { HomeController } from '../HomeController';

/** Puts the child to bed, or wakes it. */
export class BedBtnFloat extends BedBtnFloatUI.Base {
  constructor() {
    super();
    this.btnBed.onTap(() => (this.home.getIsInRest() === EnergyState.No ? this.offerRest() : this.offerWaking()));
  }

  private offerRest(): void {
    const busy = this.busyText();
    if (busy) GameUtil.flyTipsByKey(busy);
    else UIManager.getInstance().open(ScreenId.EnergyTips);
  }

  private busyText(): TextId | undefined {
    if (this.home.getIsInStudy()) return TextId.noRestWhileStudying;
    if (OutController.getInstance().getModel().getIsInOut()) return TextId.noRestWhileOut;
    return CramController.getInstance().getModel().getIsInCram() ? TextId.noSleepDuringClass : undefined;
  }

  private offerWaking(): void {
    const wake = () => HomeController.getInstance().sysEnergyState(EnergyState.No);
    GameUtil.showAlertByKey(ComTipsView.CANCEL, TextId.wakeHimUp, wake, null, null, false, false, true);
  }

  private get home() {
    return HomeController.getInstance().getModel();
  }
}
