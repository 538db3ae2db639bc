import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { configValue } from '#app/config/configValue';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { PlatformManager } from '#platform/PlatformManager';
import { showBanner } from '#platform/showBanner';
import { AdReason } from '#protocol/enums/AdReason';
import { NpcRestoreType } from '#protocol/enums/NpcRestoreType';
import { NpcRestoreUI } from '#ui/skin/npc/NpcRestoreUI';
import { NpcController } from './NpcController';

/** More action points for a film, a few times a day. */
export class NpcRestoreView extends BaseView<typeof NpcRestoreUI> {
  constructor(layer: UILayer) {
    super(layer, NpcRestoreUI);
  }

  override initUI(): void {
    super.initUI();
    const { boxAdvert, lblDesc, btnClose } = this.ui.MIDDLE_CENTER.boxPanel;
    this.closeBy(btnClose);
    boxAdvert.fontEnergy2.value = configValue(56, 'data2', 5);
    lblDesc.text = StringUtil.getInstance().getStringFormatByKey(
      TextId.actionPointsPerDay,
      configValue(55, 'data2', 5),
    );
    this.whileOpen(boxAdvert.btnRestore2.onTap(() => this.restore()));
    this.whileOpen(showBanner(true, 12));
  }

  private restore(): void {
    const npc = NpcController.getInstance();
    if (npc.checkRestore()) {
      GameUtil.flyTipsByKey(TextId.noActionPointsLeftToday);
      return;
    }
    const add = () => npc.getMsg().addMod(NpcRestoreType.VIDEO);
    PlatformManager.getInstance().getSdk().splittingProcess(AdReason.RESTORE, add);
  }
}
