import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventName } from '#app/event/EventName';
import { listenWhileThere } from '#app/event/listenWhileThere';
import { GuideDirector } from '#app/guide/GuideDirector';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import type { Tables } from '#content/table';
import { baseOf } from '#engine';
import { GuideStep } from '#protocol/enums/GuideStep';
import { StudyBuildState } from '#protocol/enums/StudyBuildState';
import { ownPlayer } from '#session/ownPlayer';
import { DecorationStudyItemUI } from '#ui/skin/decoration/attributeRow';
import { DecorationController } from '../DecorationController';
import type { Goods } from './GoodsTile';
import { showAttribute } from './showAttribute';

type StudyItem = Tables['decorate_train_type'];

/** The study items of one attribute; what can be bought stands first. */
export class DecorationStudyBoxItem extends baseOf(() => DecorationStudyItemUI) {
  private group: readonly StudyItem[] = [];

  constructor() {
    super();
    listenWhileThere(this, () => this.showGoods(), EventName.UpdateStudyBuild, EventName.UpdateMoney);
  }

  private get model() {
    return DecorationController.getInstance().getModel();
  }

  show(group: readonly StudyItem[]): void {
    this.group = group;
    showAttribute(this, group[0].train_type);
    this.showGoods();
  }

  private showGoods(): void {
    const isClosed = (item: StudyItem) => this.model.getStudyBuildIsHave(item.build_id) > StudyBuildState.CanBuy;
    const inOrder = [...this.group].sort((a, b) => Number(isClosed(a)) - Number(isClosed(b)) || a.id - b.id);
    this.listIcon.items = inOrder.flatMap((item) => this.goodsOf(item) ?? []);
  }

  private goodsOf(item: StudyItem): Goods | undefined {
    const row = this.model.getDecorateRow(item.build_id);
    const cost = this.model.getStudyCost(item);
    if (!row || cost === undefined) return undefined;
    const state = this.model.getStudyBuildIsHave(item.build_id);
    const isForSale = state === StudyBuildState.CanBuy;
    const isPayable = ownPlayer().getMoney() >= cost;
    return {
      type: item.train_type,
      icon: row.icon,
      cost,
      purchase: row.purchase_type,
      isClosed: closedBadge[state],
      hasRedDot: isForSale && isPayable && !this.model.getMissingPrerequisite(row),
      choose: () => choose(item, row.name, state),
    };
  }
}

const closedBadge: Readonly<Record<StudyBuildState, Goods['isClosed']>> = {
  [StudyBuildState.CanBuy]: undefined,
  [StudyBuildState.AlreadyOwned]: { text: '已拥有', tone: 'mint' },
  [StudyBuildState.MaxLimit]: { text: '已用完', tone: 'grey' },
};

function choose(item: StudyItem, name: string, state: StudyBuildState): void {
  if (state === StudyBuildState.AlreadyOwned) {
    GameUtil.flyTips(StringUtil.getInstance().getStringFormatByKey(TextId.alreadyBought, name));
  } else if (state === StudyBuildState.MaxLimit) {
    GameUtil.flyTipsByKey(TextId.cannotBuyAnyMore);
  } else if (!isGuideChoosing()) {
    UIManager.getInstance().open(ScreenId.StudyDetail, null, item);
  }
}

/** At these steps of the beginners' guide a tap on an item is the guide's. */
function isGuideChoosing(): boolean {
  const { isRunning, guideStep } = GuideDirector.getInstance();
  return isRunning && (guideStep === GuideStep.GuideUsePhone || guideStep === GuideStep.GuideFreeStudyItem);
}
