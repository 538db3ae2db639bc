/*
 * Offers the five themes as buttons and passes the chosen one to the battle director, which stores
 * it and goes on with the round. The view keeps no choice of its own.
 */
import { GameUtil } from '#app/common/GameUtil';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { UIManager } from '#app/screen/UIManager';
import { AttrType } from '#protocol/enums/AttrType';
import { BattleSelectAttrUI } from '#ui/skin/battle/BattleSelectAttrUI';
import { BattleController } from './BattleController';

/** The player says what the battle is about from now on. There is no other way out. */
export class BattleSelectAttrView extends BaseView<typeof BattleSelectAttrUI> {
  constructor(layer: UILayer) {
    super(layer, BattleSelectAttrUI);
  }

  override initUI(): void {
    super.initUI();
    const { dic1, btn0, btn1, btn2, btn3, btn4 } = this.ui.MIDDLE_CENTER.boxPanel;
    dic1.text = GameUtil.getDictionaryByKey(TextId.chooseBattleTheme);
    this.whileOpen(btn0.onTap(() => this.onClickAttr(AttrType.Morality)));
    this.whileOpen(btn1.onTap(() => this.onClickAttr(AttrType.Wisdom)));
    this.whileOpen(btn2.onTap(() => this.onClickAttr(AttrType.Physical)));
    this.whileOpen(btn3.onTap(() => this.onClickAttr(AttrType.Taste)));
    this.whileOpen(btn4.onTap(() => this.onClickAttr(AttrType.Labour)));
  }

  override open(): void {
    this.ui.ani1.play();
  }

  /**
   * The director takes a theme only while it waits for one. If automatic play has chosen in the
   * meantime, the tap changes nothing in the battle and just closes the view. Otherwise the new
   * theme is set and announced before the view closes.
   */
  private onClickAttr(attr: AttrType): void {
    BattleController.getInstance().getBattleDirector().onChangeAttr(attr);
    UIManager.getInstance().closeView(this);
  }
}
