import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { EventCenter } from '#app/event/EventCenter';
import { EventName } from '#app/event/EventName';
import { GuideController } from '#app/guide/GuideController';
import { TextId } from '#app/language/TextId';
import type { UILayer } from '#app/layer/UILayers';
import { BaseView } from '#app/screen/BaseView';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { type Box, chance, clock, ease } from '#engine';
import { CardController } from '#game/module/card/CardController';
import { GuideStep } from '#protocol/enums/GuideStep';
import { PkUI, pkResources } from '#ui/skin/pk/PkUI';
import { PkController } from './PkController';
import type { PkItem } from './runtime/PkItem';

const OPPONENTS = 5;
const WALK = 80;

/** Other parents look over the fence: with whom does one compare today? */
export class PkView extends BaseView<typeof PkUI> {
  override readonly fillsScreen = true;
  /** Whether a finger shall point at the first opponent. */
  private openGuide = false;
  /** The places whose new opponents haven't been seen yet. */
  private coming = new Set<number>();

  constructor(layer: UILayer) {
    super(layer, PkUI);
    this.setResources(pkResources);
  }

  private get panel() {
    return this.ui.MIDDLE_CENTER.boxPanel;
  }

  private get pk() {
    return PkController.getInstance().getModel();
  }

  override initUI(): void {
    super.initUI();
    const { btnNext, btnClose, btnChallenge, pCardChengjiu, pCardGongNeng, listPk } = this.panel;
    const leadsTo = (button: Box, screen: ScreenId) => {
      this.whileOpen(button.onTap(() => UIManager.getInstance().open(screen)));
    };
    btnNext.text = GameUtil.getDictionaryByKey(TextId.showOthers);
    listPk.render = (cell, opponent, index) => {
      cell.init(opponent, this.openGuide && index === 0);
      this.openGuide = false;
      if (this.coming.delete(index)) this.walkUp(cell, index);
    };
    this.closeBy(btnClose);
    this.whileOpen(btnNext.onTap(() => this.showOpponents()));
    leadsTo(btnChallenge, ScreenId.ChallengedInfo);
    leadsTo(pCardChengjiu, ScreenId.Illustration);
    leadsTo(pCardGongNeng, ScreenId.FeatureIllustration);
    this.listen(EventName.RefreshPkList, () => this.showOpponents());
    this.listen(EventName.Relogin, () => listPk.visible || PkController.getInstance().reqPK());
    this.listen(EventName.RefreshPkTimes, () => this.showTimes());
    this.listen(EventName.FeatureIllustrationRed, () => this.showNewTricks());
    this.listen(EventName.REFRESH_CHALLENGE, () => this.showNewChallenges());
  }

  override open(hideHome = true, openGuide = false): void {
    this.showNewTricks();
    this.showHint();
    this.showTimes();
    GuideController.getInstance().checkFuncGuideAndRun(GuideStep.FuncGuideFriend);
    this.panel.listPk.visible = false;
    PkController.getInstance().reqPK();
    this.showNewChallenges();
    this.openGuide = openGuide;
    if (hideHome) EventCenter.event(EventName.HomeUIHide);
  }

  override close(showHome = true): void {
    if (showHome) EventCenter.event(EventName.HomeUIShow);
  }

  private showHint(): void {
    const { htmlTips } = this.panel;
    const strings = StringUtil.getInstance();
    const prizes = strings.getRedHtml(GameUtil.getDictionaryByKey(TextId.flowersAndCoins));
    htmlTips.setContent(strings.getStringFormatByKey(TextId.winningBringsRandom, prizes));
    htmlTips.x = -htmlTips.width / 2;
  }

  private showTimes(): void {
    this.panel.labRemainingTime.text = StringUtil.getInstance().getStringFormatByKey(
      TextId.challengesLeftToday,
      this.pk.getRemainingPkTime(),
    );
  }

  private showNewTricks(): void {
    const tricks = CardController.getInstance().getModel().getFeatureIllustrationNum();
    this.panel.pCardGongNeng.redTips.visible = tricks.length > 0;
  }

  private showNewChallenges(): void {
    this.panel.btnChallenge.redBattle.visible = this.pk.canAnswerChallenge();
  }

  /** Five of those who are there, others each time. */
  private showOpponents(): void {
    const left = [...this.pk.getPkPlayerList()];
    const shown = [];
    while (shown.length < OPPONENTS && left.length > 0) {
      shown.push(...left.splice(Math.floor(chance() * left.length), 1));
    }
    this.coming = new Set(shown.keys());
    this.panel.listPk.items = shown;
    this.panel.listPk.visible = true;
  }

  /** One after the other comes to the fence. */
  private walkUp(row: PkItem, index: number): void {
    row.place({ x: WALK, alpha: 0 });
    void clock.tween(row, { x: 0, alpha: 1 }, { ms: 240, delay: index * 50, ease: ease.cubicOut });
  }
}
