import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { PlatformManager } from '#platform/PlatformManager';
import { AdReason } from '#protocol/enums/AdReason';
import { ownPlayer } from '#session/ownPlayer';
import { PetFindUI } from '#ui/skin/pet/PetFindUI';
import { PetController } from './PetController';

const NAME_WIDTH = 10;

/** Calls the cat back home. */
export class PetFindView extends BaseView<typeof PetFindUI> {
  constructor(layer: UILayer) {
    super(layer, PetFindUI);
    this.setResources(['pet.json']);
  }

  private get panel() {
    return this.ui.MIDDLE_CENTER.boxPanel.panel;
  }

  override initUI(): void {
    super.initUI();
    const { dic1, btnBuy, btnShare, imgPet } = this.panel;
    const find = (pays: boolean) => EventCenter.event(EventName.PET_SEND_FIND, pays);
    const search = () =>
      PlatformManager.getInstance()
        .getSdk()
        .splittingProcess(AdReason.FindCat, () => find(false));
    dic1.text = GameUtil.getDictionaryByKey(TextId.contactPerson);
    btnBuy.text = GameUtil.getDictionaryByKey(TextId.findCat);
    btnShare.text = GameUtil.getDictionaryByKey(TextId.findCatFree);
    void imgPet.show({ role: 'cat.ani', motion: 'maodaha' });
    this.whileOpen(this.ui.MIDDLE_CENTER.boxPanel.btnClose.onTap(() => this.leave()));
    this.whileOpen(btnBuy.onTap(() => find(true)));
    this.whileOpen(btnShare.onTap(search));
    // After a new login, too: it may have been found without an answer.
    this.listen([EventName.PET_UPDATE_FIND, EventName.PET_SHOW_MODEL], () => this.leaveOnceFound());
  }

  override open(): void {
    const { labNum, lblName } = this.panel;
    const name = ownPlayer().getName();
    labNum.text = GameUtil.convertNum(PetController.getInstance().getModel().getPetInfo()?.search_cost ?? 0);
    lblName.text = StringUtil.getInstance().getNewName(name, NAME_WIDTH) || tr('家长');
  }

  private leaveOnceFound(): void {
    if (PetController.getInstance().getModel().getIsInHome()) this.leave();
  }

  private leave(): void {
    UIManager.getInstance().close(ScreenId.PetFind);
  }
}
