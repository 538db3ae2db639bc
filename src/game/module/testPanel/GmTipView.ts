import { GameUtil } from '#app/common/GameUtil';
import { ConfigManager } from '#app/config/ConfigManager';
import { ConfigTable } from '#app/config/ConfigTable';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import type { Tables } from '#content/table';
import { HomeController } from '#game/module/home/HomeController';
import { UpgradeController } from '#game/module/upgrade/UpgradeController';
import { ownPlayer } from '#session/ownPlayer';
import { UserController } from '#session/UserController';
import { FastTipsUI } from '#ui/skin/testPanel/FastTipsUI';
import { runTestCommand } from './testCommands';

/** What the list of goods offers, by name, in its order. */
const REWARD_INFO = {
  None: 0,
  MONEY: 8888,
  POWER: 8890,
  FLOWER: 8891,
  DE: 8892,
  ZHI: 8893,
  TI: 8894,
  MEI: 8895,
  LAO: 8896,
  BUFF: 8897,
  ClothingChip: 8901,
  ENERGY: 8903,
  MOD: 8912,
  ADV_JUMP: 8913,
};

/** Lets testers have what they need: goods, days of life, another stage, any motion of the child. */
export class GmTipView extends BaseView<typeof FastTipsUI> {
  private cbActions: readonly Tables['motion_type'][] = [];

  constructor(layer: UILayer) {
    super(layer, FastTipsUI);
  }

  override initUI(): void {
    super.initUI();
    const { btnClose, btnAddExp, btnAddMax, btnTips, labTips, txtInput, cbAction, cbAttr } = this.ui.MIDDLE_CENTER;
    this.closeBy(btnClose);
    this.whileOpen(btnAddExp.onTap(() => this.onBtnAddExp()));
    this.whileOpen(btnAddMax.onTap(() => this.onBtnAddMax()));
    this.whileOpen(btnTips.onTap(() => runTestCommand(txtInput.text)));
    this.whileOpen(
      labTips.onTap(() => {
        txtInput.visible = true;
      }),
    );
    this.whileOpen(cbAction.onSelect((index) => this.onCbActionSelect(index)));
    this.whileOpen(cbAttr.onSelect((index) => this.onCbAttrSelect(index)));
    this.listen(EventName.UpdateExp, () => this.updateText());
  }

  override open(): void {
    this.ui.MIDDLE_CENTER.txtInput.visible = false;
    this.updateText();
    this.initActionBox();
    this.ui.MIDDLE_CENTER.cbAttr.labels = Object.keys(REWARD_INFO);
  }

  /** Days that the child can be aged by without reaching the next stage. */
  private get daysLeft(): number {
    return Math.max(0, UpgradeController.getInstance().getModel().getDaysRequiredToUpgradeToTheNextStage() - 1);
  }

  private updateText(): void {
    this.ui.MIDDLE_CENTER.labMax.text = String(this.daysLeft);
  }

  private onBtnAddExp(): void {
    const { text } = this.ui.MIDDLE_CENTER.textExp;
    if (!text) GameUtil.flyTipsByKey(TextId.enterValidNumber);
    else if (Number(text) > this.daysLeft) GameUtil.flyTipsByKey(TextId.numberIsTooLarge);
    else UserController.getInstance().gmAddExp(Number(text));
  }

  private onBtnAddMax(): void {
    if (this.daysLeft > 0) UserController.getInstance().gmAddExp(this.daysLeft);
  }

  private initActionBox(): void {
    const stage = ownPlayer().getStage();
    const motions = ConfigManager.getInstance().getDataByNameFromArray(ConfigTable.MOTION_TYPE);
    if (!motions?.length) {
      console.error('data error');
      return;
    }
    this.cbActions = motions.filter(({ stage_id }) => stage_id === stage);
    this.ui.MIDDLE_CENTER.cbAction.labels = this.cbActions.map(({ name }) => name);
  }

  private onCbActionSelect(index: number): void {
    const motion = this.cbActions[index];
    if (motion) HomeController.getInstance().getRoomDirector().getRoleDirector()?.changeActionTest(motion);
  }

  private onCbAttrSelect(index: number): void {
    const type = Object.values(REWARD_INFO)[index];
    const num = Number.parseInt(this.ui.MIDDLE_CENTER.txVal.text, 10);
    if (type && num) UserController.getInstance().reqAddItem(type, num);
  }
}
