import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { TextId } from '#app/language/TextId';
import { ScreenId } from '#app/screen/ScreenId';
import { UIManager } from '#app/screen/UIManager';
import { baseOf } from '#engine';
import { EndingController } from '#game/module/ending/EndingController';
import { HomeController } from '#game/module/home/HomeController';
import { UpgradeController } from '#game/module/upgrade/UpgradeController';
import { MAX_STAGE } from '#protocol/constants';
import { ownPlayer } from '#session/ownPlayer';
import { ItemUpgradeUI } from '#ui/skin/life/ItemUpgradeUI';

/** The gate at the end of a stage: it tells how long it is until there, and on the last day leads into what comes then. */
export class ItemUpgrade extends baseOf(() => ItemUpgradeUI) {
  constructor() {
    super();
    this.btnUpgrade.onTap(() => {
      if (ownPlayer().getStage() < MAX_STAGE) UIManager.getInstance().open(ScreenId.LifeUpgrade);
      else EndingController.getInstance().getMsg().sendFinalData();
    });
  }

  init(stage: number, isWalked: boolean): void {
    const isLast = stage >= MAX_STAGE;
    const isOwn = stage === ownPlayer().getStage();
    const days = UpgradeController.getInstance().getModel().getDaysRequiredToUpgradeToTheNextStage();
    const isOpen = isOwn && days <= 0;
    this.land.skin = `life/land_${stage}.png`;
    this.way.steps.visible = isWalked;
    this.btnUpgrade.skin = isOpen ? 'life/rslx_icon_13.png' : 'life/rslx_icon_14.png';
    this.btnUpgrade.caption.text = GameUtil.getDictionaryByKey(isLast ? TextId.graduate : TextId.growUp);
    this.btnUpgrade.tappable = isOpen;
    if (isOpen && !isLast) this.aniCall.play(true);
    else this.aniCall.stop();
    this.boxText.visible = isOwn;
    if (isOwn) this.boxText.htmlContent.setContent(isOpen ? invitation(isLast) : distance(stage, days));
  }
}

const red = (text: string | number) => StringUtil.getInstance().getRedHtml(text);

function invitation(isLast: boolean): string {
  const [sentence, button] = isLast
    ? [TextId.tapToSeeHisFuture, TextId.graduationEnding]
    : [TextId.tapToGrowUp, TextId.growUp];
  return StringUtil.getInstance().getStringFormatByKey(sentence, red(GameUtil.getDictionaryByKey(button)));
}

function distance(stage: number, days: number): string {
  const texts = StringUtil.getInstance();
  if (stage >= MAX_STAGE)
    return texts.getStringFormatByKey(
      TextId.daysUntilGraduation,
      red(GameUtil.getDictionaryByKey(TextId.graduate)),
      red(days),
    );
  const next = HomeController.getInstance()
    .getModel()
    .getRoomInfoByStage(stage + 1);
  return texts.getStringFormatByKey(TextId.daysUntilNextStage, red(next?.stage_name ?? ''), red(days));
}
