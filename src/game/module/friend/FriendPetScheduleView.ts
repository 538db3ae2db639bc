import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { FriendPetScheduleUI } from '#ui/skin/friend/FriendPetScheduleUI';
import { FriendController } from './FriendController';

const SITTING = 'maosi';

/** A friend's cat with everything that one can play with it at its age. */
export class FriendPetScheduleView extends BaseView<typeof FriendPetScheduleUI> {
  constructor(layer: UILayer) {
    super(layer, FriendPetScheduleUI);
    this.setResources(['pet.json']);
  }

  private get panel() {
    return this.ui.MIDDLE_CENTER.boxPanel.panel;
  }

  private get plays() {
    return ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.CAT_INTER) ?? [];
  }

  override initUI(): void {
    super.initUI();
    this.panel.dic1.text = GameUtil.getDictionaryByKey(TextId.pleaseMindMyCat);
    this.closeBy(this.ui.bgMask, this.ui.MIDDLE_CENTER.boxPanel.btnClose);
    this.listen(EventName.PET_UPDATE_ACTION, (id: number) => this.showAction(id));
  }

  override open(): void {
    const stage = FriendController.getInstance().getFriendUserinfo()?.getStage();
    this.panel.list.items = this.plays.filter(({ stage_id }) => stage_id === stage);
    void this.panel.cat.show({ role: 'cat.ani', motion: SITTING });
  }

  private showAction(id: number): void {
    const play = this.plays.find((row) => row.id === id);
    if (play) void this.panel.cat.show({ role: 'cat.ani', motion: play.img_inter });
  }
}
