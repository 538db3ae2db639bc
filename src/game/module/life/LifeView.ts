import { GameUtil } from '#app/common/GameUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import type { UILayer } from '#app/layer/UILayers';
import type { ResourceList } from '#app/resource/resourceLists';
import { BaseView } from '#app/screen/BaseView';
import { ScreenAdapter } from '#app/screen/ScreenAdapter';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { clock } from '#engine';
import { CzController } from '#game/module/cz/CzController';
import { PASS_SKU } from '#game/module/cz/czRules';
import { HomeController } from '#game/module/home/HomeController';
import { gradeOf } from '#game/module/home/homeRules';
import { SummaryController } from '#game/module/summary/SummaryController';
import { UpgradeController } from '#game/module/upgrade/UpgradeController';
import { MAX_STAGE } from '#protocol/constants';
import { BuyType } from '#protocol/enums/BuyType';
import { ownPlayer } from '#session/ownPlayer';
import { LifeUI, lifeResources } from '#ui/skin/life/LifeUI';
import { LifeController } from './LifeController';
import { type LifeRow, LifeRowType, targetRow } from './lifeRows';

const SCROLL_MS = 500;

/** The child's marks, from the weakest to the best. */
const GRADES = ['life/rslx_icon_12.png', 'life/rslx_icon_11.png', 'life/rslx_icon_10.png', 'life/rslx_icon_09.png'];

/** The road of his childhood: its tasks and rewards, the way into the next stage, and at last what becomes of him. */
export class LifeView extends BaseView<typeof LifeUI> {
  override readonly fillsScreen = true;
  private rows: readonly LifeRow[] = [];

  constructor(layer: UILayer) {
    super(layer, LifeUI);
  }

  private get model() {
    return LifeController.getInstance().getModel();
  }

  private get road() {
    return this.ui.TOP_CENTER.listLife;
  }

  override getResources(): ResourceList {
    return lifeResources(ownPlayer().getStage());
  }

  override initUI(): void {
    super.initUI();
    const { btnClose, btnSummary, btnTranscript } = this.ui.BOTTOM_CENTER;
    const { boxPass } = this.ui.TOP_CENTER;
    boxPass.dic1.text = GameUtil.getDictionaryByKey(TextId.passExplained);
    this.closeBy(btnClose);
    this.whileOpen(boxPass.btnBuy.onTap(() => this.buyPass()));
    this.whileOpen(btnSummary.onTap(() => this.lookBack()));
    this.whileOpen(btnTranscript.onTap(() => UIManager.getInstance().open(ScreenId.Transcript)));
    this.listen(EventName.UPDATE_CZ_PASS_CHECK, () => this.showPass());
    this.listen(EventName.StorePrices, () => this.showPass());
    this.listen([EventName.LifeTaskRefresh, EventName.UpdateExp], () => this.showRoad());
    this.listen(EventName.GET_LIFE_REWARD, (task) => this.celebrate(task));
  }

  override open(): void {
    this.rows = this.lifeRows();
    this.showPass();
    this.showGrade();
    // The list has its height by the next frame.
    clock.nextFrame(() => this.goToHim(), this);
  }

  override close(isHomeBack = true): void {
    if (isHomeBack) EventCenter.event(EventName.HomeUIShow);
  }

  /** The road goes on under the buttons to the lower edge of the screen. */
  override onResize(): void {
    super.onResize();
    if (this.view) this.road.resize(this.road.width, ScreenAdapter.ins.uiScreenHeight - this.road.y);
  }

  // ---- the road ----

  private lifeRows(): LifeRow[] {
    const stages = Array.from({ length: MAX_STAGE }, (_, index) => index + 1);
    const rows = stages.flatMap((stage_id): LifeRow[] => {
      const tasks = this.model.getLifeTaskCfgByStage(stage_id) ?? [];
      return [
        { type: LifeRowType.STAGE, stage_id, data: this.model.getStageDataByStage(stage_id)! },
        ...tasks.map((data): LifeRow => ({ type: LifeRowType.TASK, stage_id, data })),
        { type: LifeRowType.UPGRADE, stage_id },
      ];
    });
    return [...rows, { type: LifeRowType.WAIT, stage_id: 0 }];
  }

  /** Fills the rows anew and tells where he has got to. */
  private showRoad(): number {
    const target = targetRow(
      this.rows,
      ownPlayer().getStage(),
      ({ id }) => this.model.getLifeTaskInfoByTaskId(id)?.received,
      ownPlayer().getPassCheck() > 0,
    );
    this.road.items = this.rows.map((row, index) => ({ row, isWalked: index <= target, isHere: index === target }));
    return target;
  }

  private goToHim(): void {
    const before = Math.max(0, this.showRoad() - 1);
    // He comes into sight from below.
    this.road.scrollTo(before);
    this.road.scroll = Math.max(0, this.road.scroll - this.road.height);
    this.road.scrollTo(before, SCROLL_MS);
  }

  private celebrate(task: Tables['grow_task']): void {
    const place = this.rows.findIndex((row) => row.type === LifeRowType.TASK && row.data[0]?.number === task.number);
    this.road.cellAt(place)?.itemReward.celebrate(task, this.ui.TOP_LEFT.spFly);
  }

  // ---- the bars above and below ----

  private showPass(): void {
    const { labCaption, btnBuy } = this.ui.TOP_CENTER.boxPass;
    const isOwned = ownPlayer().getPassCheck() > 0;
    const store = CzController.getInstance().getModel();
    const isSold = store.isSold(PASS_SKU);
    labCaption.text =
      isOwned || isSold ? GameUtil.getDictionaryByKey(isOwned ? TextId.passIsOwned : TextId.buyPass) : tr('成才通行证');
    btnBuy.visible = !isOwned && isSold;
    btnBuy.text = store.getPriceBySkuid(PASS_SKU);
    this.road.refresh();
  }

  private buyPass(): void {
    if (ownPlayer().getPassCheck()) GameUtil.flyTipsByKey(TextId.passIsOwned);
    else CzController.getInstance().redayBuy(BuyType.PassCheck, 0, PASS_SKU);
  }

  private showGrade(): void {
    const titles = UpgradeController.getInstance().getModel();
    const best = titles.getCurMaxEvaluationCfg();
    const most = best ? best.morality_lv + best.wisdom_lv + best.physical_lv + best.taste_lv + best.labour_lv : 0;
    const levels = HomeController.getInstance().getModel().getTotalAttr();
    const bounds = [...titles.getEvalutionLevel().values()].slice(0, GRADES.length - 1);
    // Without a title to be measured by he is excellent.
    const grade = most > 0 ? gradeOf(levels, most, bounds) : GRADES.length - 1;
    this.ui.BOTTOM_CENTER.btnTranscript.imgGrade.skin = GRADES[grade]!;
  }

  private lookBack(): void {
    if (ownPlayer().getAge() < 1) GameUtil.flyTipsByKey(TextId.lifeHasJustBegun);
    else if (SummaryController.getInstance().getModel().haveOldSummaryData())
      UIManager.getInstance().open(ScreenId.Summary);
    else GameUtil.flyTipsByKey(TextId.noSummaryYet);
  }
}
