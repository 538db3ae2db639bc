import { GameUtil } from '#app/common/GameUtil';
import { StringUtil } from '#app/common/StringUtil';
import { TextId } from '#app/language/TextId';
import { tr } from '#app/language/tr';
import type { UILayer } from '#app/layer/UILayers';
import { ResourcePath } from '#app/resource/ResourcePath';
import { BaseView } from '#app/screen/BaseView';
import { AchievementController } from '#game/module/achievement/AchievementController';
import { studyGoal } from '#game/module/achievement/achievementRules';
import { HomeController } from '#game/module/home/HomeController';
import { listConditions } from '#game/uicustom/conditionList';
import { ConditionKind } from '#protocol/enums/ConditionKind';
import { ownPlayer } from '#session/ownPlayer';
import { IllustrationDetailUI } from '#ui/skin/card/IllustrationDetailUI';
import { CardController } from './CardController';
import type { CardRow } from './cardRules';
import { sidesOf } from './runtime/Card';

/** Value of `unlock_type` for cards that everybody has from the start. */
const FROM_THE_START = 0;

/** One card seen closely, and how one comes by it. */
export class IllustrationDetailView extends BaseView<typeof IllustrationDetailUI> {
  constructor(layer: UILayer) {
    super(layer, IllustrationDetailUI);
  }

  override initUI(): void {
    super.initUI();
    this.ui.MIDDLE_CENTER.boxPanel.attack.dic1.text = GameUtil.getDictionaryByKey(TextId.attackPower);
    this.closeBy(this.ui.bgMask);
  }

  override open(card?: CardRow): void {
    if (!card) return;
    const cards = CardController.getInstance().getModel();
    const isKnown = cards.getCardInfoById(card.id) !== undefined;
    const { imgBg, imgIcon, labName, attack, boxCondition } = this.ui.MIDDLE_CENTER.boxPanel;
    imgBg.skin = isKnown
      ? sidesOf(card).front.replace('card_common/', 'illustration/')
      : 'illustration/tj_frame_05.png';
    imgIcon.skin = isKnown ? (ResourcePath.getImgUrl(card.icon, 'card') ?? '') : 'illustration/tj_img_03.png';
    labName.text = isKnown ? card.name : tr('？？？？');
    attack.labAtk.value = isKnown ? card.atk : tr('？');
    const kind = isKnown ? ConditionKind.Star : ConditionKind.Warn;
    listConditions(
      boxCondition,
      waysTo(card, isKnown).map((way) => [kind, way, !isKnown]),
    );
    cards.reduceIllustrationNum(card.id);
  }
}

/** Each stage of life has its own achievements: what is missing from an earlier one can only be had in another life. */
function waysTo({ id, unlock_type }: CardRow, isKnown: boolean): string[] {
  if (unlock_type === FROM_THE_START) return [GameUtil.getDictionaryByKey(TextId.ownedFromTheStart)];
  const achievement = AchievementController.getInstance().getModel().getAchievementCfgByCardId(id);
  if (!achievement) return [];
  const texts = StringUtil.getInstance();
  const stage = HomeController.getInstance().getModel().getRoomInfoByStage(achievement.stage_id)?.stage_name ?? '';
  const goal = achievement.lv || studyGoal(achievement).times;
  const isOutgrown = !isKnown && achievement.stage_id < ownPlayer().getStage();
  return [
    texts.getStringFormatByKey(TextId.unlockedAtStage, texts.getRedHtml(stage)),
    texts.getStringFormat(achievement.desc, texts.getRedHtml(goal)),
    ...(isOutgrown ? [GameUtil.getDictionaryByKey(TextId.cardWaitsForNextLife)] : []),
  ];
}
